import { z } from 'zod';

import { profileOf, setProfile } from '../../account/profiles.ts';
import { orders } from '../../order/orders.ts';
import { weeks } from '../../workout/workouts.ts';
import { weekOf } from '../plans.ts';
import { planOrFail, wish } from './wish.ts';

const LIMITS = [
  'timeLimit',
  'runningAbility',
  'schedule',
  'raceTime',
  'skipToWeek',
  'workoutsCompleted',
  'plansCreated',
] as const;

/** Each is reached (true), lifted (false) or left as it is. The last two are the account's, the others its plan's. */
export const limits = wish(z.partialRecord(z.enum(LIMITS), z.boolean()), (person, wanted) => {
  const { now } = person;
  const { workoutsCompleted, plansCreated, ...ofPlan } = { ...profileOf(now).limits, ...wanted };
  setProfile(now, { limits: { workoutsCompleted, plansCreated } });
  if (Object.keys(ofPlan).length === 0) return;
  const order = planOrFail(person);
  orders(now).change(order.id, { limits: { ...order.limits, ...ofPlan } });
});

const LOCKS = ['NOT_ACTIVE_WEEK', 'LAST_WEEK_SKIPPED', 'TIME_LIMIT_REACHED', 'UNCOMPLETE_TIME_LIMIT_REACHED'] as const;

/** Locks that don't follow from progress, by the number of the week. */
export const locks = wish(z.record(z.string(), z.enum(LOCKS)), (person, wanted) => {
  for (const [index, lock] of Object.entries(wanted)) {
    weeks(person.now).change(weekOf(person.now, planOrFail(person), Number(index)).id, { lock });
  }
});
