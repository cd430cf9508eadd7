import type { ReactNode } from 'react';
import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { IconWithCircularBackground } from '../setup/IconWithCircularBackground';

interface AppleWatchConnectionStatusItemProps {
  status: boolean;
  title: string;
  enabledSubtitle: string;
  disabledSubtitle: string;
  trailing?: ReactNode;
}

/** One thing that the connection with the watch needs, and whether it is there. */
export function AppleWatchConnectionStatusItem({
  status,
  title,
  enabledSubtitle,
  disabledSubtitle,
  trailing,
}: AppleWatchConnectionStatusItemProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <IconWithCircularBackground backgroundColor={status ? colors.green : colors.red}>
        <Icon name={status ? 'check' : 'close'} size={SPACING.s16} color={COLORS_V2.primary.white} />
      </IconWithCircularBackground>
      <View style={styles.texts}>
        <AppText type="titleSm">{title}</AppText>
        <AppText type="bodyXs" color={colors.shuttleGrey.text}>
          {status ? enabledSubtitle : disabledSubtitle}
        </AppText>
      </View>
      {trailing}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s12,
    padding: SPACING.s16,
    borderRadius: SPACING.s12,
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: SPACING.s4 },
}));
