import { type ReactElement, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { clock, type TimerId } from '@/platform/clock';
import type { TrackingEvent } from '@/services/analytics';
import { AppButton, type AppButtonSize, type AppButtonType } from '@/ui/AppButton';
import { AppLottie, AppLottieKeyPath, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

interface LongPressButtonProps {
  text: string;
  onFinish: () => void;
  /** Milliseconds. */
  holdDuration?: number;
  type?: AppButtonType;
  size?: AppButtonSize;
  /** Shown while the button isn't held. */
  baseIcon?: ReactElement<{ color?: string }>;
  /** Shows only the label, and while held only the animation. */
  shouldCenter?: boolean;
  trackingEvent?: TrackingEvent;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

const ICON_SIZE = SPACING.s22;

/** For what must not happen by accident: it runs only once the button has been held long enough. */
export function LongPressButton({
  text,
  onFinish,
  holdDuration = 1000,
  type = 'action',
  size,
  baseIcon = <Icon name="radioOn" size={ICON_SIZE} />,
  shouldCenter,
  ...buttonProps
}: LongPressButtonProps) {
  const [isHeld, setIsHeld] = useState(false);
  const wasTouched = useRef(false);
  const keyTimer = useRef<TimerId | null>(null);

  return (
    <AppButton
      {...buttonProps}
      type={type}
      size={size}
      allowsFontScaling={false}
      haptic="longPress"
      delayLongPress={holdDuration}
      onLongPress={onFinish}
      onPressIn={({ nativeEvent }) => {
        wasTouched.current = true;
        setIsHeld(true);
        // Browsers report no long press for a key that is held.
        if ('key' in nativeEvent) keyTimer.current = clock.setTimeout(onFinish, holdDuration);
      }}
      onPressOut={() => {
        setIsHeld(false);
        clock.clearTimeout(keyTimer.current);
        // The press itself is reported after this.
        clock.setTimeout(() => (wasTouched.current = false), 0);
      }}
      // Screen readers can't hold: they press without touching, and mean it.
      onPress={() => !wasTouched.current && onFinish()}
      onAccessibilityTap={onFinish}
      accessibilityLabel={text}
      iconLeft={isHeld ? <HoldAnimation duration={holdDuration} /> : shouldCenter ? undefined : baseIcon}
    >
      {isHeld && shouldCenter ? null : text}
    </AppButton>
  );
}

/** Fills up exactly while the button is held. */
const HoldAnimation = ({ duration, color }: { duration: number; color?: string }) => (
  <AppLottieView
    source={getLottie(undefined, AppLottie.HOLD_CONFIRM)}
    loop={false}
    duration={duration}
    layerColors={color ? { [AppLottieKeyPath.shapeLayer2]: color } : undefined}
    style={{ width: ICON_SIZE, height: ICON_SIZE, overflow: 'hidden' }}
  />
);
