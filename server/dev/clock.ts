import { type Row, type Store, table } from '../store.ts';

interface Clock {
  /** Milliseconds by which this world's time is ahead of the real one. */
  ahead: number;
  frozenAt?: number;
}

export interface ClockSetting {
  set?: number | string;
  advance?: number;
  frozen?: boolean;
}

const rows = table<Row & Clock>('dev_clock');

export const readClock = (store: Store): Clock => rows({ store }).get('clock') ?? { ahead: 0 };

export function writeClock(store: Store, { set, advance = 0, frozen }: ClockSetting, now: number): Clock {
  const start = set === undefined ? now : new Date(set).getTime();
  if (!Number.isFinite(start + advance)) throw new Error('The clock needs a date or milliseconds');
  const time = start + advance;
  const isFrozen = frozen ?? readClock(store).frozenAt !== undefined;
  return rows({ store }).put({ id: 'clock', ahead: time - Date.now(), ...(isFrozen && { frozenAt: time }) });
}
