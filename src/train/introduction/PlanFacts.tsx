import { StyleSheet, View } from 'react-native';

import type { PlanOrder } from '@/running/plan/data/usePlan';
import { RaceInfoLabel } from '@/running/races/RaceInfoLabel';
import { RACE_TERRAIN_ICON_MAP } from '@/running/terrain/RACE_TERRAIN_ICON_MAP';
import { strings } from '@/text';
import { formatAppDateTimeStringUTC } from '@/text/dates';
import { Icon, type IconName } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

/** Distance, race day, length and ground, as far as they are known. */
export function PlanFacts({ order: { planV2, raceDate, terrain: orderTerrain, race } }: { order: PlanOrder }) {
  const { burntSienna } = useThemeColors();
  const icon = (name: IconName) => <Icon name={name} size={SPACING.s20} color={burntSienna} />;
  const terrain = orderTerrain ?? race?.elevationProfile;
  return (
    <View style={styles.facts}>
      <RaceInfoLabel icon={icon('distance')} text={planV2?.raceDistName} />
      <RaceInfoLabel icon={icon('race')} text={raceDate && formatAppDateTimeStringUTC(raceDate, 'FULL')} />
      <RaceInfoLabel
        icon={icon('calendar')}
        text={planV2?.planLength && `${planV2.planLength} ${strings.trainIntroCoachScreen.weeks}`}
      />
      <RaceInfoLabel icon={RACE_TERRAIN_ICON_MAP({ terrain, color: burntSienna })} text={terrain} />
    </View>
  );
}

const styles = StyleSheet.create({ facts: { gap: SPACING.s12 } });
