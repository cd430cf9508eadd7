import { StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING } from '@/ui/theme';

const { primary, secondary } = COLORS_V2;

export const CALENDAR_COLORS = {
  GoogleCalendar: secondary.googleBlue,
  OutlookCalendar: secondary.outlookBlue,
} as const;

interface CalendarIconProps {
  calendar: keyof typeof CALENDAR_COLORS;
  size?: number;
}

/** Each calendar is known by its colour. */
export const CalendarIcon = ({ calendar, size = SPACING.s24 }: CalendarIconProps) => (
  <View
    style={[
      styles.tile,
      { width: size, height: size, borderRadius: size / 4, backgroundColor: CALENDAR_COLORS[calendar] },
    ]}
  >
    <Icon name="calendar" size={size * 0.7} color={primary.white} />
  </View>
);

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } });
