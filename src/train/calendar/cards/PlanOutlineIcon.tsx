import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { BADGE_PATH, BADGE_SIDE } from '@/running/plan/look/PlanIcon/badge';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

interface PlanOutlineIconProps {
  /** The plan's short name, such as "10K". */
  iconText?: string | null;
  instant?: boolean | null;
  size?: number;
  color?: string;
}

/** Tells a workout of a plan from a one-off workout. */
export function PlanOutlineIcon({ iconText, instant, size = SPACING.s16, color: given }: PlanOutlineIconProps) {
  const { darkGrey } = useThemeColors();
  const color = given ?? darkGrey;
  if (instant) return <Icon name="bolt" size={size} color={color} />;
  return (
    <View aria-hidden style={[styles.centre, { width: size, height: size }]}>
      <Svg width={size} height={size} viewBox={`0 0 ${BADGE_SIDE} ${BADGE_SIDE}`} style={StyleSheet.absoluteFill}>
        <Path d={BADGE_PATH} fill="none" stroke={color} strokeWidth={6} />
      </Svg>
      <AppText type="labelXxxsXBold" color={color} numberOfLines={1} adjustsFontSizeToFit allowFontScaling={false}>
        {iconText}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({ centre: { alignItems: 'center', justifyContent: 'center' } });
