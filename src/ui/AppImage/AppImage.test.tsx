import { fireEvent, render } from '@testing-library/react';

import { AppImage } from '.';

test.each([
  ['The route of the run', 'The route of the run'],
  [undefined, ''],
])('described as %j, a screen reader finds %j', (alt, found) => {
  const { container } = render(<AppImage alt={alt} source={{ uri: 'https://kelvo.example/route.png' }} />);
  expect(container.querySelector('img')?.getAttribute('alt')).toBe(found);
});

test('a row of a list drops its last picture at once; elsewhere one stays until the next has loaded', () => {
  const pictureOf = (uri: string, recyclingKey?: string) => <AppImage source={{ uri }} recyclingKey={recyclingKey} />;
  const { container, rerender } = render(pictureOf('https://kelvo.example/1.png'));
  const first = container.querySelector('img')!;
  rerender(pictureOf('https://kelvo.example/2.png'));
  expect(container.contains(first)).toBe(true);

  rerender(pictureOf('https://kelvo.example/3.png', '3'));
  expect(container.contains(first)).toBe(false);
  const third = container.querySelector('img')!;
  expect(third.src).toBe('https://kelvo.example/3.png');

  fireEvent.error(third);
  expect(container.querySelector('img')).toBeNull();
  rerender(pictureOf('https://kelvo.example/4.png', '4'));
  expect(container.querySelector('img')?.src).toBe('https://kelvo.example/4.png');
  rerender(pictureOf('https://kelvo.example/3.png', '3'));
  expect(container.querySelector('img')?.src).toBe('https://kelvo.example/3.png');
});
