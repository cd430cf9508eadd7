import { createHash } from 'node:crypto';

import { addDays, type CalendarDay, dayOf, startOfDay } from '../../src/services/calendarDay.ts';
import { EVERY_PUSH_MESSAGE } from '../../src/text/constants/notifications.ts';
import { setProfile } from '../account/profiles.ts';
import type { Context, RunnerContext } from '../context.ts';
import { addLogin, hashPassword, type LoginMethod } from '../identity/logins.ts';

export const COMMON_PASSWORD = 'Running1';

const READY_MADE = '00000000-0000-4000-8000-';

const digits = (text: string) => createHash('sha256').update(text).digest('hex').slice(0, 12);

/** The same every day, so that a signed-in browser stays signed in. */
export const accountId = (name: string) => READY_MADE + digits(name);

export const isReadyMade = (runner: string) => runner.startsWith(READY_MADE);

/** Hands out the same ids every day, whatever is added to other parts of the sample data. */
export function withSteadyIds(context: Context, part: string): Context {
  let count = 0;
  return { ...context, newId: () => `00000000-0000-4000-9000-${digits(`${part} ${count++}`)}` };
}

/** Somebody whose past is being written: hand one of the contexts to the functions that the mutations use. */
export interface Person {
  today: CalendarDay;
  /** At the world's present moment. */
  now: RunnerContext;
  /** On a day of the past (negative) or today, at an hour of the local clock. */
  on(day: number, hour?: number): RunnerContext;
}

export function personOf(context: Context, name: string): Person {
  const now = { ...context, runner: accountId(name) };
  const today = dayOf(context.now());
  const on = (day: number, hour = 9) => {
    const moment = startOfDay(addDays(today, day)).getTime() + hour * 3_600_000;
    return { ...now, now: () => moment };
  };
  return { today, now, on };
}

/** A ready-made account; its address is its name @example.com. */
export interface Runner {
  /** What it is good for. */
  shows: string;
  /** 400 when missing. */
  joinedDaysAgo?: number;
  /** In its place, for a story that begins on a fixed date. */
  joinedOn?: number;
  /** With an e-mail address when missing. The common password works for all, which saves the provider's page. */
  method?: LoginMethod;
  /** What the runner has done since signing up. */
  story?(person: Person): void;
}

const capitalised = (name: string) => name[0]!.toUpperCase() + name.slice(1);
const password = hashPassword(COMMON_PASSWORD, 'ready-made');

/** What runners have after the questionnaire. */
const SETTLED_IN = {
  acceptedTerms: true,
  unitOfMeasurementV2: 'KILOMETERS',
  notificationSettings: { ...EVERY_PUSH_MESSAGE, emailMarketing: false },
} as const;

/** Signs somebody up, and tells their story. Whoever has joined today still has a new account's settings. */
export function addRunner(
  context: Context,
  name: string,
  { joinedDaysAgo = 400, joinedOn, method = 'EMAIL', story }: Runner,
) {
  const person = personOf(withSteadyIds(context, `runner ${name}`), name);
  const joined = joinedOn ? { ...person.now, now: () => joinedOn } : person.on(-joinedDaysAgo, 0);
  addLogin(joined, {
    id: joined.runner,
    email: `${name}@example.com`,
    name: capitalised(name),
    method,
    password,
  });
  setProfile(joined, {
    timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    lastActive: person.on(-1, 18).now(),
    ...(joinedDaysAgo > 0 && SETTLED_IN),
  });
  story?.(person);
}
