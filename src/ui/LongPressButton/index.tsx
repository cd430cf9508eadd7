import { type ReactElement, useEffect, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { clock, type TimerId } from '@/platform/clock';
import type { TrackingEvent } from '@/services/analytics';
import { spoken } from '@/text/spoken';
import { announce } from '@/ui/announce';
import { AppButton, type AppButtonSize, type AppButtonType } from '@/ui/AppButton';
import { AppLottie, AppLottieKeyPath, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { isByPointer } from '@/ui/AppTouchable/isByPointer';
import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

import { endWithoutTap } from './endWithoutTap';

interface LongPressButtonProps {
  text: string;
  onFinish: () => void;
  /** Of what it ends, where the text is the same for the next one. */
  index?: number;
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
/** Slow speech takes half of it to ask. */
const CONFIRM_WITHIN_MS = 8000;
const BASE_ICON = <Icon name="radioOn" size={ICON_SIZE} />;

/** For what must not happen by accident: it runs only once the button has been held long enough. */
export function LongPressButton({
  text,
  onFinish,
  index,
  holdDuration = 1000,
  type = 'action',
  size,
  baseIcon = BASE_ICON,
  shouldCenter,
  ...buttonProps
}: LongPressButtonProps) {
  const [isHeld, setIsHeld] = useState(false);
  const asked = useRef({ about: '', at: 0 });
  const isKeyDown = useRef(false);
  const keyTimer = useRef<TimerId | null>(null);
  useEffect(() => () => clock.clearTimeout(keyTimer.current), []);

  /** Screen readers can't hold: they press without a finger or a key. A second press confirms the first. */
  function pressUnheld() {
    const [about, now] = [`${text} ${index}`, clock.now()];
    const isConfirmed = asked.current.about === about && now - asked.current.at < CONFIRM_WITHIN_MS;
    asked.current = { about: isConfirmed ? '' : about, at: now };
    if (isConfirmed) onFinish();
    else announce(spoken.tapAgain(text));
  }

  return (
    <AppButton
      {...buttonProps}
      type={type}
      size={size}
      // Icon and label are exchanged under the finger, and a browser never ends a touch whose target is gone.
      pointerEvents="box-only"
      allowsFontScaling={false}
      haptic="longPress"
      // Android's usual wait for a scroll would be added to the hold.
      unstable_pressDelay={0}
      delayLongPress={holdDuration}
      onLongPress={(event) => {
        endWithoutTap(event);
        onFinish();
      }}
      onPressIn={({ nativeEvent }) => {
        setIsHeld(true);
        if (!('key' in nativeEvent)) return;
        isKeyDown.current = true;
        // Browsers report no long press for a key that is held.
        keyTimer.current = clock.setTimeout(onFinish, holdDuration);
      }}
      onPressOut={() => {
        setIsHeld(false);
        clock.clearTimeout(keyTimer.current);
        // The space bar's press is reported after this.
        clock.setTimeout(() => (isKeyDown.current = false), 0);
      }}
      onPress={(event) => !isByPointer(event) && !isKeyDown.current && pressUnheld()}
      onAccessibilityTap={pressUnheld}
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
