import { createHmac } from 'node:crypto';

import type { Context } from '../context.ts';
import { savePicture } from '../http/pictures.ts';
import { changeLogin, isEmailAddress, loginOf, logins, removeLogin } from '../identity/logins.ts';
import { given } from '../input.ts';
import { rebuildActiveOrder } from '../order/changes.ts';
import { NEWEST_ENGINE } from '../order/orders.ts';
import { Refusal } from '../refusal.ts';
import { artworkKey } from '../sample/pictures.ts';
import type { Resolvers } from '../schema.ts';
import { type Row, table } from '../store.ts';
import { changeProfile, pictureAddress, profileOf, setProfile } from './profiles.ts';
import { tipsOfToday } from './tips.ts';
import { weatherAt } from './weather.ts';

const mailingList = table<Row>('account_mailing_list');

const appConfig = ({ settings }: Context) => ({
  platform: 'app',
  minimumAppVersion: settings.minimumAppVersion,
  recommendedAppVersion: settings.recommendedAppVersion,
  latestEngineVersion: NEWEST_ENGINE,
  migrationEnabled: settings.migrationEnabled,
  communityV2Enabled: true,
  communityFeatureTourCutOffDate: '2026-01-01',
});

export const resolvers: Resolvers = {
  Query: {
    userProfile: (_, _args, context) => profileOf(context),
    getAppConfig: (_, _args, context) => appConfig(context),
    checkEmailAddress: (_, { email }, context) => {
      const login = loginOf(context, email);
      return login ? [login.method] : [];
    },
    getMailingListStatus: (_, { email }, context) =>
      mailingList(context).get(email.trim().toLowerCase()) ? 'REGISTERED' : 'NOT_REGISTERED',
    getIntercomHash: (_, { platform }, { runner }) =>
      createHmac('sha256', `local ${platform}`).update(runner).digest('hex'),
    getTodayTips: (_, _args, context) =>
      tipsOfToday(context).map(({ picture, ...tip }) => ({
        ...tip,
        imageUrl: pictureAddress(context, artworkKey(picture)),
      })),
    getUserWeather: (_, { input }, context) => weatherAt(input, context.now(), context.settings.weather),
  },

  Mutation: {
    updateName: (_, { input }, context) => {
      changeLogin(context, context.runner, { name: input.name.trim() });
      // The plan's texts call the runner by name.
      rebuildActiveOrder(context);
      return profileOf(context);
    },
    updateEmail: (_, { input }, context) => {
      const email = input.email.trim().toLowerCase();
      const refuse = (code: 'INVALID_EMAIL' | 'USED_SOCIAL_LOGIN' | 'EMAIL_ALREADY_EXISTS') =>
        ({ __typename: 'UpdateEmailError', code }) as const;
      if (logins(context).get(context.runner)?.method !== 'EMAIL') return refuse('USED_SOCIAL_LOGIN');
      if (!isEmailAddress(email)) return refuse('INVALID_EMAIL');
      if ((loginOf(context, email)?.id ?? context.runner) !== context.runner) return refuse('EMAIL_ALREADY_EXISTS');
      changeLogin(context, context.runner, { email });
      return { __typename: 'User', ...profileOf(context) };
    },
    updateProfilePicture: (_, { input }, context) =>
      changeProfile(context, { picture: savePicture(context, input.mime, Buffer.from(input.image, 'base64')) }),
    updateTimeZone: (_, { input }, context) => changeProfile(context, input),
    updateUomSpeedTarget: (_, { input }, context) =>
      changeProfile(context, { unitOfMeasurementV2: input.uom, speedTarget: input.speedTarget }),
    updateNotificationSettings: (_, { input: { source: _source, ...settings } }, context) => {
      const { notificationSettings } = profileOf(context);
      return changeProfile(context, { notificationSettings: { ...notificationSettings, ...given(settings) } });
    },
    updateRecordSettings: (_, { input }, context) => {
      const { openWarmup, trackIntervals, paceTargets, paceTargetsEasyRun, ...recording } = input;
      const workout = { openWarmup, trackIntervals, paceTargets, paceTargetsEasyRun };
      const { workoutSettings } = profileOf(context);
      return changeProfile(context, { ...recording, workoutSettings: { ...workoutSettings, ...given(workout) } });
    },
    updateCommunitySettings: (_, { input }, context) => changeProfile(context, input),
    updateActiveBetaFeatures: (_, { input }, context) => changeProfile(context, { isKelvoLabsUser: input.enabled }),
    updateAcceptedTerms: (_, _args, context) => changeProfile(context, { acceptedTerms: true }),
    updateLastActiveV2: (_, _args, context) => changeProfile(context, { lastActive: context.now() }),
    addUserToMailingList: (_, { input }, context) => {
      const email = input?.email.trim().toLowerCase() || profileOf(context).email;
      if (!isEmailAddress(email)) throw new Refusal('That is no e-mail address');
      mailingList(context).put({ id: email, runner: context.runner });
      const { notificationSettings } = profileOf(context);
      return changeProfile(context, { notificationSettings: { ...notificationSettings, emailMarketing: true } });
    },
    addDateOfBirthToUser: (_, { input }, context) => {
      setProfile(context, { dateOfBirth: input.dateOfBirth });
      return true;
    },
    addGenderToUser: (_, { input }, context) => {
      setProfile(context, { gender: input.gender });
      return true;
    },
    saveDevicePushToken: (_, { input }, context) => {
      const { devicePushTokens } = profileOf(context);
      const { iosToken, androidToken } = input;
      return changeProfile(context, {
        devicePushTokens: { ...devicePushTokens, ...given({ iosToken, androidToken }) },
      });
    },
    deleteUser: (_, _args, context) => {
      removeLogin(context, context.runner);
      context.store.removeRunner(context.runner);
      return true;
    },
  },

  User: {
    community: ({ hideShareYourRun }) => ({ settings: { hideShareYourRun } }),
    picture: ({ picture }, _args, context) => pictureAddress(context, picture),
  },
};
