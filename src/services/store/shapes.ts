import type { ObjectKey, TextForms, TextKey } from './forms';

type Shape = (value: unknown) => boolean;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const isText: Shape = (value) => typeof value === 'string';

/** A record with at least these members. */
const having =
  (members: Record<string, Shape>): Shape =>
  (value) =>
    isRecord(value) && Object.entries(members).every(([name, fits]) => fits(value[name]));

export const hasId = having({ id: isText });

/** What a reader relies on. A stored value that doesn't fit, damaged or from another version, counts as missing. */
export const OBJECT_SHAPES: Record<ObjectKey, Shape> = {
  PHONE_RUNNERS: having({ owner: isText }),
  NAVIGATION_STATE: isRecord,
  AF_SHARE_PLAN: having({ param: isText, action: isText }),
  OPEN_ANSWERS: having({ day: isText, answers: (value) => Array.isArray(value) && value.every(Array.isArray) }),
  ACTIVITY_SYNC_PREFERENCES: (value) =>
    isRecord(value) && Object.values(value).every((chosen) => chosen === null || isRecord(chosen)),
  FEEDBACK_VOICE: having({ voiceId: isText, voiceName: isText }),
  RECORD_ACTIVITY: hasId,
  RECORD_CHECKPOINT: having({
    activityId: isText,
    progress: having({ status: isText, currentStepIndex: Number.isInteger }),
    times: having({ startTimestamp: Number.isFinite, lapStartTimestamp: Number.isFinite }),
    counts: isRecord,
  }),
  RECORD_WAYPOINTS: having({ waypoints: Array.isArray }),
  RECORD_LAPS: having({ laps: Array.isArray }),
  RECORD_ACTIVE_LAP_DETAILS: isRecord,
  RECORD_ROT_LIVE_LAP_DETAILS_ROT: isRecord,
  RECORD_EVENTS: having({ events: Array.isArray }),
  RECORD_LOGS: having({ logs: Array.isArray }),
  RECORD_LAP_SPLIT_START_WAYPOINT: isRecord,
  // Their entries are judged one by one: a damaged backup must not take the others with it.
  RECORD_WORKOUTS: Array.isArray,
  APPLE_HEALTH_WORKOUTS: Array.isArray,
  APPLE_HEALTH_FOUND: Array.isArray,
  PENDING_ACTIVITY: having({ activityId: isText, status: isText, notedAt: Number.isFinite }),
  BACKUP_OWNERS: isRecord,
  TOO_LARGE_WORKOUTS: Array.isArray,
  LAST_HISTORY: having({ performance: isRecord, workouts: isRecord, list: isRecord }),
  ROUTE_RECORD_IDS: (value) => Array.isArray(value) && value.every(isText),
  UNSENT_CONTENT: isRecord,
  OUTBOX: Array.isArray,
  STRENGTH_SESSION_TIME: having({
    dayId: isText,
    startTime: Number.isFinite,
    lasted: Number.isFinite,
    notedAt: Number.isFinite,
  }),
};

/** The same for texts that are one of a few. */
export const TEXT_CHOICES: { [Key in TextKey]?: Record<TextForms[Key], true> } = {
  USER_THEME_PREFERENCE: { light: true, dark: true, system: true },
  RECORD_UNIT: { KILOMETERS: true, MILES: true },
  RECORD_ACTIVITY_STATUS: {
    waiting: true,
    countdown: true,
    active: true,
    paused: true,
    finished: true,
    inactive: true,
  },
};
