import { mergeNotes } from './mergeNotes';

test.each([
  ['only this phone wrote', 'Hot', '', '', 'Hot'],
  ['another one wrote meanwhile', 'Hot', '', 'Windy', 'Windy\nHot'],
  ['both went on with the same note', 'Hot. Sore calf', 'Hot.', 'Hot. Windy', 'Hot. Windy\nSore calf'],
  ['an earlier try got through without an answer', 'Hot', '', 'Windy\nHot', 'Windy\nHot'],
  ['the same, and was written on here', 'Hot. Sore calf', '', 'Hot', 'Hot. Sore calf'],
  ['the same, and was written on elsewhere', 'Hot', '', 'Hot\nWindy', 'Hot\nWindy'],
  ['it was deleted here, and written anew elsewhere', '', 'Hot', 'Windy', 'Windy'],
  ['it was deleted elsewhere, and written anew here', 'Windy', 'Hot', '', 'Windy'],
])('%s', (_, here, before, there, expected) => {
  expect(mergeNotes(here, before, there)).toBe(expected);
});
