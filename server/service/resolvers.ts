import type { CompletedActivityCalendarSyncMode, GarminPermissions, SpeedUomV2, Watch } from '../../src/api/enums.ts';
import type { ToggleWatchInput } from '../../src/api/generated/types.ts';
import { profileOf } from '../account/profiles.ts';
import { activitiesOf, isRun } from '../activity/activities.ts';
import type { RunnerContext } from '../context.ts';
import { given } from '../input.ts';
import type { Resolvers } from '../schema.ts';
import { type Row, table } from '../store.ts';
import { connect, connectionOf, disconnect, type Service } from './connections.ts';
import { redeemCode, redeemGarmin, redeemToken } from './consent.ts';

interface Choices extends Row {
  runner: string;
  watchesSpeedUom?: Partial<Record<'garmin' | 'coros' | 'suunto', SpeedUomV2>>;
  syncMode?: CompletedActivityCalendarSyncMode;
  appleHealthResync?: boolean;
}

const choices = table<Choices>('service_choices');

const SERVICES: Record<Watch, Service> = {
  Apple: 'appleWatch',
  AppleWorkoutsApp: 'appleWatch',
  AppleFitness: 'appleFitness',
  Calendar: 'calendar',
  Coros: 'coros',
  Fitbit: 'fitbit',
  Garmin: 'garmin',
  GoogleCalendar: 'googleCalendar',
  HealthConnect: 'healthConnect',
  OutlookCalendar: 'outlookCalendar',
  Strava: 'strava',
  Suunto: 'suunto',
};

/** What the runner has allowed at the other service. Those without a page of their own need nothing. */
function allowedBy(context: RunnerContext, input: ToggleWatchInput): string[] | undefined {
  const { authorizationCode: code, codeVerifier: verifier, accessToken } = input;
  switch (input.watch) {
    case 'Coros':
      return redeemCode(context, 'coros', { code, verifier });
    case 'Fitbit':
      return redeemCode(context, 'fitbit', { code, verifier });
    case 'Strava':
      return redeemCode(context, 'strava', { code });
    case 'Suunto':
      return redeemCode(context, 'suunto', { code });
    case 'GoogleCalendar':
      return redeemToken(context, 'google', accessToken);
    case 'OutlookCalendar':
      return redeemToken(context, 'microsoft', accessToken);
    case 'Garmin':
      return redeemGarmin(context, input.garminAccessToken, input.garminAccessSecret);
    default:
      return undefined;
  }
}

/** Preparing the calendar takes a moment after it has been switched on. */
const CALENDAR_DELAY = 4000;

const choicesOf = (context: RunnerContext): Choices =>
  choices(context).get(context.runner) ?? { id: context.runner, runner: context.runner };

const choose = (context: RunnerContext, fields: Partial<Choices>) =>
  choices(context).put({ ...choicesOf(context), ...fields });

/** The app reads no token, only that there is one. */
const token = (service: Service) => (_: unknown, _args: object, context: RunnerContext) =>
  connectionOf(context, service) ? { accessToken: 'connected' } : null;
const toggle = (service: Service) => (_: unknown, _args: object, context: RunnerContext) => ({
  enabled: connectionOf(context, service) !== undefined,
});

function calendarAddress(context: RunnerContext): string | null {
  const secret = connectionOf(context, 'calendar')?.secret;
  return secret ? `${context.address}/calendar/${secret}.ics` : null;
}

function calendarSyncing(context: RunnerContext) {
  const connection = connectionOf(context, 'calendar');
  if (!connection || context.now() < connection.connectedOn + CALENDAR_DELAY) return null;
  return {
    iCalendarUrl: calendarAddress(context),
    completedActivitySyncMode: syncModeOf(context),
  };
}

export const syncModeOf = (context: RunnerContext) => choicesOf(context).syncMode ?? 'ALL';

export const resolvers: Resolvers = {
  Mutation: {
    toggleWatch: (_, { input }, context) => {
      const service = SERVICES[input.watch];
      if (input.enable) connect(context, service, allowedBy(context, input));
      else disconnect(context, service);
      return profileOf(context);
    },
    updateWatchesSpeedUom: (_, { input }, context) => {
      choose(context, { watchesSpeedUom: { ...choicesOf(context).watchesSpeedUom, ...given(input) } });
      return profileOf(context);
    },
    updateCalendarSyncingSettings: (_, { input }, context) => {
      choose(context, { syncMode: input.completedActivitySyncMode });
      return profileOf(context);
    },
    updateAppleHealthResyncStatus: (_, { input }, context) => {
      choose(context, { appleHealthResync: input.appleHealthResync });
      return profileOf(context);
    },
  },

  User: {
    appleWatch: (_, _args, context) => connectionOf(context, 'appleWatch') !== undefined,
    appleHealthResync: (_, _args, context) => choicesOf(context).appleHealthResync ?? false,
    appleFitness: toggle('appleFitness'),
    healthConnect: toggle('healthConnect'),
    garminToken: token('garmin'),
    garminPermissions: (_, _args, context) =>
      (connectionOf(context, 'garmin')?.scopes as GarminPermissions[] | undefined) ?? null,
    stravaToken: token('strava'),
    corosToken: token('coros'),
    suuntoToken: token('suunto'),
    fitbitToken: token('fitbit'),
    googleCalendarToken: token('googleCalendar'),
    outlookCalendarToken: token('outlookCalendar'),
    // Empty until the runner has chosen for one of them.
    watchesSpeedUom: (_, _args, context) => choicesOf(context).watchesSpeedUom ?? null,
    iCalendarUrl: (_, _args, context) => calendarAddress(context),
    calendarSyncing: (_, _args, context) => calendarSyncing(context),
    stravaAccountData: ({ id, name, createdOn }, _args, context) =>
      connectionOf(context, 'strava')
        ? {
            id: `strava-${id}`,
            username: name.toLowerCase(),
            firstname: name,
            lastname: '',
            createdAt: new Date(createdOn).toISOString(),
            profileUrl: null,
            friendCount: 0,
            followerCount: 0,
            totalRuns: activitiesOf(context).filter(isRun).length,
          }
        : null,
  },
};
