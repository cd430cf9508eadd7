import { View } from 'react-native';

import type { TrackingEvent } from '@/services/analytics';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

interface AccountActionItemCardProps {
  title: string;
  subtitle?: string;
  onPress: () => void;
  trackingEvent?: TrackingEvent;
}

/** One thing to open, on a card of its own. */
export function AccountActionItemCard({ title, subtitle, onPress, trackingEvent }: AccountActionItemCardProps) {
  const styles = useStyles();
  const { codBlack, newGrey } = useThemeColors();
  return (
    <View style={styles.container}>
      <AppTouchable onPress={onPress} trackingEvent={trackingEvent} style={styles.card}>
        <View style={styles.texts}>
          <AppText type="titleSm" color={codBlack}>
            {title}
          </AppText>
          {!!subtitle && (
            <AppText type="bodyXs" color={codBlack} style={styles.subtitle}>
              {subtitle}
            </AppText>
          )}
        </View>
        <Icon name="chevronRight" size={SPACING.s16} color={newGrey} />
      </AppTouchable>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  container: { minHeight: SPACING.s56, marginBottom: SPACING.s20, borderRadius: SPACING.s12, overflow: 'hidden' },
  card: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: SPACING.s16,
    paddingVertical: SPACING.s12,
    borderWidth: 1,
    borderRadius: SPACING.s12,
    borderColor: colors.darkGrey,
    backgroundColor: colors.white,
  },
  texts: { flex: 1 },
  subtitle: { marginTop: SPACING.s2, marginBottom: SPACING.s4 },
}));
