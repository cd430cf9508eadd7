import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import * as route from '@/services/routes';
import { recordActivitySettings as texts } from '@/text/table/recordActivitySettings';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppHeader } from '@/ui/AppHeader';

import { lazyScreen } from '../lazyScreen';

const titled =
  (title: string, options?: NativeStackNavigationOptions) =>
  ({ navigation }: { navigation: ScreenNavigation }): NativeStackNavigationOptions => ({
    ...options,
    header: () => <AppHeader navigation={navigation} headerLeft="back" headerTitle={title} headerShadow />,
  });

/** In the record stack and in the account's. */
export const recordSettings = {
  [route.ROUTE_RECORD_SETTINGS]: {
    screen: lazyScreen(() => import('@/record/settings/RecordActivitySettingsScreen'), 'RecordActivitySettingsScreen'),
    options: titled(texts.title, { animation: 'slide_from_right' }),
  },
  [route.ROUTE_RECORD_VOICE_SETTINGS]: {
    screen: lazyScreen(
      () => import('@/record/settings/RecordActivityVoiceSettingsScreen'),
      'RecordActivityVoiceSettingsScreen',
    ),
    options: titled(texts.voice.screenTitle),
  },
  [route.ROUTE_RECORD_VOLUME_SETTINGS]: {
    screen: lazyScreen(
      () => import('@/record/settings/RecordActivityVolumeSettingsScreen'),
      'RecordActivityVolumeSettingsScreen',
    ),
    options: titled(texts.audioVolume.screenTitle),
  },
  [route.ROUTE_COUNTDOWN_SETTINGS]: {
    screen: lazyScreen(() => import('@/record/settings/CountdownSettingsScreen'), 'CountdownSettingsScreen'),
    options: titled(texts.countdownTimeTitle),
  },
};
