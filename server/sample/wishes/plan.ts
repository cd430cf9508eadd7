import { z } from 'zod';

import { changeProfile, profileOf } from '../../account/profiles.ts';
import { activeOrder, orders } from '../../order/orders.ts';
import { planSketch, startPlan, tickWeeks, weekOf } from '../plans.ts';
import { planOrFail, wish } from './wish.ts';

/** A new plan whose past weeks are done, or none (null). The former one joins the past plans. */
export const plan = wish(planSketch.nullable(), (person, sketch) => {
  const { now } = person;
  const former = activeOrder(now);
  if (former) orders(now).change(former.id, { active: false });
  if (!sketch) return;
  tickWeeks(now, startPlan(person, sketch), sketch.weeksAgo);
  // Whoever has a plan has been through the questionnaire.
  if (!profileOf(now).unitOfMeasurementV2)
    changeProfile(now, { unitOfMeasurementV2: sketch.baseUOM, acceptedTerms: true });
});

/** Counts from 1: all weeks before it are done, none after. */
export const activeWeek = wish(z.union([z.int().min(1), z.literal('finished')]), (person, week) => {
  const order = planOrFail(person);
  tickWeeks(person.now, order, week === 'finished' ? Infinity : weekOf(person.now, order, week).index - 1);
});
