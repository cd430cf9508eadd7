/*
 * Shows what is known of a race in four labelled rows, taking the date, the place and the terrain
 * icon from shared helpers. Callers can replace the distance and the date with texts of their own.
 */
import { View } from 'react-native';

import { RaceInfoLabel } from '@/running/races/RaceInfoLabel';
import { Icon, type IconName } from '@/ui/Icon';
import { SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { getRaceDateLabel, getRaceElevationIcon, getRaceLocationLabel, type RaceFacts } from './labels';

interface RaceOverviewListProps {
  /**
   * May be missing: the four rows are rendered all the same, and the overrides still apply.
   */
  race?: RaceFacts | null;
  /**
   * Wins over the race's own distance even as an empty string, since `??` passes over null and
   * undefined only. The same goes for the date.
   */
  distanceOverride?: string;
  dateOverride?: string;
  onPressTerrainInfo?: () => void;
}

/** Distance, date, place and terrain, as far as they are known. */
export function RaceOverviewList({ race, distanceOverride, dateOverride, onPressTerrainInfo }: RaceOverviewListProps) {
  const theme = useTheme();
  const { burntSienna } = useThemeColors();
  const icon = (name: IconName) => <Icon name={name} size={SPACING.s20} color={burntSienna} />;
  // Kept in a variable because the row needs two parts of it: the text, and whether there is a
  // flag, which moves the text down by `s2`.
  const place = getRaceLocationLabel(race);
  return (
    <View style={{ gap: SPACING.s12 }}>
      <RaceInfoLabel icon={icon('distance')} text={distanceOverride ?? race?.distance} />
      <RaceInfoLabel icon={icon('calendar')} text={dateOverride ?? getRaceDateLabel(race)} />
      <RaceInfoLabel icon={icon('pin')} text={place.text} textMarginTop={place.flag ? SPACING.s2 : undefined} />
      <RaceInfoLabel
        icon={getRaceElevationIcon(race, theme)}
        text={race?.elevationProfile}
        onPressInfo={onPressTerrainInfo}
      />
    </View>
  );
}
