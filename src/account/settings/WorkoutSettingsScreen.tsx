import { type ReactNode } from 'react';
import { View } from 'react-native';

import { useAppClient, useGetWorkoutSettingsQuery } from '@/api';
import { saveWorkoutSettings } from '@/running/questions/saveSettings';
import { strings } from '@/text';
import { Cell } from '@/ui/Cell';
import { SettingsPage } from '@/ui/SettingsPage';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { saveSetting } from './saveSetting';

const workoutSettingsTestIDs = {
  paceTargetsToggle: 'pace-targets-toggle',
  paceTargetsEasyRunToggle: 'pace-targets-easy-run-toggle',
  openWarmupToggle: 'open-warmup-toggle',
  intervalsTempoOnTrackToggle: 'intervals-tempo-on-track-toggle',
};

const DEFAULTS = { paceTargets: true, paceTargetsEasyRun: false, openWarmup: false, trackIntervals: false };

type Settings = typeof DEFAULTS;

/** From this version on, plans can give easy runs a pace. */
const EASY_PACES_SINCE = 11;

/** How the plan's workouts are to be followed. The server applies it, so the plan is loaded anew after a change. */
export function WorkoutSettingsScreen() {
  const { data } = useGetWorkoutSettingsQuery({ fetchPolicy: 'cache-and-network' });
  const client = useAppClient();
  const texts = strings.workoutSettings;
  const profile = data?.userProfile;
  const stored = profile?.workoutSettings;
  const settings: Settings = {
    paceTargets: stored?.paceTargets ?? DEFAULTS.paceTargets,
    paceTargetsEasyRun: stored?.paceTargetsEasyRun ?? DEFAULTS.paceTargetsEasyRun,
    openWarmup: stored?.openWarmup ?? DEFAULTS.openWarmup,
    trackIntervals: stored?.trackIntervals ?? DEFAULTS.trackIntervals,
  };
  const hasEasyPaces = (data?.getActiveOrderV2?.planVersion ?? 0) >= EASY_PACES_SINCE;

  const change = (input: Partial<Settings>) =>
    void saveSetting('A workout setting', saveWorkoutSettings(client, input));

  const toggle = (name: keyof Settings, title: string, testID: string, isDisabled = false): ReactNode => (
    <ToggleSwitchCard
      title={title}
      testID={testID}
      isChecked={settings[name]}
      isDisabled={!profile || isDisabled}
      onToggle={(isOn) => change({ [name]: isOn })}
    />
  );

  return (
    <SettingsPage>
      <View>
        <Cell
          position={hasEasyPaces ? 'top' : 'individual'}
          labelBottom={hasEasyPaces ? undefined : texts.paceTargetsDescription}
        >
          {toggle('paceTargets', texts.paceTargetsTitle, workoutSettingsTestIDs.paceTargetsToggle)}
        </Cell>
        {hasEasyPaces && (
          <Cell position="bottom" labelBottom={texts.paceTargetsDescription}>
            {toggle(
              'paceTargetsEasyRun',
              texts.paceTargetsEasyRunTitle,
              workoutSettingsTestIDs.paceTargetsEasyRunToggle,
              !settings.paceTargets,
            )}
          </Cell>
        )}
      </View>
      <Cell labelBottom={texts.openWarmupDescription}>
        {toggle('openWarmup', texts.openWarmupTitle, workoutSettingsTestIDs.openWarmupToggle)}
      </Cell>
      <Cell labelBottom={texts.trackIntervalsDescription}>
        {toggle('trackIntervals', texts.trackIntervalsTitle, workoutSettingsTestIDs.intervalsTempoOnTrackToggle)}
      </Cell>
    </SettingsPage>
  );
}
