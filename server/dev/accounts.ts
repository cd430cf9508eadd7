import type { Context } from '../context.ts';
import { addLogin, hashPassword, logins } from '../identity/logins.ts';

export const COMMON_PASSWORD = 'Running1';

/** What each ready-made account is good for; the address is the name @example.com. */
const SHOWS = {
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

export type AccountName = keyof typeof SHOWS;

export const accountId = (name: string) => {
  const digits = [...name].map((letter) => letter.charCodeAt(0).toString(16)).join('');
  return `00000000-0000-4000-8000-${digits.padStart(12, '0').slice(-12)}`;
};

const capitalised = (name: string) => name[0]!.toUpperCase() + name.slice(1);

export function addReadyMadeLogins(context: Context) {
  const password = hashPassword(COMMON_PASSWORD, 'ready-made');
  for (const name of Object.keys(SHOWS)) {
    addLogin(context, {
      id: accountId(name),
      email: `${name}@example.com`,
      name: capitalised(name),
      method: 'EMAIL',
      password,
    });
  }
}

export const readyMadeAccounts = (context: Context) =>
  Object.entries(SHOWS).flatMap(([name, shows]) => {
    const login = logins(context).get(accountId(name));
    return login ? [{ id: login.id, email: login.email, shows, password: COMMON_PASSWORD }] : [];
  });
