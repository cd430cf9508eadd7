import { StyleSheet, View } from 'react-native';

import type { UpdateToggleWatchMutation } from '@/api';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

export type StravaAccountData = NonNullable<NonNullable<UpdateToggleWatchMutation['toggleWatch']>['stravaAccountData']>;

interface StravaAccountProps {
  stravaAccountData: StravaAccountData;
}

/** Whose account was linked: people often have an old one that they have forgotten. */
export function StravaAccountOverview({ stravaAccountData }: StravaAccountProps) {
  const { shuttleGrey } = useThemeColors();
  const { firstname, lastname, createdAt } = stravaAccountData;
  return (
    <View style={styles.column}>
      {!!firstname && <AppText type="titleMd">{`${firstname} ${lastname ?? ''}`}</AppText>}
      {!!createdAt && (
        <AppText type="labelSemiBoldSm" color={shuttleGrey.text}>
          {strings.connectedAppsSetup.strava.connectedOn(createdAt)}
        </AppText>
      )}
      <StravaAccountMetrics stravaAccountData={stravaAccountData} />
    </View>
  );
}

function StravaAccountMetrics({ stravaAccountData: { followerCount, friendCount, totalRuns } }: StravaAccountProps) {
  if (!followerCount && !friendCount && !totalRuns) return null;
  const { followers, friends, runs } = strings.connectedAppsSetup.strava.metrics;
  return (
    <View style={styles.metrics}>
      {!!followerCount && <StravaAccountMetric title={followers} value={followerCount} />}
      {!!friendCount && <StravaAccountMetric title={friends} value={friendCount} />}
      {!!totalRuns && <StravaAccountMetric title={runs} value={totalRuns} />}
    </View>
  );
}

const StravaAccountMetric = ({ title, value }: { title: string; value: number }) => (
  <View style={styles.metric}>
    <AppText type="labelXs" color={COLORS_V2.secondary.stravaOrange}>
      {title}
    </AppText>
    <AppText type="bodySm" markdown>{`**${value}**`}</AppText>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: SPACING.s8 },
  metrics: { flexDirection: 'row', gap: SPACING.s24, marginTop: SPACING.s8 },
  metric: { alignItems: 'center', gap: SPACING.s4 },
});
