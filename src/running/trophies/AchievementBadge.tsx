import { cloneElement, type ReactElement } from 'react';
import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { COLORS_V2, makeStyles, SPACING } from '@/ui/theme';

interface AchievementBadgeProps {
  text: string;
  iconLeft?: ReactElement<{ size?: number; color?: string }>;
  /** A personal best that still stands. */
  isActivePB?: boolean;
}

const { primary } = COLORS_V2;

/** A small pill that marks a new trophy or a personal best. */
export function AchievementBadge({ text, iconLeft, isActivePB }: AchievementBadgeProps) {
  const styles = useStyles();
  return (
    <View style={[styles.pill, isActivePB && styles.active]}>
      {iconLeft && cloneElement(iconLeft, { size: SPACING.s16, color: iconLeft.props.color ?? primary.codBlack })}
      <AppText
        type="bodyXs"
        textAlign="center"
        allowFontScaling={false}
        // The dark theme's light text couldn't be read on the accent.
        color={isActivePB ? primary.codBlack : undefined}
      >
        {text}
      </AppText>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s4,
    padding: SPACING.s4,
    borderRadius: SPACING.s20,
    borderWidth: 1,
    borderColor: primary.shuttleGrey,
    backgroundColor: colors.white,
  },
  active: { backgroundColor: primary.neptune },
}));
