import { clock } from '@/platform/clock';
import { logger } from '@/services/logger';

/** How a run began and how it went lately tell most; the middle of a long one is dropped. */
export const FIRST_LINES = 200;
const LAST_LINES = 2000;

export type Log = (message: string, detail?: unknown) => void;
export type RunLog = ReturnType<typeof createRunLog>;

const textOf = (detail: unknown) =>
  typeof detail === 'object' && !(detail instanceof Error) ? JSON.stringify(detail) : String(detail);

/** A recording's own log, which is uploaded with it. */
export function createRunLog() {
  let lines: string[] = [];
  let revision = 0;

  const trim = () => lines.splice(FIRST_LINES, lines.length - FIRST_LINES - LAST_LINES);

  return {
    lines: (): readonly string[] => lines,
    /** Changes whenever the lines do. */
    revision: () => revision,

    write(message: string, detail?: unknown) {
      lines.push(`${new Date(clock.now()).toISOString()} - ${message}${detail ? ` - ${textOf(detail)}` : ''}`);
      trim();
      revision++;
      logger.info(message, detail);
    },

    replace(others: readonly string[]) {
      lines = [...others];
      trim();
      revision++;
    },
  };
}
