import { useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { GestureDetector, useCompetingGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';

import { CIRCLE_BORDER_RADIUS, makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { TOUCH_ACTION } from '@/ui/touchAction';
import { useAdjustable } from '@/ui/useAdjustable';

interface AppSliderProps {
  /** One beyond the scale rests at its end. */
  value: number;
  min: number;
  max: number;
  /** Told a whole number, once each time the thumb comes nearest to another. */
  onChange: (value: number) => void;
  'aria-label': string;
  /** The value as the screen words it: "12km". */
  'aria-valuetext'?: string;
  /** Of the track before the thumb; the accent unless given. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const THUMB = SPACING.s24;
const TRACK = SPACING.s4;
const TOUCH_HEIGHT = 44;
/** Less than this sideways may be a finger that scrolls the screen. */
const DRAG_START = 4;
const TAP_REACH = 10;

const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Picks a whole number on a scale: by dragging, by a tap on the track, by keys or with a screen reader. */
export function AppSlider({ value, min, max, onChange, color, style, ...viewProps }: AppSliderProps) {
  const styles = useStyles();
  const colors = useThemeColors();
  const [travel, setTravel] = useState(0);
  const [isHeld, setIsHeld] = useState(false);
  const resting = max > min ? within((value - min) / (max - min), 0, 1) : 1;
  /** From 0 to 1. It follows the finger between whole numbers, without a redraw. */
  const [position] = useState(() => new Animated.Value(resting));
  /** Several moves can come before the owner has drawn the first. */
  const told = useRef(value);

  useEffect(() => {
    if (isHeld) return;
    told.current = value;
    position.setValue(resting);
  }, [isHeld, position, resting, value]);

  const tell = (wanted: number) => {
    const next = Math.round(within(wanted, min, max));
    if (next === told.current) return;
    told.current = next;
    onChange(next);
  };
  const shareAt = (x: number) => within((x - THUMB / 2) / Math.max(travel, 1), 0, 1);
  const pickAt = ({ x }: { x: number }) => tell(min + shareAt(x) * (max - min));
  const follow = (touch: { x: number }) => {
    position.setValue(shareAt(touch.x));
    pickAt(touch);
  };

  const drag = usePanGesture({
    [TOUCH_ACTION]: 'pan-y',
    activeOffsetX: [-DRAG_START, DRAG_START],
    disableReanimated: true,
    onActivate: (touch) => {
      setIsHeld(true);
      follow(touch);
    },
    onUpdate: follow,
    onDeactivate: () => setIsHeld(false),
  });
  const tap = useTapGesture({
    [TOUCH_ACTION]: 'pan-y',
    maxDistance: TAP_REACH,
    disableReanimated: true,
    onActivate: pickAt,
  });
  const gesture = useCompetingGestures(drag, tap);
  const adjustable = useAdjustable((steps) => tell(within(value, min, max) + steps));

  const moved = (from: number) => ({
    transform: [{ translateX: position.interpolate({ inputRange: [0, 1], outputRange: [from, from + travel] }) }],
  });

  return (
    <GestureDetector gesture={gesture}>
      <View
        collapsable={false}
        // Android takes whole numbers only.
        aria-valuemin={Math.round(min)}
        aria-valuemax={Math.round(max)}
        aria-valuenow={Math.round(within(value, min, max))}
        {...adjustable}
        {...viewProps}
        onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setTravel(layout.width - THUMB)}
        style={[styles.area, style]}
      >
        <View style={styles.track}>
          <Animated.View style={[styles.filled, { backgroundColor: color ?? colors.burntSienna }, moved(-travel)]} />
        </View>
        <Animated.View style={[styles.thumb, moved(0)]} />
      </View>
    </GestureDetector>
  );
}

const useStyles = makeStyles((colors) => ({
  area: { height: TOUCH_HEIGHT, justifyContent: 'center' },
  track: {
    height: TRACK,
    marginHorizontal: THUMB / 2,
    borderRadius: TRACK / 2,
    overflow: 'hidden',
    backgroundColor: colors.porcelain.shuttleGrey,
  },
  filled: { flex: 1 },
  thumb: {
    position: 'absolute',
    left: 0,
    width: THUMB,
    height: THUMB,
    borderRadius: CIRCLE_BORDER_RADIUS,
    backgroundColor: '#fff',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.4)',
  },
}));
