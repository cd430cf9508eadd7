import { type ComponentRef, type ReactNode, type Ref, useEffect, useRef } from 'react';
import {
  type GestureResponderEvent,
  Platform,
  Pressable,
  type PressableAndroidRippleConfig,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { clock, type TimerId } from '@/platform/clock';
import { isAndroid } from '@/platform/device';
import type { TrackingEvent } from '@/services/analytics';
import { type AppHaptic, triggerFeedback } from '@/ui/feedback/triggerFeedback';
import { COLORS_V2, Themes, useTheme } from '@/ui/theme';

import { pressOnSpace } from './keyboard';
import { useTrackEvent } from './useTrackEvent';

const LONG_PRESS_MS = 500;
/** Keeps rows from flashing under a finger that scrolls. */
const ANDROID_PRESS_DELAY_MS = 200;

export interface AppTouchableProps extends Omit<PressableProps, 'children' | 'style' | 'disabled' | 'android_ripple'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Called instead of everything else when the control is pressed while disabled. */
  onDisabledPress?: () => void;
  trackingEvent?: TrackingEvent;
  haptic?: AppHaptic;
  themeOverride?: Themes;
  androidRipple?: PressableAndroidRippleConfig;
  /** Lets the content draw beyond the edges. */
  allowOverflow?: boolean;
  /**
   * Set false when other controls lie inside: the area stays pressable, and screen readers and keyboards reach the inner
   * controls instead of one big button.
   */
  accessible?: boolean;
  ref?: Ref<ComponentRef<typeof View>>;
}

/** The app's one pressable area. A screen reader calls it a button unless it is given another role. */
export function AppTouchable({
  children,
  style,
  disabled = false,
  onPress,
  onLongPress,
  onPressIn,
  onPressOut,
  onDisabledPress,
  delayLongPress = LONG_PRESS_MS,
  trackingEvent,
  haptic,
  themeOverride,
  androidRipple,
  allowOverflow,
  ...pressableProps
}: AppTouchableProps) {
  const theme = useTheme(themeOverride);
  const trackEvent = useTrackEvent();
  const isOff = disabled && !onDisabledPress;
  const android = isAndroid();
  const flatStyle = StyleSheet.flatten(style) ?? {};
  const isButton = pressableProps.accessible !== false;

  const longPress =
    onLongPress && !disabled
      ? (event: GestureResponderEvent) => {
          onLongPress(event);
          if (trackingEvent) trackEvent(trackingEvent);
        }
      : undefined;
  const isPhone = Platform.OS !== 'web';
  const hold = useHold(isPhone ? longPress : undefined);

  const press = (event: GestureResponderEvent) => {
    if (hold.takeEnd()) return;
    if (disabled) return onDisabledPress?.();
    if (haptic) void triggerFeedback({ haptic });
    onPress?.(event);
    if (trackingEvent) trackEvent(trackingEvent);
  };

  return (
    // Clipping would also cut the touch area off at the outer view's edge.
    <View hitSlop={pressableProps.hitSlop} style={[!allowOverflow && styles.clipped, sharedWithOuterView(flatStyle)]}>
      <Pressable
        accessibilityRole={isButton ? 'button' : undefined}
        tabIndex={isButton ? undefined : -1}
        android_ripple={{
          color: theme === Themes.light ? COLORS_V2.light.ashGrey : COLORS_V2.primary.shuttleGrey,
          ...androidRipple,
        }}
        unstable_pressDelay={android ? ANDROID_PRESS_DELAY_MS : 0}
        {...pressOnSpace(press, pressableProps.role)}
        {...pressableProps}
        delayLongPress={delayLongPress}
        disabled={isOff}
        onPress={press}
        onLongPress={isPhone ? undefined : longPress}
        onPressIn={(event) => {
          if (!disabled) hold.start(delayLongPress ?? LONG_PRESS_MS, event);
          onPressIn?.(event);
        }}
        onPressOut={(event) => {
          hold.stop();
          onPressOut?.(event);
        }}
        style={({ pressed }) => [fillingOuterView(flatStyle), pressed && !disabled && !android && styles.pressed]}
      >
        {children}
      </Pressable>
    </View>
  );
}

/**
 * Felt once a finger has rested on the control, whether or not holding does anything. A timer of its own: given a
 * long-press handler, the platform would swallow the press that ends a slow touch. And a phone would call the long press
 * off once the finger has moved by 10 points, as a runner's soon does.
 */
function useHold(act?: (event: GestureResponderEvent) => void) {
  const timer = useRef<TimerId | null>(null);
  const hasActed = useRef(false);
  // The control may have been disabled since the finger came down.
  const latestAct = useRef(act);
  useEffect(() => {
    latestAct.current = act;
  });
  const stop = () => clock.clearTimeout(timer.current);
  useEffect(() => () => clock.clearTimeout(timer.current), []);
  return {
    start(delay: number, event: GestureResponderEvent) {
      stop();
      hasActed.current = false;
      timer.current = clock.setTimeout(() => {
        void triggerFeedback({ haptic: 'longPress' });
        hasActed.current = !!latestAct.current;
        latestAct.current?.(event);
      }, delay);
    },
    stop,
    /** Whether a press only ends a hold that has acted. */
    takeEnd() {
      const isEnd = hasActed.current;
      hasActed.current = false;
      return isEnd;
    },
  };
}

/** The outer view must take the same share of room, and clip to the same corners, as the pressable area in it. */
function sharedWithOuterView({ borderRadius, flex, flexBasis, flexGrow, flexShrink }: ViewStyle): ViewStyle {
  return { borderRadius, flex, flexBasis, flexGrow, flexShrink };
}

/**
 * The pressable area fills the outer view. Where that is as high as its content, phones would leave an area with a basis
 * of its own no height at all.
 */
function fillingOuterView({ flex, flexBasis: _, flexGrow = flex, flexShrink = flex, ...style }: ViewStyle): ViewStyle {
  return { ...style, flexGrow, flexShrink };
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  pressed: { opacity: 0.75 },
});
