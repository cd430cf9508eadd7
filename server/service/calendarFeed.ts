import { addDays, type CalendarDay, utcDayOf } from '../../src/services/calendarDay.ts';
import { activitiesOf } from '../activity/activities.ts';
import type { RunnerContext } from '../context.ts';
import { activeOrder } from '../order/orders.ts';
import { planOf } from '../order/plan.ts';
import { titleOf } from '../workout/views.ts';
import { isWorkout, workouts } from '../workout/workouts.ts';
import { syncModeOf } from './resolvers.ts';

interface Event {
  id: string;
  day: CalendarDay;
  title: string;
}

const compact = (day: string) => day.replaceAll('-', '');
const escaped = (text: string) => text.replace(/[\\;,]/g, (sign) => `\\${sign}`).replace(/\r\n?|\n/g, '\\n');

/** The plan as a calendar that other apps subscribe to, with what was done as far as the runner wants it. */
export function calendarFeed(context: RunnerContext): string {
  const mode = syncModeOf(context);
  const order = activeOrder(context);
  const titles = new Map(
    order && planOf(context, order)?.weeks.flatMap(({ days }) => days.map((day) => [day.id, titleOf(day)] as const)),
  );
  const planned = workouts(context)
    .ofRunner(context.runner)
    .filter((workout) => workout.parent === order?.id && workout.date && isWorkout(workout))
    .map(({ id, date }): Event => ({ id, day: date!, title: titles.get(id) ?? 'Workout' }));
  const done = activitiesOf(context)
    .filter(({ workoutId }) => mode === 'ALL' || (mode === 'PLAN_ONLY' && workoutId))
    .map(({ id, createdOn, tzOffset, name }): Event => {
      const day = utcDayOf(createdOn + tzOffset);
      return { id, day, title: `✓ ${name}` };
    });

  const stamp = `${new Date(context.now()).toISOString().replace(/[-:]|\.\d+/g, '')}`;
  const lines = [...planned, ...done].flatMap(({ id, day, title }) => [
    'BEGIN:VEVENT',
    `UID:${escaped(id)}`,
    `DTSTAMP:${stamp}`,
    `DTSTART;VALUE=DATE:${compact(day)}`,
    `DTEND;VALUE=DATE:${compact(addDays(day, 1))}`,
    `SUMMARY:${escaped(title)}`,
    'END:VEVENT',
  ]);
  return ['BEGIN:VCALENDAR', 'VERSION:2.0', 'PRODID:-//Kelvo//Training//EN', ...lines, 'END:VCALENDAR', ''].join(
    '\r\n',
  );
}
