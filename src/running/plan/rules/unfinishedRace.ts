import { type Ability, RunType, type UnitOfMeasurementV2 } from '@/api/enums';
import { metersPerUnit } from '@/text/units';

import { isC25KAbility } from './planIds';

type Maybe<T> = T | null | undefined;

interface RaceDay {
  runType?: Maybe<RunType>;
  completed?: Maybe<boolean>;
  /** In the runner's unit. */
  distance?: Maybe<number>;
  linkedActivitiesV2?: Maybe<readonly Maybe<{ summary?: Maybe<{ distance?: Maybe<number> }> }>[]>;
}

interface RaceOrder {
  plan?: Maybe<{
    weeks?: Maybe<readonly { days?: Maybe<readonly object[]> }[]>;
    finishingAbilityV2?: Maybe<Ability>;
  }>;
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

/**
 * Whether the runner has left the last race of this plan on the way, or is still new to running after a plan that was to
 * change that: its last day came too soon.
 */
export function endsUnfinished(order: Maybe<RaceOrder>, unit?: Maybe<UnitOfMeasurementV2>): boolean {
  if (isC25KAbility(order?.plan?.finishingAbilityV2)) return true;
  const race = order?.plan?.weeks?.flatMap(({ days }) => days ?? []).findLast(isDoneRace);
  return !!race && isUnfinishedRace(race, unit);
}
