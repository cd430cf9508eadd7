/**
 * Sample content: these coaches are invented, and so are their videos and pages. Their names and stories stand in the
 * text table (trainIntroCoachScreen and meetCoachScreen).
 */
import { Coach } from '@/api/enums';

export interface CoachLinks {
  /** The bare user name. */
  instagramUsername?: string;
  wikiUrl?: string;
  stravaUrl?: string;
  website?: string;
}

/** Ids on the video-sharing service. */
export const COACH_VIDEO_ID_MAP: Partial<Record<Coach, string>> = {
  ZUVO: 'kv-zuvo-001',
  RAVIK: 'kv-ravk-002',
  MIRTO: 'kv-mrto-003',
  SANVE: 'kv-snve-004',
  KIRU: 'kv-kiru-005',
  LUMA: 'kv-luma-006',
  PARDEN: 'kv-prdn-007',
};

export const COACH_LINKS: Record<Coach, CoachLinks> = {
  [Coach.Zuvo]: { instagramUsername: 'zuvo.runs.example', stravaUrl: 'https://www.strava.com/athletes/zuvo-example' },
  [Coach.Ravik]: {
    instagramUsername: 'ravik.hale.example',
    wikiUrl: 'https://en.wikipedia.org/wiki/Middle-distance_running',
  },
  [Coach.Mirto]: { instagramUsername: 'mirto.physio.example', website: 'https://mirto.kelvo.example' },
  [Coach.Sanve]: {},
  [Coach.Kiru]: { instagramUsername: 'kiru.ashdown.example', wikiUrl: 'https://en.wikipedia.org/wiki/Marathon' },
  [Coach.Nuvia]: {
    instagramUsername: 'nuvia.moves.example',
    stravaUrl: 'https://www.strava.com/athletes/nuvia-example',
  },
  [Coach.Torva]: { instagramUsername: 'torva.pilates.example' },
  [Coach.Luma]: { instagramUsername: 'luma.whitlock.example', wikiUrl: 'https://en.wikipedia.org/wiki/5000_metres' },
  [Coach.Parden]: {
    instagramUsername: 'parden.cole.example',
    stravaUrl: 'https://www.strava.com/athletes/parden-example',
  },
  [Coach.Vorel]: { instagramUsername: 'vorel.haas.example' },
};
