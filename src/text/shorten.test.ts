import { beginningOf } from './shorten';

test.each([
  ['Well done', 4, 'Well'],
  ['Run 🏃 on', 5, 'Run '],
  ['Run 👩🏽‍🚀 on', 9, 'Run '],
  ['See 🇬🇧🇫🇷', 8, 'See 🇬🇧'],
  ['See 🇬🇧🇫🇷', 10, 'See 🇬🇧'],
  ['Cafe\u0301 run', 4, 'Caf'],
  ['Short', 9, 'Short'],
  ['👨‍👩‍👧', 5, ''],
])('%j cut to %i', (text, length, beginning) => {
  expect(beginningOf(text, length)).toBe(beginning);
});
