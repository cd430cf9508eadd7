import { redactText } from '@/services/logger/redact';
import { wordPaces } from '@/text/units/spokenPace';

import { findLinks } from './findLinks';

test.each([
  [
    'Read https://www.kelvo.example/tips/.',
    ['Read ', { text: 'kelvo.example/tips', address: 'https://www.kelvo.example/tips/' }, '.'],
  ],
  ['"See www.race.com"', ['"See ', { text: 'race.com', address: 'https://www.race.com' }, '"']],
  ['(parkrun.org.uk/map)', ['(', { text: 'parkrun.org.uk/map', address: 'https://parkrun.org.uk/map' }, ')']],
  ['Ask ana@kelvo.com today', ['Ask ', { text: 'ana@kelvo.com', address: 'mailto:ana@kelvo.com' }, ' today']],
  [
    'Soon...run-club.leeds.co.uk',
    ['Soon...', { text: 'run-club.leeds.co.uk', address: 'https://run-club.leeds.co.uk' }],
  ],
  ['-kelvo.com', ['-', { text: 'kelvo.com', address: 'https://kelvo.com' }]],
  ['my_race-day.net', ['my_race-day.net']],
  ['Run 10.5km at 5.30/km, e.g. easily', ['Run 10.5km at 5.30/km, e.g. easily']],
])('%s', (text, parts) => {
  expect(findLinks(text)).toEqual(parts.map((part) => (typeof part === 'string' ? { text: part } : part)));
});

test.each([findLinks, wordPaces, redactText])('%p takes no time for a long text of a stranger', (read) => {
  const words = [
    'a',
    'a.',
    'a-',
    'a.-',
    'a--',
    'a@',
    'www.',
    'http://',
    'a.com/!',
    '1',
    '1:11',
    '-',
    '.',
    '@',
    ' ',
    '\n',
  ];
  const start = performance.now();
  for (const word of words) for (const end of ['', '@', ' ']) read(word.repeat(100_000 / word.length) + end);
  expect(performance.now() - start).toBeLessThan(5000);
});
