import type { GetUserRecordSettingsQuery } from '@/api/generated/types';
import { DEFAULT_AUDIO_SPLIT_DISTANCE, DEFAULT_COUNTDOWN_TIME } from '@/running/recording/constants';

/** As much of the runner's profile as has been loaded. */
export type RecordProfile = Partial<NonNullable<GetUserRecordSettingsQuery['userProfile']>> | null | undefined;

export type RecordSettings = ReturnType<typeof recordSettingsOf>;

export const recordSettingsOf = (profile: RecordProfile) => ({
  autoPause: profile?.autoPause ?? false,
  startOnMotion: profile?.startOnMotion ?? false,
  /** In the runner's unit. */
  freeRunAudioSplitDistance: profile?.freeRunAudioSplitDistance || DEFAULT_AUDIO_SPLIT_DISTANCE,
  /** Seconds; 0 for none. */
  countdownTime: profile?.countdownTime ?? DEFAULT_COUNTDOWN_TIME,
  rodAudioStartStop: profile?.rodAudioStartStop ?? true,
  rodAudioSplits: profile?.rodAudioSplits ?? true,
  rodAudioPace: profile?.rodAudioPace ?? true,
});
