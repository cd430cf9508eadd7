import type { ActivityType } from '../../src/api/enums.ts';
import { addDays, type CalendarDay, utcDayOf } from '../../src/services/calendarDay.ts';
import { type Profile, profileOf, todayOf, zoneOffsetAt } from '../account/profiles.ts';
import { activitiesOf, type Activity, receiveArrivals, timeOf } from '../activity/activities.ts';
import { activitiesOfWorkout } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { finishChanges } from '../order/changes.ts';
import { activeOrder } from '../order/orders.ts';
import { oneOffView, planOf } from '../order/plan.ts';
import { KM_PER_MILE } from '../plan/index.ts';
import { titleOf } from '../workout/views.ts';
import { completedWorkouts, isOneOff, workouts } from '../workout/workouts.ts';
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
/** Signs that nobody sees may come with a pasted text, and no calendar takes them. */
const escaped = (text: string) =>
  text
    .replace(/[\\;,]/g, (sign) => `\\${sign}`)
    .replace(/\r\n?|\n/g, '\\n')
    .replace(/[^\P{Cc}\t]/gu, '');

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

/** A workout of a plan or a one-off one. Each kind has a field of its own for its words. */
interface Planned {
  id: string;
  date?: CalendarDay | null;
  completed?: boolean;
  skipped?: boolean;
  scheduled24HourTime?: string | null;
  /** Seconds, from and to. */
  duration?: number[] | null;
  strengthDescription?: string;
  mobilityDescription?: string;
  pilatesDescription?: string;
  outdoor?: () => { description: string };
}

/** A run that was sent to other apps comes back with this in its name. */
const SIGNATURE = / ?with Kelvo ✅/;

/** For what its service hasn't named. */
const KINDS: Record<ActivityType, string> = {
  RUN: 'Run',
  INDOOR_RUN: 'Run',
  STRENGTH: 'Strength',
  MOBILITY: 'Mobility',
  PILATES: 'Pilates',
};

const ticked = (title: string) => `✓ ${title}`;

function planned(day: Planned, date: CalendarDay, timeZone: string): Event {
  const { id, completed, scheduled24HourTime: time, duration, outdoor } = day;
  const length = Math.max(0, ...(duration ?? [])) * 1000 || HOUR;
  const title = titleOf(day);
  return {
    id,
    title: completed ? ticked(title) : title,
    // A run's steps say all of it.
    description:
      outdoor?.().description ?? day.strengthDescription ?? day.mobilityDescription ?? day.pilatesDescription ?? '',
    when: time ? { start: momentOf(date, time, timeZone), length } : date,
  };
}

/** Named and counted as the app does it. */
function done(activity: Activity, unit: Profile['unitOfMeasurementV2']): Event {
  const { id, name, type, description, createdOn, tzOffset, summary } = activity;
  const { distance, totalTime } = summary;
  const km = distance / 1000;
  const length = unit === 'MILES' ? `${(km / KM_PER_MILE).toFixed(2)} mi` : `${km.toFixed(2)} km`;
  const minutes = Math.round(timeOf(activity) / 60_000);
  const figures = [distance > 0 && length, minutes > 0 && `${minutes} min`].filter(Boolean).join(', ');
  return {
    id,
    title: ticked(name.replace(SIGNATURE, '') || KINDS[type]),
    description: [figures, description].filter(Boolean).join('\n\n'),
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

/** Every workout once: as it was done, or else as it is planned. Of the past, as much as the runner wants. */
function eventsOf(context: RunnerContext): Event[] {
  const mode = syncModeOf(context);
  const { timeZone, unitOfMeasurementV2: unit } = profileOf(context);
  const today = todayOf(context);
  const order = activeOrder(context);
  const weeks = (order && planOf(context, order)?.weeks) ?? [];
  const oneOffs = workouts(context)
    .ofRunner(context.runner)
    .filter(({ id, date }) => isOneOff(id) && date)
    .map((workout) => oneOffView(context, workout));
  const inPlan = weeks.flatMap(({ skipped, days }) =>
    (days as Planned[]).filter(({ completed }) => completed || !skipped),
  );
  const present = [...inPlan, ...(oneOffs as Planned[])];
  const shown = new Set(present.map(({ id }) => id));
  // What was done stays when its plan is ended or started again. The paces that it had then are no longer known.
  const former = completedWorkouts(context)
    .filter(({ id, wasRecorded }) => !shown.has(id) && !(wasRecorded && mode === 'ALL'))
    .map((workout) => ({ ...oneOffView(context, workout), outdoor: undefined }));
  const days = [...present, ...(former as Planned[])];
  const titles = new Map(days.map((day) => [day.id, titleOf(day)]));

  const left = days.flatMap((day) => {
    const { id, date, completed, skipped } = day;
    if (!date || skipped || activitiesOfWorkout(context, id).length > 0) return [];
    const isAhead = !completed && date >= today;
    return isAhead || mode !== 'NONE' ? planned(day, date, timeZone) : [];
  });
  if (mode === 'NONE') return left;

  const recorded = activitiesOf(context).flatMap((activity) => {
    const { workoutId } = activity;
    const event = done(activity, unit);
    if (!workoutId) return mode === 'ALL' ? event : [];
    // The first recording ticks off what the calendar has shown so far; more of them stand beside it.
    const isFirst = activitiesOfWorkout(context, workoutId).at(-1)?.id === activity.id;
    const title = titles.get(workoutId);
    return isFirst ? { ...event, id: workoutId, ...(title && { title: ticked(title) }) } : event;
  });
  return [...left, ...recorded];
}

/** The runner's workouts as a calendar that other apps subscribe to. */
export function calendarFeed(context: RunnerContext): string {
  // Other apps ask while ours is closed.
  receiveArrivals(context);
  finishChanges(context);
  const stamp = utc(context.now());
  const lines = eventsOf(context).flatMap(({ id, title, description, when }) => [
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
