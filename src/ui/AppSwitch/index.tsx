import Animated from 'react-native-reanimated';

import { AppTouchable } from '@/ui/AppTouchable';
import { Icon, type IconName } from '@/ui/Icon';
import { ANIMATION_DURATION } from '@/ui/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { CIRCLE_BORDER_RADIUS, hexWithOpacity, HIT_SLOP, type Themes, useThemeColors } from '@/ui/theme';

interface AppSwitchProps {
  'aria-label'?: string;
  /** The switch shows exactly this. */
  isChecked: boolean;
  onToggle: (isChecked: boolean) => void;
  isDisabled?: boolean;
  /** Looks faded, and still responds. */
  loading?: boolean;
  size?: keyof typeof SIZES;
  onTrackColor?: string;
  offTrackColor?: string;
  /** Shown on the free side of the track. */
  onIcon?: IconName;
  offIcon?: IconName;
  themeOverride?: Themes;
  testID?: string;
}

const SIZES = { sm: 28, md: 32, lg: 36 };
const GAP = 3;
const MARK = 13;

export function AppSwitch({
  'aria-label': label,
  isChecked,
  onToggle,
  isDisabled,
  loading,
  size = 'sm',
  onTrackColor,
  offTrackColor,
  onIcon = 'check',
  offIcon = 'close',
  themeOverride,
  testID,
}: AppSwitchProps) {
  const colors = useThemeColors(themeOverride);
  const blend = useTransition('backgroundColor', ANIMATION_DURATION.dur200);
  const slide = useTransition('transform', ANIMATION_DURATION.dur200);
  const height = SIZES[size];
  const width = height * 1.75;
  const thumb = height - 2 * GAP;
  const fade = (color: string) => (loading ? hexWithOpacity(color, 0.6) : color);
  return (
    <AppTouchable
      role="switch"
      aria-checked={isChecked}
      aria-label={label}
      testID={testID}
      disabled={isDisabled}
      hitSlop={HIT_SLOP.s8}
      haptic="impactMedium"
      onPress={() => onToggle(!isChecked)}
      themeOverride={themeOverride}
      style={{ borderRadius: CIRCLE_BORDER_RADIUS }}
    >
      <Animated.View
        style={{
          width,
          height,
          paddingHorizontal: (width - thumb - GAP - MARK) / 2,
          borderRadius: CIRCLE_BORDER_RADIUS,
          alignItems: isChecked ? 'flex-start' : 'flex-end',
          justifyContent: 'center',
          opacity: isDisabled ? 0.5 : 1,
          backgroundColor: isChecked ? fade(onTrackColor ?? colors.burntSienna) : (offTrackColor ?? colors.newGrey),
          ...blend,
        }}
      >
        <Icon name={isChecked ? onIcon : offIcon} size={MARK} color={colors.white} />
        <Animated.View
          testID={testID && `${testID}-${isChecked ? 'checked' : 'unchecked'}`}
          style={{
            position: 'absolute',
            left: GAP,
            width: thumb,
            height: thumb,
            borderRadius: CIRCLE_BORDER_RADIUS,
            backgroundColor: fade(colors.white),
            transform: [{ translateX: isChecked ? width - thumb - 2 * GAP : 0 }],
            ...slide,
          }}
        />
      </Animated.View>
    </AppTouchable>
  );
}
