type Maybe<T> = T | null | undefined;

/** In metres, seconds and metres per second. */
export interface ManualActivityLap {
  distance: number;
  totalTime: number;
  averageSpeed: number;
}

/** Entered by hand or recorded: whatever is missing counts as 0. */
type Laps = Maybe<readonly { [Field in keyof ManualActivityLap]?: Maybe<number> }[]>;

/** Sums of tenths miss their total by a rounding error, which no wheel could mend. */
const LAP_TOLERANCE_METERS = 0.1;

const sumOf = (laps: Laps, field: keyof ManualActivityLap) =>
  (laps ?? []).reduce((sum, lap) => sum + (lap[field] ?? 0), 0);

export const cumulativeLapsDistance = (laps: Laps): number => sumOf(laps, 'distance');

export const cumulativeLapsDuration = (laps: Laps): number => sumOf(laps, 'totalTime');

/** The mean of the laps' speeds. A lap without the field is left out; one whose field is empty counts as standing. */
export function cumulativeAverageLapsSpeed(laps: Laps): number {
  const measured = laps?.filter(({ averageSpeed }) => averageSpeed !== undefined) ?? [];
  return measured.length > 0 ? sumOf(measured, 'averageSpeed') / measured.length : 0;
}

export const lapOf = (distance: number, totalTime: number): ManualActivityLap => ({
  distance,
  totalTime,
  averageSpeed: distance > 0 && totalTime > 0 ? distance / totalTime : 0,
});

/** The lap that takes up whatever the others leave of the totals. */
export function createManualActivityLap({
  currentLaps,
  totalDistance,
  totalDuration,
}: {
  currentLaps: Laps;
  totalDistance: number;
  totalDuration: number;
}): ManualActivityLap {
  const left = totalDistance - cumulativeLapsDistance(currentLaps);
  return lapOf(
    left > LAP_TOLERANCE_METERS ? left : 0,
    Math.max(0, totalDuration - cumulativeLapsDuration(currentLaps)),
  );
}

/** What the totals have more than the laps; nothing where there are no laps. */
export function cumulativeLapDifferences({
  laps,
  distance,
  duration,
}: {
  laps: Laps;
  distance: number;
  duration: number;
}) {
  if (!laps?.length) return { distance: 0, duration: 0 };
  return { distance: distance - cumulativeLapsDistance(laps), duration: duration - cumulativeLapsDuration(laps) };
}

export const lapDistanceDifferFromTotal = ({ difference }: { difference: number }): boolean =>
  Math.abs(difference) > LAP_TOLERANCE_METERS;

type Pace = Maybe<{ mps?: Maybe<number> }>;

/** The speeds between which pace bars are drawn: those of the laps, and of the targets of their steps. */
export function getMaxPlottableSpeeds({
  laps,
  flatStepsV2,
}: {
  laps: Laps;
  flatStepsV2?: Maybe<readonly { paces?: Maybe<{ fast?: Pace; slow?: Pace }> }[]>;
}) {
  let [min, max] = [9999, 0];
  laps?.forEach(({ averageSpeed }, index) => {
    if (!averageSpeed) return;
    const target = flatStepsV2?.[index]?.paces;
    max = Math.max(max, averageSpeed, target?.fast?.mps || averageSpeed);
    min = Math.min(min, averageSpeed, target?.slow?.mps || averageSpeed);
  });
  return { min, max };
}
