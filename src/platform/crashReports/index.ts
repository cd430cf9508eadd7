import * as Sentry from '@sentry/react-native';

import type { Breadcrumb, CrashReports } from './types';

export type { Attachment, Breadcrumb, CrashReportOptions, CrashReports } from './types';

const navigation = Sentry.reactNavigationIntegration();

export const crashReports: CrashReports = {
  start(options) {
    Sentry.init({
      dsn: options.dsn,
      environment: options.environment,
      release: options.release,
      dist: options.distribution,
      attachStacktrace: true,
      enableAutoSessionTracking: true,
      appHangTimeoutInterval: options.appHangSeconds,
      // iOS would note each request a second time, past the filter below.
      enableNetworkBreadcrumbs: false,
      tracesSampleRate: options.traceRate,
      ignoreErrors: options.ignoredErrors,
      beforeBreadcrumb: (breadcrumb) => (options.keepsBreadcrumb(breadcrumb as Breadcrumb) ? breadcrumb : null),
      integrations: [navigation],
    });
  },
  wrapRoot: (Root) =>
    Sentry.wrap(Root, {
      // The texts on the screen are the runner's and other people's.
      touchEventBoundaryProps: { labelName: 'accessibilityLabel', extractTextFromChildren: false },
    }),
  registerNavigation: (container) => navigation.registerNavigationContainer(container),
  message: (text) => void Sentry.captureMessage(text),
  error: (error, attachment) => void Sentry.captureException(error, attachment && { attachments: [attachment] }),
  breadcrumb: (breadcrumb) => Sentry.addBreadcrumb(breadcrumb),
  nameTransaction: (name) =>
    void Sentry.getCurrentScope().setTransactionName(name).setFingerprint(['{{ default }}', name]),
  setUser: (user) => Sentry.setUser(user),
};
