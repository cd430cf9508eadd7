import type { Maybe, TargetType } from '@/api';

/** A recorded lap, or one entered by hand. */
export interface Lap {
  distance?: Maybe<number>;
  averageSpeed?: Maybe<number>;
  /** Milliseconds. */
  movingTime?: Maybe<number>;
  /** Seconds; shown where there is no moving time. */
  totalTime?: Maybe<number>;
  elevationGain?: Maybe<number>;
}

type Pace = Maybe<{ mps?: Maybe<number> }>;

/** The planned step that stands at a lap's index. */
export interface LapTarget {
  targetType?: Maybe<TargetType>;
  paces?: Maybe<{ slow?: Pace; fast?: Pace; average?: Pace }>;
}

/** Chart and table highlight the same lap. Without the setter they take no presses. */
export interface LapSelection {
  selectedIndex?: number;
  setSelectedIndex?: (index: number | undefined) => void;
}

export interface LapsWithTargets {
  laps: readonly Lap[];
  flatPlannedSteps?: readonly LapTarget[];
}
