import type { ReactNode } from 'react';
import { View } from 'react-native';

import { strings } from '@/text';
import { AppSwitch } from '@/ui/AppSwitch';
import { AppText } from '@/ui/AppText';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

interface ToggleCardProps {
  title: string;
  subtitle?: string;
  isChecked: boolean;
  isDisabled?: boolean;
  loading?: boolean;
  isOptional?: boolean;
  isRecommended?: boolean;
  icon?: ReactNode;
  onToggleSwitch: () => void;
  /** Of the switch. */
  testID?: string;
}

/** One permission or service in a checklist. */
export function ToggleCard({
  title,
  subtitle,
  isOptional,
  isRecommended,
  icon,
  onToggleSwitch,
  ...switchProps
}: ToggleCardProps) {
  const grey = useThemeColors().shuttleGrey.text;
  const styles = useStyles();
  const tag = isOptional ? strings.toggleCard.optional : isRecommended && strings.toggleCard.recommended;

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
          {subtitle ?? ''}
        </AppText>
      </View>
      <AppSwitch {...switchProps} aria-label={title} onToggle={() => onToggleSwitch()} />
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
