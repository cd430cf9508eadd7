import { StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/Icon';
import { LogoTile } from '@/ui/Logo';
import { SPACING, useThemeColors } from '@/ui/theme';

const SIZE = 104;

/** The app and a calendar, side by side. */
export function CalendarLinkGraphic() {
  const { burntSienna, codBlack, white, porcelain } = useThemeColors();
  return (
    <View style={styles.row}>
      <View style={styles.tile}>
        <LogoTile size={SIZE} />
      </View>
      <Icon name="link" size={SPACING.s48} color={burntSienna} />
      <View style={[styles.tile, styles.calendar, { backgroundColor: white, borderColor: porcelain.border }]}>
        <Icon name="calendarCheck" size={SPACING.s64} color={codBlack} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: SPACING.s24 },
  tile: { width: SIZE, height: SIZE, borderRadius: SIZE / 4, overflow: 'hidden' },
  calendar: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
});
