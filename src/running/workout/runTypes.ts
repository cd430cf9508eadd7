import { RunType } from '@/api/enums';
import { everyOf } from '@/services/everyOf';

import { type MusicLinks, RUNNING_WORKOUT_MUSIC, WORKOUT_VIDEOS } from './sampleContent';

type AnyRunType = RunType | null | undefined;

/** From the easiest to the race. */
export const WORKOUT_SORT = everyOf<RunType>()([
  RunType.WalkRun,
  RunType.EasyRun,
  RunType.BrickRun,
  RunType.Intervals,
  RunType.TaperIntervals,
  RunType.Tempo,
  RunType.Hills,
  RunType.LongRun,
  RunType.TimeTrial,
  RunType.Race,
  RunType.Rest,
  RunType.FreeRun,
]);

export const RUNNING_WORKOUT_MUSIC_MAP = (runType: AnyRunType): MusicLinks | undefined =>
  runType ? RUNNING_WORKOUT_MUSIC[runType] : undefined;

export const WORKOUT_VIDEO_MAP = (runType: AnyRunType): string | undefined =>
  runType ? WORKOUT_VIDEOS[runType] : undefined;
