import { TrophyType } from '@/api/enums';
import { everyOf } from '@/services/everyOf';

type Maybe<T> = T | null | undefined;

/** A milestone, earned or not. */
export interface Trophy {
  id: string;
  name?: Maybe<string>;
  type?: Maybe<TrophyType>;
  completed?: Maybe<boolean>;
  isNew?: Maybe<boolean>;
  /** The milestone's threshold. */
  value?: Maybe<number>;
  createdOn?: Maybe<number>;
}

type Trophies<T> = Maybe<readonly T[]>;

export const TROPHY_TYPES = everyOf<TrophyType>()([
  TrophyType.PlanRuns,
  TrophyType.PlanStrength,
  TrophyType.TotalDistance,
  TrophyType.MaxDistance,
  TrophyType.CompletedPlans,
  TrophyType.PlanMobility,
  TrophyType.PlanPilates,
]);

/** Types that this version of the app doesn't know are never shown. */
export const trophyIsActive = ({ type }: Trophy): boolean => !!type && TROPHY_TYPES.includes(type);

const byValue = (a: Trophy, b: Trophy) => (a.value ?? 0) - (b.value ?? 0);

export const configureTrophiesForShelf = <T extends Trophy>(trophies: Trophies<T>): T[] =>
  (trophies ?? []).filter(trophyIsActive).sort(byValue);

export function getTrophiesForTrophyType<T extends Trophy>(type: TrophyType, trophies: Trophies<T>): T[] | undefined {
  const ofType = trophies?.filter((trophy) => trophy.type === type);
  return ofType?.length ? ofType : undefined;
}

/** Of each type the one that comes last in this order, and among equals last in the list. */
const lastOfEachType = <T extends Trophy>(trophies: Trophies<T>, order: (a: T, b: T) => number) =>
  TROPHY_TYPES.flatMap((type) => getTrophiesForTrophyType(type, trophies)?.sort(order).slice(-1) ?? []);

/** The best earned trophy of each type. */
export const getRecentTrophies = <T extends Trophy>(trophies: Trophies<T>): T[] =>
  lastOfEachType(
    trophies?.filter(({ completed }) => completed),
    byValue,
  );

/** The next one to earn of each type. */
export const getUpcomingTrophies = <T extends Trophy>(trophies: Trophies<T>): T[] =>
  lastOfEachType(
    trophies?.filter(({ completed }) => !completed),
    (a, b) => byValue(b, a),
  );

export const getNewTrophiesIds = (trophies: Trophies<Trophy>): string[] =>
  (trophies ?? []).filter(({ isNew }) => isNew).map(({ id }) => id);

export const checkIfTrophiesAreNew = (trophies: Trophies<Trophy>): boolean => getNewTrophiesIds(trophies).length > 0;
