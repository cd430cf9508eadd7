import { noteCall } from '../simulator';
import type { CrashReports } from './types';

export type { Attachment, Breadcrumb, CrashReportOptions, CrashReports } from './types';

const note =
  (call: keyof CrashReports) =>
  (...args: unknown[]) =>
    noteCall('crashReports', call, ...args);

export const crashReports: CrashReports = {
  start: note('start'),
  wrapRoot: (Root) => Root,
  registerNavigation() {},
  message: note('message'),
  error: note('error'),
  breadcrumb: note('breadcrumb'),
  nameTransaction: note('nameTransaction'),
  setUser: note('setUser'),
};
