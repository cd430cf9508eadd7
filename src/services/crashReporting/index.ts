import { buildConfig } from '@/platform/buildConfig';
import { type Breadcrumb, crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';

import { serviceUrl } from '../addresses';
import { IS_STAGING } from '../environment';
import { addLogSink, type LogLine } from '../logger';
import { ignoredErrors } from './ignoredErrors';

/** Traces screen changes, from the moment the navigation container is registered with it. */
export const routingInstrumentation = { registerNavigationContainer: crashReports.registerNavigation };

/** The API client notes each operation itself, by name; the requests beneath would only repeat them. */
function keepsBreadcrumb({ category, data }: Breadcrumb): boolean {
  const api = serviceUrl('MW_API_URL');
  return category === 'graphql' || !api || !String(data?.url ?? '').startsWith(api);
}

/** The ignore list is written against this form. */
function reportErrorLine({ level, text, detail, attachment }: LogLine) {
  if (level !== 'error') return;
  const report = new Error(`ERROR : ${text}${detail instanceof Error ? ` ${detail.message}` : ''}`);
  if (detail instanceof Error && detail.stack) report.stack = detail.stack;
  if (attachment) crashReports.error(report, attachment);
  else crashReports.error(report);
}

/** Comes before the first component, so that its failures are reported too. */
export function initSentry(): void {
  crashReports.start({
    dsn: buildConfig('SENTRY_DSN') ?? '',
    environment: buildConfig('ENVIRONMENT') ?? '',
    release: `${device.bundleId}@${device.version}+${device.buildNumber}`,
    distribution: device.buildNumber,
    traceRate: IS_STAGING ? 1 : 0.2,
    appHangSeconds: 5,
    ignoredErrors,
    keepsBreadcrumb,
  });
  addLogSink(reportErrorLine);
}
