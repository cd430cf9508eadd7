import type { CrashReportOptions } from '@/platform/crashReports';
import { simulatedDevice } from '@/platform/simulator';

import { serviceUrl } from '../addresses';
import { logger } from '../logger';
import { initSentry } from '.';

const calls = (name: string) =>
  simulatedDevice.calls.filter(({ facility, call }) => facility === 'crashReports' && call === name);

let options: CrashReportOptions;
beforeAll(() => {
  initSentry();
  options = calls('start')[0]!.args[0] as CrashReportOptions;
});

it('reports error lines in the form that the ignore list knows', () => {
  logger.warn('Not worth a report');
  logger.error('Error signing in using email', new Error('Timeout'));
  expect(calls('error').map(({ args }) => (args[0] as Error).message)).toEqual([
    'ERROR : Error signing in using email Timeout',
  ]);
});

it.each([
  ['ERROR : Error signing in using email Timeout', true],
  ['Device 8C6A-TREADMILL was disconnected', false],
  ['Device 6F9619FF-8B86-D011-B42D-00CF4FC964FF was disconnected', true],
  ['Cannot read properties of undefined', false],
])('ignores %j: %s', (message, ignored) => {
  const matches = (entry: string | RegExp) =>
    typeof entry === 'string' ? message.includes(entry) : entry.test(message);
  expect(options.ignoredErrors.some(matches)).toBe(ignored);
});

it('drops the breadcrumbs of API requests only, not those of the API client', () => {
  const request = (url: string) => ({ category: 'fetch', data: { url } });
  expect(options.keepsBreadcrumb(request(serviceUrl('MW_API_URL')))).toBe(false);
  expect(options.keepsBreadcrumb({ ...request(serviceUrl('MW_API_URL')), category: 'graphql' })).toBe(true);
  expect(options.keepsBreadcrumb(request(`${serviceUrl('MW_WEBHOOK_API_URL')}/workouts`))).toBe(true);
  expect(options.keepsBreadcrumb({ category: 'touch' })).toBe(true);
});
