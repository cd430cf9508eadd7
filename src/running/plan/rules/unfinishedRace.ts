import { RunType, type UnitOfMeasurementV2 } from '@/api/enums';
import { metersPerUnit } from '@/text/units';

type Maybe<T> = T | null | undefined;

interface RaceDay {
  runType?: Maybe<RunType>;
  completed?: Maybe<boolean>;
  /** In the runner's unit. */
  distance?: Maybe<number>;
  linkedActivitiesV2?: Maybe<readonly Maybe<{ summary?: Maybe<{ distance?: Maybe<number> }> }>[]>;
}

interface RaceOrder {
  plan?: Maybe<{ weeks?: Maybe<readonly { days?: Maybe<readonly object[]> }[]> }>;
}

const RACES: readonly unknown[] = [RunType.Race, RunType.TimeTrial];

/** Phones measure a little less than a course, and some are stopped just before its end. */
const WHOLE_COURSE = 0.9;

const isDoneRace = (day: object): day is RaceDay =>
  'runType' in day && RACES.includes(day.runType) && 'completed' in day && day.completed === true;

/** Whether what was recorded of a race ends long before its finish. One that was only ticked off was run. */
export function isUnfinishedRace(day: object, unit?: Maybe<UnitOfMeasurementV2>): boolean {
  if (!isDoneRace(day)) return false;
  const recorded = (day.linkedActivitiesV2 ?? []).reduce((sum, run) => sum + (run?.summary?.distance ?? 0), 0);
  return recorded > 0 && recorded < WHOLE_COURSE * (day.distance ?? 0) * metersPerUnit(unit);
}

/** The same for the last race that the runner has started in this plan. */
export function endsInUnfinishedRace(order: Maybe<RaceOrder>, unit?: Maybe<UnitOfMeasurementV2>): boolean {
  const race = order?.plan?.weeks?.flatMap(({ days }) => days ?? []).findLast(isDoneRace);
  return !!race && isUnfinishedRace(race, unit);
}
