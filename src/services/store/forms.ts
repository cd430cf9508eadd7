import type { InitialState } from '@react-navigation/native';

import type { GetAllActivitiesByDateQuery, GetPerformanceSummariesQuery, GetWorkoutsSummariesQuery } from '@/api';
import type { RecordType, UnitOfMeasurementV2 } from '@/api/enums';
import type { StoredDraft } from '@/community/editor/storedDrafts';
import type { Checkpoint } from '@/record/outdoor/engine/snapshot';
import type { TreadmillLapDetails } from '@/record/treadmill/engine/snapshot';
import type { Answer } from '@/running/questions/useAnswer';
import type {
  ActiveLapDetails,
  ActivityEvent,
  ActivityLap,
  PendingActivity,
  RecordedActivity,
  Waypoint,
} from '@/running/recording/model';
import type { SessionRecord } from '@/strength/session/openSession';

import type { SocialProvider } from '../authRef';
import type { EditDraft, NoteDraft } from '../drafts';
import type { Waiting } from '../outbox';

/** What each key of the device store holds. A key keeps one form for life: stored values outlive updates of the app. */
export interface TextForms {
  USER_ID: string;
  /** Long date text of the last time the app left the front. */
  APP_LAST_BACKGROUNDED: string;
  /** What of the server's answers outlives a restart. */
  API_CACHE: string;
  /** The steps and exercises of its workouts, which are large and seldom change. */
  API_CACHE_STEPS: string;
  USER_THEME_PREFERENCE: 'light' | 'dark' | 'system';
  CURRENT_APP_ICON_KEY: string;
  WHATS_NEW_KEY: string;
  SPECIAL_DAY: string;
  ONBOARDING_SIGN_UP_METHOD: 'email' | SocialProvider;
  /** The last account whose sign-up the advertising was told of. */
  SIGN_UP_REPORTED_USER_ID: string;
  ONELINK_PLAN_REFERRAL_CODE: string;
  AF_RACE_REFER_PLAN_ID: string;
  LAST_DATE_REVIEWED: string;
  GARMIN_AUTH_MIGRATION_LAST_SEEN: string;
  RECORD_FIRST_DATE: string;
  RECORD_ACTIVITY_STATUS: 'waiting' | 'countdown' | 'active' | 'paused' | 'finished' | 'inactive';
  RECORD_UNIT: UnitOfMeasurementV2;
  APPLE_HEALTH_ANCHOR: string;
  /** Id of the recorded run that was last written there. */
  APPLE_HEALTH_LAST_EXPORT: string;
  /** What this phone has last told the server. */
  TIME_ZONE_SENT: string;
}

export interface NumberForms {
  STRENGTH_ASKED_KEY: number;
  RECORD_PAUSE_START_TIME: number;
  RECORD_CURRENT_STEP_INDEX: number;
  /** When the runner was last sent to Android's battery settings. */
  BATTERY_SETTINGS_SHOWN_AT: number;
  FEEDBACK_LAP_SPLIT_COUNT: number;
  FEEDBACK_PREVIOUS_LAP_MOVING_TIME: number;
  AUDIO_FEEDBACK_DEVICE_VOLUME: number;
  /** When an authorisation of the Garmin connection began; gone once its return link has come. */
  GARMIN_AUTH_PENDING: number;
}

export interface BooleanForms {
  CACHE_PURGED_V3: boolean;
  HAS_SEEN_INTRO_WORKOUTS_SCREEN: boolean;
  /** The phone's owner has been asked for leave to notify. */
  PUSH_NOTIFICATION_ASKED_KEY: boolean;
  /** One letter more: the runner has answered the account page's card on reminders, or switched them on. */
  PUSH_NOTIFICATIONS_ASKED_KEY: boolean;
  CONNECTED_APPS_ASKED_KEY: boolean;
  WEEK_ONE_REVIEWED: boolean;
  WEEK_FIVE_REVIEWED: boolean;
  HAS_OPENED_TRAIN_WEEK_DETAIL: boolean;
  HAS_VIEWED_INSTANT_WORKOUTS_ONBOARDING: boolean;
  PERFORMANCE_TAB_SCROLL_SHOWN: boolean;
  RECORD_FIRST_HILL_WORKOUT: boolean;
  TREADMILL_DISCLAIMER_SHOWN: boolean;
  CONNECT_TREADMILL_DISCLAIMER_SHOWN: boolean;
  RECORD_SMART_TREADMILL_WORKOUT: boolean;
  FEEDBACK_GIVEN_WORKOUT_HALFWAY: boolean;
  FEEDBACK_GIVEN_HALFWAY: boolean;
  FEEDBACK_GIVEN_NEARLY_DONE: boolean;
  FB_WATCH_PURCHASE_KEY: boolean;
  AF_TRACK_CONNECT_WATCH: boolean;
  AF_TRACK_CALENDAR_ENABLED: boolean;
  AF_TRACK_D3_RETAINED: boolean;
  AF_TRACK_FIRST_RUN: boolean;
  AF_TRACK_REGISTERED_FOR_RACE: boolean;
  AF_TRACK_SIGN_UP_RUNNING_ABILITY: boolean;
  /** Set while a sign-out clears up; still there at the start when the app was closed meanwhile. */
  SIGN_OUT_PENDING: boolean;
  /** Set until the phone has given up the tokens by which the last runner was reached. */
  PUSH_TOKENS_LEFT: boolean;
}

