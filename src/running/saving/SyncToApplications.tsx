import { StyleSheet, View } from 'react-native';

import { isIOS } from '@/platform/device';
import { strings } from '@/text';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING } from '@/ui/theme';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { syncToApplicationsTestIDs } from './testIDs';

export interface SyncSwitches {
  hasStravaToken: boolean;
  syncStrava: boolean;
  setSyncStrava(isOn: boolean): void;
  appleHealthEnabled: boolean;
  syncToAppleHealth: boolean;
  toggleSyncAppleHealth(isOn: boolean): void;
}

interface SyncToApplicationsProps extends SyncSwitches {
  iconSize: number;
  hideAppleHealth?: boolean;
}

/** The switches of every save screen; `useSyncChoices` holds their state. */
export function SyncToApplications({
  iconSize,
  hideAppleHealth,
  hasStravaToken,
  syncStrava,
  setSyncStrava,
  appleHealthEnabled,
  syncToAppleHealth,
  toggleSyncAppleHealth,
}: SyncToApplicationsProps) {
  const { title, strava, appleHealth } = strings.recordActivity.save.syncToApps;
  const showsAppleHealth = isIOS() && !hideAppleHealth;
  return (
    <View style={styles.block}>
      <Cell labelTop={title} position={showsAppleHealth ? 'top' : 'individual'}>
        <ToggleSwitchCard
          title={strava}
          icon={<Icon name="activity" size={iconSize} color={COLORS_V2.secondary.stravaOrange} />}
          isChecked={syncStrava}
          isDisabled={!hasStravaToken}
          onToggle={setSyncStrava}
          testID={syncToApplicationsTestIDs.strava}
        />
      </Cell>
      {showsAppleHealth && (
        <Cell position="bottom">
          <ToggleSwitchCard
            title={appleHealth}
            icon={<Icon name="heartFilled" size={iconSize} color={COLORS_V2.secondary.red} />}
            isChecked={appleHealthEnabled && syncToAppleHealth}
            onToggle={toggleSyncAppleHealth}
            testID={syncToApplicationsTestIDs.appleHealth}
          />
        </Cell>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ block: { marginBottom: SPACING.s20 } });
