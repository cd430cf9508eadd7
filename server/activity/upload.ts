import type { RunnerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import type { Activity, Summary } from './activities.ts';
import { analyse } from './analyse.ts';
import { saveActivity } from './save.ts';
import { activeShoe } from './shoes.ts';

interface Waypoint {
  timestamp: number;
  distance: number;
  latitude: number;
  longitude: number;
  elevation: number;
}

/** A run as the phone has recorded it. */
interface RecordedRun extends Pick<
  Activity,
  'type' | 'recordType' | 'name' | 'description' | 'privateNote' | 'tzOffset' | 'laps'
> {
  id: string;
  workoutId: string;
  averageGpsAccuracy?: number;
  summary: Summary;
  waypoints: Waypoint[];
}

interface Upload {
  workoutId?: string;
  workout: RecordedRun;
  syncStrava?: boolean;
}

/** Stored at once and served a moment later, as the hosted service takes time to look at a run. */
export function receiveRun(context: RunnerContext, { workoutId, workout, syncStrava }: Upload): Activity {
  if (!workout?.id || !workout.summary) throw new Refusal('An upload needs a workout with its id and summary');
  const { id, type, recordType, name, description, privateNote, tzOffset, laps, summary, waypoints = [] } = workout;
  const start = summary.startTimestamp;
  const samples = waypoints.map(({ timestamp, ...waypoint }) => ({ ...waypoint, time: (timestamp - start) / 1000 }));
  const found = analyse(samples);
  const arrivesAt = context.now() + context.settings.uploadSeconds * 1000;
  return saveActivity(
    context,
    {
      id,
      type,
      recordType,
      name,
      description,
      privateNote,
      tzOffset,
      laps,
      ...found.activity,
      createdOn: start,
      workoutId: workoutId || workout.workoutId || null,
      shoeId: activeShoe(context)?.id ?? null,
      stravaId: syncStrava ? id : null,
      averageGpsAccuracy: workout.averageGpsAccuracy ?? null,
      summary: { ...summary, endTimestamp: start + summary.totalTime, elevationGain: found.summary.elevationGain },
      arrivesAt,
      classifiedAt: arrivesAt + context.settings.runTypeSeconds * 1000,
    },
    found.streams,
  );
}
