import { RunType } from '@/api/enums';
import { everyOf } from '@/services/everyOf';

const ORDER = everyOf<RunType>()([
  RunType.FreeRun,
  RunType.EasyRun,
  RunType.LongRun,
  RunType.Intervals,
  RunType.Tempo,
  RunType.Hills,
  RunType.TaperIntervals,
  RunType.Race,
  RunType.BrickRun,
  RunType.Rest,
  RunType.TimeTrial,
  RunType.WalkRun,
]);

const NOT_ON_DEMAND: readonly RunType[] = [
  RunType.BrickRun,
  RunType.Rest,
  RunType.TimeTrial,
  RunType.WalkRun,
  RunType.TaperIntervals,
  RunType.FreeRun,
];

/** Whether a one-off workout of this type can be asked for. */
export const isValidRunType = (runType: RunType): boolean => !NOT_ON_DEMAND.includes(runType);

const positionOf = (runType: RunType) => (ORDER.includes(runType) ? ORDER.indexOf(runType) : ORDER.length);

/** Sorts run types as their tiles stand; one that the app doesn't know comes last. */
export const runsPredicate = (a: RunType, b: RunType): number => positionOf(a) - positionOf(b);

const GAP = 8;

interface TileRow {
  screenWidth: number;
  horizontalPadding?: number;
  insets: { left: number; right: number };
}

/** Three tiles to a row. */
export function getActivityTypeCardSize({ screenWidth, horizontalPadding = 0, insets }: TileRow) {
  const room = screenWidth - 2 * (GAP + horizontalPadding) - insets.left - insets.right;
  return { flexBasis: Math.floor(room / 3), gap: GAP };
}
