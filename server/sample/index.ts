import { type CalendarDay, dayOf } from '../../src/services/calendarDay.ts';
import { type Settings, setProfile } from '../account/profiles.ts';
import type { Context, RunnerContext } from '../context.ts';
import { logins } from '../identity/logins.ts';
import { activeOrder } from '../order/orders.ts';
import { completeWeek } from '../workout/changes.ts';
import { weeks } from '../workout/workouts.ts';
import { fillCommunity } from './community.ts';
import { accountId, ACCOUNTS, type AccountName, join, person, type When } from './people.ts';
import * as stories from './plans.ts';

const STORIES: Partial<Record<string, (when: When, today: CalendarDay) => void>> = {
  ...stories,
  new: (when) => {
    const notificationSettings = {
      support: false,
      community: false,
      workouts: false,
      activities: false,
      whatsNew: false,
      emailMarketing: false,
    };
    setProfile(when(0, 0), { unitOfMeasurementV2: null, acceptedTerms: false, notificationSettings });
  },
};

function addPerson(context: Context, today: CalendarDay, name: string, like = name) {
  const when = person(context, today, name);
  join(when, name, like === 'new' ? 0 : 400);
  STORIES[like]?.(when, today);
}

/** The ready-made accounts and all that they have done until this day began. */
export function fillWorld(empty: Context) {
  let count = 0;
  // The same ids every day, so that a signed-in browser finds what it knows.
  const newId = () => `00000000-0000-4000-9000-${(++count).toString(16).padStart(12, '0')}`;
  const context = { ...empty, newId };
  const today = dayOf(context.now());
  for (const name of Object.keys(ACCOUNTS) as AccountName[]) addPerson(context, today, name);
  fillCommunity(context, today);
}

/** How a test wants a runner to be. */
export interface Wish {
  /** For new runners: the ready-made account whose story they share. */
  like?: AccountName;
  /** Counts from 1: all weeks before it are done, none after. */
  activeWeek?: number;
  profile?: Partial<Settings>;
}

export function grantWish(context: Context, name: string, { like = 'new', activeWeek, profile }: Wish) {
  const runner = accountId(name);
  if (!logins(context).get(runner)) addPerson(context, dayOf(context.now()), name, like);
  const own = { ...context, runner };
  if (profile) setProfile(own, profile);
  if (activeWeek) goToWeek(own, activeWeek);
}

function goToWeek(context: RunnerContext, active: number) {
  for (const week of weeks(context).ofParent(activeOrder(context)?.id ?? '')) {
    completeWeek(context, weeks(context).change(week.id, { skipped: false }), week.index < active);
  }
}
