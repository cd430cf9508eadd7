import { addDays, type CalendarDay, utcDayOf } from '../../src/services/calendarDay.ts';
import { profileOf, zoneOffsetAt } from '../account/profiles.ts';
import { activitiesOf, type Activity } from '../activity/activities.ts';
import type { RunnerContext } from '../context.ts';
import { activeOrder } from '../order/orders.ts';
import { oneOffView, planOf } from '../order/plan.ts';
import { titleOf, type WorkoutView } from '../workout/views.ts';
import { isOneOff, workouts } from '../workout/workouts.ts';
import { syncModeOf } from './resolvers.ts';

interface Event {
  id: string;
  title: string;
  description: string;
  /** A moment and its length in milliseconds, or a whole day. */
  when: { start: number; length: number } | CalendarDay;
}

const HOUR = 3_600_000;
const MOST_OCTETS = 75;

const compact = (text: string) => text.replace(/[-:]|\.\d+/g, '');
const utc = (time: number) => compact(new Date(time).toISOString());
const escaped = (text: string) => text.replace(/[\\;,]/g, (sign) => `\\${sign}`).replace(/\r\n?|\n/g, '\\n');

/** Long lines go on in the next one, behind a blank. No letter is torn apart. */
function folded(line: string): string {
  let octets = 0;
  let text = '';
  for (const letter of line) {
    const size = Buffer.byteLength(letter);
    if (octets + size > MOST_OCTETS) {
      text += '\r\n ';
      octets = 1;
    }
    text += letter;
    octets += size;
  }
  return text;
}

/** What the phone's clock shows at a place, as a moment. */
function momentOf(day: CalendarDay, time: string, timeZone: string): number {
  const asUtc = Date.parse(`${day}T${time}Z`);
  return asUtc - zoneOffsetAt(timeZone, asUtc - zoneOffsetAt(timeZone, asUtc));
}

/** The fields in which the kinds of workouts keep their words. */
interface Words {
  date?: CalendarDay | null;
  scheduled24HourTime?: string | null;
  /** Seconds, from and to. */
  duration?: number[] | null;
  description?: string;
  strengthDescription?: string;
  mobilityDescription?: string;
  pilatesDescription?: string;
  outdoor?: () => { description: string };
}

function planned(day: WorkoutView, timeZone: string): Event | undefined {
  const { date, scheduled24HourTime: time, duration, outdoor, ...words } = day as Words;
  if (day.__typename === 'Rest' || !date) return undefined;
  const length = Math.max(0, ...(duration ?? [])) * 1000 || HOUR;
  const about = words.description ?? words.strengthDescription ?? words.mobilityDescription ?? words.pilatesDescription;
  return {
    id: day.id,
    title: titleOf(day),
    description: [about, outdoor?.().description].filter(Boolean).join('\n\n'),
    when: time ? { start: momentOf(date, time, timeZone), length } : date,
  };
}

function done({ id, name, description, createdOn, tzOffset, summary }: Activity): Event {
  const { distance, totalTime } = summary;
  const metres = distance > 0 ? `${(distance / 1000).toFixed(2)} km, ` : '';
  return {
    id,
    title: `✓ ${name}`,
    description: [`${metres}${Math.round(totalTime / 60_000)} min`, description].filter(Boolean).join('\n\n'),
    when: totalTime > 0 ? { start: createdOn, length: totalTime } : utcDayOf(createdOn + tzOffset),
  };
}

const timesOf = (when: Event['when']) =>
  typeof when === 'string'
    ? [
        `DTSTART;VALUE=DATE:${compact(when)}`,
        `DTEND;VALUE=DATE:${compact(addDays(when, 1))}`,
        // It tells what to do that day, and not that the day is taken.
        'TRANSP:TRANSPARENT',
      ]
    : [`DTSTART:${utc(when.start)}`, `DTEND:${utc(when.start + when.length)}`];

/** The runner's workouts as a calendar that other apps subscribe to, with what was done as far as they want it. */
export function calendarFeed(context: RunnerContext): string {
  const mode = syncModeOf(context);
  const { timeZone } = profileOf(context);
  const order = activeOrder(context);
  const inPlan = (order && planOf(context, order)?.weeks.flatMap(({ days }) => days)) ?? [];
  const oneOffs = workouts(context)
    .ofRunner(context.runner)
    .filter(({ id, date }) => isOneOff(id) && date)
    .map((workout) => oneOffView(context, workout));
  const events = [
    ...[...inPlan, ...oneOffs].flatMap((day) => planned(day, timeZone) ?? []),
    ...activitiesOf(context)
      .filter(({ workoutId }) => mode === 'ALL' || (mode === 'PLAN_ONLY' && workoutId))
      .map(done),
  ];

  const stamp = utc(context.now());
  const lines = events.flatMap(({ id, title, description, when }) => [
    'BEGIN:VEVENT',
    `UID:${escaped(id)}@kelvo`,
    `DTSTAMP:${stamp}`,
    ...timesOf(when),
    `SUMMARY:${escaped(title)}`,
    ...(description ? [`DESCRIPTION:${escaped(description)}`] : []),
    'END:VEVENT',
  ]);
  const head = ['BEGIN:VCALENDAR', 'VERSION:2.0', 'PRODID:-//Kelvo//Training//EN', 'X-WR-CALNAME:Kelvo'];
  return [...head, ...lines, 'END:VCALENDAR', ''].map(folded).join('\r\n');
}
