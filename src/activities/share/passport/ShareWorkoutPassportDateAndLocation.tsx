import { StyleSheet, View } from 'react-native';

import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { SPACING, type Themes, useThemeColors } from '@/ui/theme';

import type { ShareCardData } from '../vocabulary';

interface ShareWorkoutPassportDateAndLocationProps extends Pick<
  ShareCardData,
  'startTimestamp' | 'tzOffset' | 'address'
> {
  themeOverride: Themes;
}

/** When, by the clock of the place, and where. */
export function ShareWorkoutPassportDateAndLocation({
  startTimestamp,
  tzOffset,
  address,
  themeOverride,
}: ShareWorkoutPassportDateAndLocationProps) {
  const { codBlack, burntSienna } = useThemeColors(themeOverride);
  const row = (icon: IconName, text: string) => (
    <View style={styles.row}>
      <Icon name={icon} size={14} color={burntSienna} />
      <AppText type="labelSm" color={codBlack} allowFontScaling={false} numberOfLines={1} style={styles.text}>
        {text}
      </AppText>
    </View>
  );
  return (
    <>
      {!!startTimestamp &&
        tzOffset !== undefined &&
        row('calendar', formatAppDateTimeStringUTC(startTimestamp + tzOffset, LocalisedDateStyle.FULL, true))}
      {!!address && row('pin', address)}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
  text: { flexShrink: 1 },
});
