import { mergeNotes } from './mergeNotes';

test.each([
  ['only this phone wrote', 'Hot', '', '', 'Hot'],
  ['another one wrote meanwhile', 'Hot', '', 'Windy', 'Windy\nHot'],
  ['both went on with the same note', 'Hot. Sore calf', 'Hot.', 'Hot. Windy', 'Hot. Windy\nSore calf'],
  ['an earlier try got through without an answer', 'Hot', '', 'Windy\nHot', 'Windy\nHot'],
  ['it was deleted here, and written anew elsewhere', '', 'Hot', 'Windy', 'Windy'],
  ['it was deleted elsewhere, and written anew here', 'Windy', 'Hot', '', 'Windy'],
])('%s', (_, here, before, there, expected) => {
  expect(mergeNotes(here, before, there)).toBe(expected);
});
