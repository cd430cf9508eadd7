import { addDays, startOfDay } from '../../src/services/calendarDay.ts';
import { setProfile } from '../account/profiles.ts';
import type { Context, RunnerContext } from '../context.ts';
import { addLogin, hashPassword } from '../identity/logins.ts';

export const COMMON_PASSWORD = 'Running1';

/** Each ready-made account and what it is good for; its address is the name @example.com. */
export const ACCOUNTS = {
  ana: 'half marathon, week 3 of 12: nearly every screen',
  new: 'no plan yet: questionnaire and permission prompts',
  miles: 'miles, effort instead of pace, two plans',
  done: 'a finished half marathon',
  couch: 'couch to 5K, week 2',
  away: 'not seen for a month: welcome back',
  history: 'no plan, 2,000 activities',
  classic: 'an older plan that can be upgraded',
  limited: 'limits reached, every kind of lock',
  soon: 'a plan that starts next week',
  coach: 'a coach, who pins, likes and replies',
} as const;

export type AccountName = keyof typeof ACCOUNTS;

/** The same every day, so that a signed-in browser stays signed in. */
export function accountId(name: string): string {
  const digits = [...name].map((letter) => letter.charCodeAt(0).toString(16)).join('');
  return `00000000-0000-4000-8000-${digits.padStart(12, '0').slice(-12)}`;
}

const capitalised = (name: string) => name[0]!.toUpperCase() + name.slice(1);

/** A day of somebody's past (negative) or today, at an hour of the local clock. */
export type When = (day: number, hour?: number) => RunnerContext;

export function person(context: Context, today: string, name: string): When {
  const runner = accountId(name);
  return (day, hour = 9) => {
    const moment = startOfDay(addDays(today, day)).getTime() + hour * 3_600_000;
    return { ...context, runner, now: () => moment };
  };
}

const password = hashPassword(COMMON_PASSWORD, 'ready-made');

/** Signs somebody up some time ago, with the settings of a runner who has settled in. */
export function join(when: When, name: string, daysAgo: number) {
  const context = when(-daysAgo);
  addLogin(context, {
    id: accountId(name),
    email: `${name}@example.com`,
    name: capitalised(name),
    method: 'EMAIL',
    password,
  });
  setProfile(context, {
    timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    acceptedTerms: true,
    unitOfMeasurementV2: 'KILOMETERS',
    lastActive: when(-1, 18).now(),
  });
}
