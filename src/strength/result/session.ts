import type { ActivityType, MobilityPilates, StrengthType } from '@/api/enums';

type Maybe<T> = T | null | undefined;

/** What the save screen reads of a planned day; which title it carries tells its kind. */
interface SessionDay {
  __typename?: 'DayStrength' | 'DayMobility' | 'DayPilates';
  id: string;
  /** In seconds; a strength day brings none. */
  duration?: Maybe<readonly Maybe<number>[]>;
  durationFormatted?: Maybe<string>;
  strengthType?: Maybe<StrengthType>;
  strengthTitle?: Maybe<string>;
  strengthDescription?: Maybe<string>;
  mobilityTitle?: Maybe<string>;
  mobilityDescription?: Maybe<string>;
  pilatesTitle?: Maybe<string>;
  pilatesDescription?: Maybe<string>;
}

/** A strength session or a class that is over, on its way to the save screen. */
export interface FinishedSession {
  workoutType: typeof ActivityType.Strength | MobilityPilates;
  day: SessionDay;
  /** When the session's first screen opened, in milliseconds since 1970. */
  startTime: number;
  /** How long a strength session has taken, in milliseconds. A class takes as long as planned. */
  lasted?: number;
  /** Now, unless it is given. */
  finishedAt?: number;
}
