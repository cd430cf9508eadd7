import type { ReactNode } from 'react';
import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

interface ChecklistCardProps {
  icon?: ReactNode;
  title: string;
  /** In grey behind the title. */
  tag?: string;
  subtitle?: string;
  /** At the end: how it stands, or what to do about it. */
  children?: ReactNode;
}

/** One thing that the runner needs or may add. */
export function ChecklistCard({ icon, title, tag, subtitle = '', children }: ChecklistCardProps) {
  const grey = useThemeColors().shuttleGrey.text;
  const styles = useStyles();
  return (
    <View style={styles.card}>
      {icon}
      <View style={styles.texts}>
        <View style={styles.title}>
          <AppText type="titleSm">{title}</AppText>
          {tag && (
            <AppText type="bodyMd" color={grey}>
              {tag}
            </AppText>
          )}
        </View>
        <AppText type="bodyXs" color={grey}>
          {subtitle}
        </AppText>
      </View>
      {children}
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
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: SPACING.s4 },
}));
