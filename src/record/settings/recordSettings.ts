import type {
  GetUserRecordSettingsQuery,
  RecordingSettingsFragment,
  UpdateRecordSettingsInput,
} from '@/api/generated/types';
import { DEFAULT_AUDIO_SPLIT_DISTANCE, DEFAULT_COUNTDOWN_TIME } from '@/running/recording/constants';

/** As much of the runner's profile as has been loaded. */
export type RecordProfile = Partial<NonNullable<GetUserRecordSettingsQuery['userProfile']>> | null | undefined;

export type RecordSettings = {
  [Name in Exclude<keyof RecordingSettingsFragment, '__typename'>]: NonNullable<UpdateRecordSettingsInput[Name]>;
};

const DEFAULTS: RecordSettings = {
  autoPause: false,
  startOnMotion: false,
  /** In the runner's unit. */
  freeRunAudioSplitDistance: DEFAULT_AUDIO_SPLIT_DISTANCE,
  /** Seconds; 0 for none. */
  countdownTime: DEFAULT_COUNTDOWN_TIME,
  rodAudioStartStop: true,
  rodAudioSplits: true,
  rodAudioPace: true,
};

/** Of a profile whose request has asked for a few settings only, the others can't be read: they would be the defaults. */
export function recordSettingsOf<Profile extends NonNullable<RecordProfile>>(
  profile: Profile | null | undefined,
): Pick<RecordSettings, keyof Profile & keyof RecordSettings> {
  const names = Object.keys(DEFAULTS) as (keyof RecordSettings)[];
  const chosen = Object.fromEntries(names.map((name) => [name, profile?.[name] ?? DEFAULTS[name]])) as RecordSettings;
  return { ...chosen, freeRunAudioSplitDistance: chosen.freeRunAudioSplitDistance || DEFAULT_AUDIO_SPLIT_DISTANCE };
}
