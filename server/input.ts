import { z } from 'zod';

import { parseDay } from '../src/services/calendarDay.ts';
import { Refusal } from './refusal.ts';

/** What came from outside, if it has this shape; else a refusal that says where it doesn't. */
export function checked<Shape extends z.ZodType>(shape: Shape, value: unknown, name?: string): z.output<Shape> {
  const result = shape.safeParse(value);
  if (result.success) return result.data;
  const { path, message } = result.error.issues[0]!;
  const place = [...(name ? [name] : []), ...path].join('.');
  throw new Refusal(place ? `${place}: ${message}` : message);
}

/** Only what a request has set: fields that are null or missing stay as they are. */
export function given<T extends object>(fields: T) {
  const set = Object.entries(fields).filter(([, value]) => value !== undefined && value !== null);
  return Object.fromEntries(set) as { [Key in keyof T]?: NonNullable<T[Key]> };
}

export const between = (min: number, max: number) => z.number().min(min).max(max);

const HOUR = 3_600_000;

/** Milliseconds since the epoch at which something may have happened, even by a phone's wrong clock. */
export const moment = between(Date.UTC(1900, 0), Date.UTC(2200, 0));

/** Wide enough for a recording that was left paused for months, or running on a journey. */
export const milliseconds = between(0, 366 * 24 * HOUR);
export const metres = between(0, 20_000_000);

export const zoneOffset = between(-24 * HOUR, 24 * HOUR);

export const text = z.string().max(20_000);

/** "2027-03-10", with or without a time behind it. */
export const day = z
  .string()
  .max(40)
  .refine(
    (value) => /^(19|2[01])/.test(value) && z.iso.date().safeParse(parseDay(value)).success,
    'Expected a day as yyyy-MM-dd',
  );

export const timeZone = z.string().refine(isTimeZone, 'Unknown time zone');

function isTimeZone(name: string): boolean {
  try {
    return Boolean(new Intl.DateTimeFormat('en', { timeZone: name }));
  } catch {
    return false;
  }
}

export const raceTime = z
  .string()
  .regex(/^(\d{1,2}:[0-5]?\d|\d{1,3}):[0-5]?\d$/, 'Expected a time as 25:00 or 1:45:00')
  .regex(/[1-9]/, 'Expected a time above zero');
