/** Sample content: the videos and playlists behind these addresses are invented. */
import type { RunType } from '@/api/enums';

export interface MusicLinks {
  spotify?: string;
  appleMusic?: string;
}

const pair = (name: string): Required<MusicLinks> => ({
  spotify: `https://open.spotify.com/playlist/kelvo-${name}`,
  appleMusic: `https://music.apple.com/playlist/kelvo-${name}`,
});

const easyRun = pair('easy-run');
const walkRun = pair('walk-run');
const intervals = pair('intervals');
const race = pair('race');

/** A playlist for each type of run. */
export const RUNNING_WORKOUT_MUSIC: Partial<Record<RunType, MusicLinks>> = {
  LONG_RUN: pair('long-run'),
  EASY_RUN: easyRun,
  WALK_RUN: walkRun,
  INTERVALS: intervals,
  HILLS: pair('hills'),
  TEMPO: pair('tempo'),
  TAPER_INTERVALS: intervals,
  RACE: race,
  FREE_RUN: { spotify: easyRun.spotify, appleMusic: walkRun.appleMusic },
  TIME_TRIAL: race,
};

export const STRENGTH_WORKOUT_MUSIC = pair('strength');

export const KELVO_PODCAST_SPOTIFY = 'https://open.spotify.com/show/kelvo-podcast';
export const KELVO_PODCAST_APPLE_PODCAST = 'https://podcasts.apple.com/podcast/kelvo-podcast';

/** What each type of run is about; ids on the video-sharing service. */
export const WORKOUT_VIDEOS: Partial<Record<RunType, string>> = {
  LONG_RUN: 'kv-long-101',
  EASY_RUN: 'kv-easy-102',
  INTERVALS: 'kv-intv-103',
  TAPER_INTERVALS: 'kv-intv-103',
  HILLS: 'kv-hill-104',
  TEMPO: 'kv-temp-105',
  BRICK_RUN: 'kv-brik-106',
};
