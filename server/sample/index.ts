import { dayOf } from '../../src/services/calendarDay.ts';
import { setProfile } from '../account/profiles.ts';
import type { Context } from '../context.ts';
import { fillCommunity } from './community.ts';
import { ACCOUNTS, type AccountName, join, person, type When } from './people.ts';
import * as plans from './plans.ts';

const STORIES: Partial<Record<AccountName, (when: When, today: string) => void>> = plans;

/** The ready-made accounts and all that they have done until this day began. */
export function fillWorld(empty: Context) {
  let count = 0;
  // The same ids every day, so that a signed-in browser finds what it knows.
  const newId = () => `00000000-0000-4000-9000-${(++count).toString(16).padStart(12, '0')}`;
  const context = { ...empty, newId };
  const today = dayOf(context.now());
  for (const name of Object.keys(ACCOUNTS) as AccountName[]) {
    const when = person(context, today, name);
    join(when, name, name === 'new' ? 0 : 400);
    STORIES[name]?.(when, today);
  }
  const beginner = person(context, today, 'new')(0, 0);
  const notificationSettings = {
    support: false,
    community: false,
    workouts: false,
    activities: false,
    whatsNew: false,
    emailMarketing: false,
  };
  setProfile(beginner, { unitOfMeasurementV2: null, acceptedTerms: false, notificationSettings });
  fillCommunity(context, today);
}
