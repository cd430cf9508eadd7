import { render } from '@testing-library/react';

import { AppImage } from '.';

test.each([
  ['The route of the run', 'The route of the run'],
  [undefined, ''],
])('described as %j, a screen reader finds %j', (alt, found) => {
  const { container } = render(<AppImage alt={alt} source={{ uri: 'https://kelvo.example/route.png' }} />);
  expect(container.querySelector('img')?.getAttribute('alt')).toBe(found);
});
