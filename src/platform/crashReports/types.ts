import type { ComponentType } from 'react';

export interface Breadcrumb {
  category?: string;
  type?: string;
  message?: string;
  level?: 'info' | 'warning' | 'error';
  data?: Record<string, unknown>;
}

export interface Attachment {
  filename: string;
  data: string;
}

export interface CrashReportOptions {
  /** Where reports go; none go anywhere without it. */
  dsn: string;
  environment: string;
  release: string;
  distribution: string;
  /** Share of screen changes to trace, 0 to 1. */
  traceRate: number;
  appHangSeconds: number;
  /** Errors whose message contains one of the texts or matches a pattern stay unreported. */
  ignoredErrors: (string | RegExp)[];
  keepsBreadcrumb(breadcrumb: Breadcrumb): boolean;
}

export interface CrashReports {
  /** Comes before the root component is wrapped. */
  start(options: CrashReportOptions): void;
  /** Notes touches, by the accessibility label of what was touched. */
  wrapRoot<P extends Record<string, unknown>>(Root: ComponentType<P>): ComponentType<P>;
  /** Takes the ref of the navigation container, to trace screen changes. */
  registerNavigation(container: unknown): void;
  message(text: string): void;
  /** An attachment goes with this report alone. */
  error(error: Error, attachment?: Attachment): void;
  breadcrumb(breadcrumb: Breadcrumb): void;
  /** Names what the app is doing; later reports are grouped by it. */
  nameTransaction(name: string): void;
  /** Null after a sign-out. */
  setUser(user: { id: string; email: string } | null): void;
}
