import type { RecordingSettingsFragment, UpdateRecordSettingsInput } from '../../src/api/generated/types.ts';
import { type CalendarDay, daysBetween } from '../../src/services/calendarDay.ts';
import type { RunnerContext } from '../context.ts';
import { logins } from '../identity/logins.ts';
import { given } from '../input.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';

type RecordingSettings = {
  [Name in Exclude<keyof RecordingSettingsFragment, '__typename'>]: NonNullable<UpdateRecordSettingsInput[Name]>;
};

/** What a runner has told or set. Name, e-mail address and age of the account are those of the login. */
export interface Settings extends RecordingSettings {
  lastActive: number;
  timeZone: string;
  acceptedTerms: boolean;
  unitOfMeasurementV2: 'KILOMETERS' | 'MILES' | null;
  speedTarget: 'PACE' | 'RPE';
  picture: string | null;
  dateOfBirth: string | null;
  gender: string | null;
  isKelvoLabsUser: boolean;
  /** The support team hears no more from them. */
  blockedOnIntercom: boolean;
  partnerCodeRaceAttribution: string | null;
  limits: { workoutsCompleted: boolean; plansCreated: boolean };
  notificationSettings: Record<
    'support' | 'community' | 'workouts' | 'activities' | 'whatsNew' | 'emailMarketing',
    boolean
  >;
  devicePushTokens: { iosToken: string | null; androidToken: string | null };
  hideShareYourRun: boolean;
  workoutSettings: { openWarmup: boolean; trackIntervals: boolean; paceTargets: boolean; paceTargetsEasyRun: boolean };
}

export interface Profile extends Settings {
  id: string;
  email: string;
  name: string;
  createdOn: number;
  affiliateCode: string | null;
}

const DEFAULTS: Omit<Settings, 'lastActive'> = {
  timeZone: 'UTC',
  acceptedTerms: false,
  unitOfMeasurementV2: null,
  speedTarget: 'PACE',
  picture: null,
  dateOfBirth: null,
  gender: null,
  isKelvoLabsUser: false,
  blockedOnIntercom: false,
  partnerCodeRaceAttribution: null,
  limits: { workoutsCompleted: false, plansCreated: false },
  // The page that tells what they are for switches them on.
  notificationSettings: {
    support: false,
    community: false,
    workouts: false,
    activities: false,
    whatsNew: false,
    emailMarketing: false,
  },
  devicePushTokens: { iosToken: null, androidToken: null },
  hideShareYourRun: false,
  autoPause: false,
  startOnMotion: false,
  countdownTime: 5,
  freeRunAudioSplitDistance: 1,
  rodAudioStartStop: true,
  rodAudioSplits: true,
  rodAudioPace: true,
  workoutSettings: { openWarmup: false, trackIntervals: false, paceTargets: true, paceTargetsEasyRun: false },
};

const profiles = table<Row & Partial<Settings>>('account_profiles');

export function profileOf(context: RunnerContext, runner = context.runner): Profile {
  const login = logins(context).get(runner);
  if (!login) throw new Refusal(`No runner "${runner}"`);
  const { email, name, createdOn, affiliateCode } = login;
  return {
    ...DEFAULTS,
    lastActive: createdOn,
    ...profiles(context).get(runner),
    id: runner,
    email,
    name,
    createdOn,
    affiliateCode,
  };
}

export function changeProfile(context: RunnerContext, fields: { [Key in keyof Settings]?: Settings[Key] | null }) {
  setProfile(context, given(fields));
  return profileOf(context);
}

export function setProfile(context: RunnerContext, fields: Partial<Settings>) {
  const { runner } = context;
  profiles(context).put({ ...profiles(context).get(runner), ...fields, id: runner, runner });
}

/** So many days away, and the app asks how to go on. */
const LONG_BREAK_DAYS = 31;

export function noteActive(context: RunnerContext, time = context.now()) {
  if (profileOf(context).lastActive < time) setProfile(context, { lastActive: time });
}

/** An opened app asks for something. After a long break that alone answers nothing: the runner is asked how to go on. */
export function noteVisit(context: RunnerContext) {
  const { lastActive, timeZone } = profileOf(context);
  const daysAway = daysBetween(dayIn(timeZone, lastActive), todayOf(context));
  if (daysAway > 0 && daysAway < LONG_BREAK_DAYS) noteActive(context);
}

/** The calendar day that the runner's phone shows. */
export function todayOf(context: RunnerContext): CalendarDay {
  return dayIn(profileOf(context).timeZone, context.now());
}

const formats = new Map<string, Intl.DateTimeFormat>();

/** What a clock there shows, as "2026-03-01 09:30:00". Making a format takes far longer than using it. */
function localTime(timeZone: string, time: number): string {
  let format = formats.get(timeZone);
  if (!format) {
    format = new Intl.DateTimeFormat('sv-SE', { timeZone, dateStyle: 'short', timeStyle: 'medium' });
    formats.set(timeZone, format);
  }
  return format.format(time);
}

export const dayIn = (timeZone: string, time: number) => localTime(timeZone, time).slice(0, 10) as CalendarDay;

/** How far the clocks there are ahead of UTC at this moment, in milliseconds. */
export const zoneOffsetAt = (timeZone: string, time: number): number =>
  Date.parse(`${localTime(timeZone, time).replace(' ', 'T')}Z`) - Math.floor(time / 1000) * 1000;

export const pictureAddress = ({ address }: RunnerContext, picture: string | null) =>
  picture && `${address}/pictures/${picture}`;
