import { act, render, screen } from '@testing-library/react-native/pure';
import { Platform, Text } from 'react-native';

import { fadeOut } from './native/modal';
import { whenQuiet } from './support/app';

test('a modal that replaces another shows at once on Android, and on iOS once the other has gone', async () => {
  const { AppModal } = require('@/ui/AppModal');
  const modals = (open: string) =>
    ['list', 'alarm'].map((name) => (
      <AppModal key={name} isOpen={name === open}>
        <Text>{name}</Text>
      </AppModal>
    ));
  await render(<>{modals('list')}</>);
  expect(screen.queryByText('list')).not.toBeNull();

  const endFade = fadeOut.hold();
  await screen.rerender(<>{modals('alarm')}</>);
  expect(screen.queryByText('alarm') !== null).toBe(Platform.OS === 'android');
  await act(async () => endFade());
  await whenQuiet();
  expect(screen.queryByText('alarm')).not.toBeNull();
});
