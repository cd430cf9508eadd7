import { clock } from '@/platform/clock';

import { common } from './table/common';
import { ONE_HOUR_MS, ONE_MIN_MS, ONE_SEC_MS } from './time';

/** The date moved by whole months; the 31st of a shorter month is its last day. */
function addMonths(date: Date, months: number): Date {
  const moved = new Date(date);
  moved.setMonth(date.getMonth() + months);
  if (moved.getDate() !== date.getDate()) moved.setDate(0);
  return moved;
}

function addDays(date: Date, days: number): Date {
  const moved = new Date(date);
  moved.setDate(date.getDate() + days);
  return moved;
}

/** How many whole steps of the calendar fit between two moments, searched downwards from an estimate. */
function wholeSteps(from: Date, to: Date, estimate: number, move: (date: Date, count: number) => Date): number {
  let count = estimate;
  while (count > 0 && move(from, count) > to) count--;
  return count;
}

/** How long ago something happened, by its largest unit: "3d". Years, months and days follow the calendar. */
export function formatRelativeTimeFromNow(moment: Date | number | string, withSeconds = false): string {
  const from = new Date(moment);
  const now = new Date(clock.now());
  const ms = now.getTime() - from.getTime();
  if (Number.isNaN(ms)) return '';

  const monthsApart = (now.getFullYear() - from.getFullYear()) * 12 + now.getMonth() - from.getMonth();
  const months = wholeSteps(from, now, monthsApart, addMonths);
  if (months >= 12) return `${Math.floor(months / 12)}y`;
  if (months >= 1) return `${months}mo`;

  const days = wholeSteps(from, now, Math.ceil(ms / (24 * ONE_HOUR_MS)), addDays);
  if (days >= 1) return `${days}d`;
  if (ms >= ONE_HOUR_MS) return `${Math.floor(ms / ONE_HOUR_MS)}h`;
  if (ms >= ONE_MIN_MS) return `${Math.floor(ms / ONE_MIN_MS)}m`;
  return withSeconds && ms >= ONE_SEC_MS ? `${Math.floor(ms / ONE_SEC_MS)}s` : common.time.justNow;
}