export interface SharePlanDeepLinkParams {
  param: string;
  action: 'share' | 'refer';
}

export interface ActivitySyncPreference {
  strava: boolean;
  appleHealth: boolean;
}

/** By runner and activity type: where they last chose to send a saved activity too. */
export type ActivitySyncPreferences = Record<string, ActivitySyncPreference | null>;

export type StoredPhoneWorkout = RecordedActivity;

export interface StoredHealthWorkout {
  id: string;
  name?: string;
  recordType?: RecordType;
  startTimestamp: number | string;
}

/** A run in the health store that has yet to be read and sent. */
export interface FoundHealthRun {
  id: string;
  start: number;
  end: number;
  /** User id of the runner it was found for. */
  owner: string;
}

/** Whoever signed in first owns the phone. Of all others, the last one is remembered. Both by user id. */
export interface PhoneRunners {
  owner: string;
  guest?: { id: string; since: number };
}

/** Values stored as JSON text. */
export interface ObjectForms {
  PHONE_RUNNERS: PhoneRunners;
  NAVIGATION_STATE: InitialState;
  AF_SHARE_PLAN: SharePlanDeepLinkParams;
  /** Of a questionnaire that is open, by question. */
  OPEN_ANSWERS: { day: string; answers: [question: string, answer: Answer][] };
  ACTIVITY_SYNC_PREFERENCES: ActivitySyncPreferences;
  FEEDBACK_VOICE: { voiceId: string; voiceName: string };
  RECORD_ACTIVITY: StoredPhoneWorkout;
  RECORD_CHECKPOINT: Checkpoint;
  /** The first block of them; the recorder numbers the keys of the others. */
  RECORD_WAYPOINTS: { waypoints: Waypoint[] };
  RECORD_LAPS: { laps: ActivityLap[] };
  RECORD_ACTIVE_LAP_DETAILS: { activeLapDetails: ActiveLapDetails };
  RECORD_ROT_LIVE_LAP_DETAILS_ROT: { activeLapDetails: TreadmillLapDetails };
  RECORD_EVENTS: { events: ActivityEvent[] };
  RECORD_LOGS: { logs: string[] };
  RECORD_LAP_SPLIT_START_WAYPOINT: { lapSplitStartWaypoint: Waypoint };
  RECORD_WORKOUTS: StoredPhoneWorkout[];
  APPLE_HEALTH_WORKOUTS: StoredHealthWorkout[];
  APPLE_HEALTH_FOUND: FoundHealthRun[];
  /** The run saved last, until a list shows it. */
  PENDING_ACTIVITY: PendingActivity & { notedAt: number };
  /** User id by workout id, for the lists above. */
  BACKUP_OWNERS: Record<string, string>;
  /** Ids of those that the server has refused for their size. */
  TOO_LARGE_WORKOUTS: string[];
  /** What the server last answered to the Activities tab. */
  LAST_HISTORY: {
    performance: GetPerformanceSummariesQuery;
    workouts: GetWorkoutsSummariesQuery;
    list: GetAllActivitiesByDateQuery;
  };
  /** Ids of the records that stored routes refer to; each record has an entry of its own. */
  ROUTE_RECORD_IDS: string[];
  /** Of a strength session or a class in progress. */
  STRENGTH_SESSION_TIME: SessionRecord;
  /** What is half written, each under its writer's id and its place. */
  UNSENT_CONTENT: Record<string, StoredDraft | EditDraft | NoteDraft | undefined>;
  /** Each knows its owner, so a sign-out leaves them. */
  OUTBOX: Waiting[];
}

export type TextKey = keyof TextForms;
export type NumberKey = keyof NumberForms;
export type BooleanKey = keyof BooleanForms;
export type ObjectKey = keyof ObjectForms;
export type StoreKey = TextKey | NumberKey | BooleanKey | ObjectKey;
