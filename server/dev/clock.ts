import { z } from 'zod';

import { between, checked } from '../input.ts';
import { type Row, type Store, table } from '../store.ts';

interface Clock {
  /** Milliseconds by which this world's time is ahead of the real one. */
  ahead: number;
  frozenAt?: number;
}

const livable = between(0, Date.UTC(2200, 0));

/** Milliseconds, or a date as text. */
export const worldTime = z
  .union([z.number(), z.string()])
  .transform((time) => new Date(time).getTime())
  .pipe(livable);

export const clockSetting = z.strictObject({ set: worldTime, advance: z.number(), frozen: z.boolean() }).partial();

export type ClockSetting = z.input<typeof clockSetting>;

const rows = table<Row & Clock>('dev_clock');

export const readClock = (store: Store): Clock => rows({ store }).get('clock') ?? { ahead: 0 };

export function writeClock(store: Store, { set, advance = 0, frozen }: ClockSetting, now: number): Clock {
  const start = set === undefined ? now : new Date(set).getTime();
  const time = checked(livable, start + advance, 'advance');
  const isFrozen = frozen ?? readClock(store).frozenAt !== undefined;
  return rows({ store }).put({ id: 'clock', ahead: time - Date.now(), ...(isFrozen && { frozenAt: time }) });
}
