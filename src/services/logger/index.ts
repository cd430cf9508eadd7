import type { Attachment } from '@/platform/crashReports';

import { redact, redactText } from './redact';

export type LogLevel = 'debug' | 'info' | 'warn' | 'error';

export interface LogLine {
  level: LogLevel;
  text: string;
  /** An error or a record of details, already free of secrets. */
  detail?: unknown;
  /** A file for the crash report of an error, as it was given. */
  attachment?: Attachment;
}

type LogSink = (line: LogLine) => void;

const sinks = new Set<LogSink>();

/** Crash reporting listens here; returns its own unsubscribe. */
export function addLogSink(sink: LogSink): () => void {
  sinks.add(sink);
  return () => sinks.delete(sink);
}

if (__DEV__ && process.env.NODE_ENV !== 'test') {
  addLogSink(({ level, text, detail }) => {
    if (detail === undefined) console[level](text);
    else console[level](text, detail);
  });
}

const write =
  (level: LogLevel) =>
  (text: string, detail?: unknown, attachment?: Attachment): void => {
    const line: LogLine = { level, text: redactText(text) };
    if (detail !== undefined) line.detail = redact(detail);
    if (attachment) line.attachment = attachment;
    sinks.forEach((sink) => sink(line));
  };

export const logger = { debug: write('debug'), info: write('info'), warn: write('warn'), error: write('error') };
