import { Linter } from 'eslint';

import { phoneEngine } from './phoneEngine.ts';

const findings = (code: string) =>
  new Linter().verify(code, { plugins: { phone: { rules: { engine: phoneEngine } } }, rules: { 'phone/engine': 2 } });

test.each([
  'laps.toSorted()',
  'Array.fromAsync(pages)',
  'RegExp.escape(name)',
  '/[a-z]/v',
  'new RegExp(name, "gv")',
  'globalThis.crypto.randomUUID()',
  'new Intl.RelativeTimeFormat()',
  'const { PluralRules } = Intl',
  'days.formatRange(first, last)',
  'new Intl.NumberFormat().formatToParts(5)',
  'dateFormat.formatToParts(day)',
  'Date.parse("March 5, 2026")',
  'format({ timeStyle: "short", hourCycle: "h23" })',
])('refuses %s', (code) => {
  expect(findings(code)).toMatchObject([{ ruleId: 'phone/engine' }]);
});

test.each(['laps.toReversed()', 'new Date("2026-03-05T10:00:00Z")', 'constructor.name'])('lets %s pass', (code) => {
  expect(findings(code)).toEqual([]);
});
