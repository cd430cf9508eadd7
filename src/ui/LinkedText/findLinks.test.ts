import { findLinks } from './findLinks';

test.each([
  [
    'Read https://www.kelvo.example/tips/.',
    ['Read ', { text: 'kelvo.example/tips', address: 'https://www.kelvo.example/tips/' }, '.'],
  ],
  ['"See www.race.com"', ['"See ', { text: 'race.com', address: 'https://www.race.com' }, '"']],
  ['(parkrun.org.uk/map)', ['(', { text: 'parkrun.org.uk/map', address: 'https://parkrun.org.uk/map' }, ')']],
  ['Ask ana@kelvo.com today', ['Ask ', { text: 'ana@kelvo.com', address: 'mailto:ana@kelvo.com' }, ' today']],
  ['Run 10.5km at 5.30/km, e.g. easily', ['Run 10.5km at 5.30/km, e.g. easily']],
])('%s', (text, parts) => {
  expect(findLinks(text)).toEqual(parts.map((part) => (typeof part === 'string' ? { text: part } : part)));
});
