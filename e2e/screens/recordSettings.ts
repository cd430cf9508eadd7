import * as route from '../../src/services/routes/names.ts';
import { screen, type ScreenEntry } from './entry.ts';

type Place = Pick<ScreenEntry, 'as' | 'stacks'>;

const inRecordStack: Place = { as: 'ana', stacks: [route.ROUTE_RECORD_STACK] };
const inAccount: Place = { as: 'ana', stacks: [route.ROUTE_ACCOUNT_STACK] };

export const recordSettings = {
  permissions: screen(route.ROUTE_RECORD_PERMISSIONS, {
    ...inRecordStack,
    shows: { testID: 'location-toggle-checked' },
  }),
  treadmillPermissions: screen(route.ROUTE_RECORD_PERMISSIONS, {
    ...inRecordStack,
    params: { treadmill: true },
    shows: { text: '(recommended)' },
  }),
  freeRun: screen(route.ROUTE_RECORD_SETTINGS, {
    ...inRecordStack,
    params: { runType: 'FREE_RUN' },
    shows: { text: 'Half Kilometer' },
  }),
  treadmill: screen(route.ROUTE_RECORD_SETTINGS, {
    ...inRecordStack,
    params: { runType: 'FREE_RUN', activityType: 'INDOOR_RUN' },
    shows: { text: 'Run Splits' },
  }),
  inAccount: screen(route.ROUTE_RECORD_SETTINGS, { ...inAccount, shows: { text: 'Auto Pause' } }),
  countdown: screen(route.ROUTE_COUNTDOWN_SETTINGS, { ...inAccount, shows: { text: '10 seconds' } }),
  volume: screen(route.ROUTE_RECORD_VOLUME_SETTINGS, { ...inRecordStack, shows: { text: 'Quiet' } }),
  voice: screen(route.ROUTE_RECORD_VOICE_SETTINGS, {
    ...inRecordStack,
    platform: 'ios',
    shows: { text: 'System Default' },
  }),
  voiceRestart: screen(route.ROUTE_RECORD_VOICE_SETTINGS, {
    ...inAccount,
    platform: 'ios',
    steps: [{ press: { text: 'System Default' } }],
    shows: { text: 'Setting Default Voice' },
  }),
};
