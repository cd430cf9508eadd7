test.each([
  ['fa-IR', '۱۵ ژانویهٔ ۲۰۲۷'],
  ['th-TH', '15 มกราคม 2027'],
  ['en-GB-u-ca-islamic', '15 January 2027'],
])('a day of training is a Gregorian one in %s', (language, text) => {
  const { dateFormatter } = require('@/text/dateStyles');
  expect(dateFormatter(language, 'NAMED_DAY', true).format(Date.UTC(2027, 0, 15))).toBe(text);
});
