import { globSync } from 'node:fs';
import { resolve } from 'node:path';

import { render } from '@testing-library/react-native/pure';

import { whenQuiet } from './support/app';

// Every control in each of its states, also those that no screen shows yet.
test.each(globSync('src/**/*.gallery.tsx'))('%s draws', async (file) => {
  const { RootHosts } = require('@/app/RootHosts');
  const { EntryView } = require('@/ui/gallery/EntryView');
  await render(
    <RootHosts>
      <EntryView entry={{ name: file, ...require(resolve(file)).default }} themes={['light']} />
    </RootHosts>,
  );
  await whenQuiet();
});
