import { getInitialsOffset } from './getInitialsOffset';

const generated = (name: string) =>
  `https://www.gravatar.com/avatar/1f?d=${encodeURIComponent(`https://ui-avatars.com/api/${name}/128`)}`;

test.each([
  [generated('beth'), 8],
  [generated('Hana'), 4],
  [generated('Ada'), 0],
  ['https://pictures.example.com/b.jpg', 0],
  ['https://www.gravatar.com/avatar/1f?d=100%', 0],
  [null, 0],
])('%s moves by %d', (uri, offset) => {
  expect(getInitialsOffset(uri)).toBe(offset);
});
