import { z } from 'zod';

import { DaysOfWeek } from '../../../src/api/enums.ts';
import { weekdayOf } from '../../../src/services/calendarDay.ts';
import { type Weekday, weekdayNumber } from '../../plan/index.ts';
import { Refusal } from '../../refusal.ts';
import { moveWorkout, scheduleWorkout } from '../../workout/changes.ts';
import { isOpen } from '../../workout/workouts.ts';
import { weekOf, workoutsIn } from '../plans.ts';
import { planOrFail, wish } from './wish.ts';

const week = z.int().min(1);
const place = z.strictObject({ week, day: z.enum(DaysOfWeek) });

/** What a runner has done to the plan's calendar. */
export const schedule = wish(
  z
    .strictObject({
      /** Each takes the first workout of a day to another. */
      moves: z.array(z.strictObject({ from: place, to: place })),
      /** All its workouts go to the week after it. */
      emptiedWeek: week,
      /** For the first open workout of a week, and all others of its title. */
      defaultTime: z.strictObject({ week, time: z.string().regex(/^([01]\d|2[0-3]):[0-5]\d$/) }),
    })
    .partial(),
  (person, { moves = [], emptiedWeek, defaultTime }) => {
    const { now } = person;
    const order = planOrFail(person);
    for (const { from, to } of moves) {
      const workout = workoutsIn(now, order, from.week).find(
        ({ date }) => weekdayOf(date!) === weekdayNumber(from.day),
      );
      if (!workout) throw new Refusal(`Week ${from.week} has no workout on ${from.day}`);
      moveWorkout(now, { id: workout.id, weekday: weekdayNumber(to.day)!, week: weekOf(now, order, to.week).index });
    }
    if (emptiedWeek) {
      const next = weekOf(now, order, emptiedWeek + 1).index;
      for (const { id, date } of workoutsIn(now, order, emptiedWeek)) {
        moveWorkout(now, { id, weekday: weekdayOf(date!) as Weekday, week: next });
      }
    }
    if (defaultTime) {
      const workout = workoutsIn(now, order, defaultTime.week).find(isOpen);
      if (!workout) throw new Refusal(`Week ${defaultTime.week} has no open workout`);
      scheduleWorkout(now, workout.id, defaultTime.time, true);
    }
  },
);
