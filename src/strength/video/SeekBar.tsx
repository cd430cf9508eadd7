import { useRef, useState } from 'react';
import { View } from 'react-native';
import { GestureDetector, useCompetingGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';

import { spoken } from '@/text/spoken';
import { convertMsToDigitDisplay } from '@/text/units';
import { COLORS_V2, makeStyles, SPACING } from '@/ui/theme';
import { TOUCH_ACTION } from '@/ui/touchAction';
import { useAdjustable } from '@/ui/useAdjustable';

import { type Playhead, usePlayhead } from './playhead';

interface SeekBarProps {
  playhead: Playhead;
  /** In seconds; 0 until the video has loaded. */
  duration: number;
  onSeek: (seconds: number) => void;
}

const STEP_SECONDS = 5;
/** The finger may land this far above and below the track. */
const REACH = SPACING.s16;

const within = (value: number, most: number) => Math.min(Math.max(value, 0), most);

/** The video's track: a tap goes there, a drag shows where it would go and does so when the finger lifts. */
export function SeekBar({ playhead, duration, onSeek }: SeekBarProps) {
  const styles = useStyles();
  const seconds = usePlayhead(playhead);
  const width = useRef(0);
  /** The video plays on meanwhile, and must not pull the bar from under the finger. */
  const [held, setHeld] = useState<number>();
  const shown = held ?? seconds;

  const secondsAt = ({ x }: { x: number }) => within(x / Math.max(width.current, 1), 1) * duration;

  const drag = usePanGesture({
    [TOUCH_ACTION]: 'none',
    disableReanimated: true,
    onActivate: (touch) => setHeld(secondsAt(touch)),
    onUpdate: (touch) => setHeld(secondsAt(touch)),
    onDeactivate: (touch) => {
      onSeek(secondsAt(touch));
      setHeld(undefined);
    },
  });
  const tap = useTapGesture({
    [TOUCH_ACTION]: 'none',
    disableReanimated: true,
    onActivate: (touch) => onSeek(secondsAt(touch)),
  });
  const gesture = useCompetingGestures(drag, tap);
  const adjustable = useAdjustable((steps) => onSeek(within(seconds + steps * STEP_SECONDS, duration)));

  return (
    <GestureDetector gesture={gesture}>
      <View
        collapsable={false}
        aria-label={spoken.videoPosition}
        aria-valuemin={0}
        aria-valuemax={Math.round(duration)}
        aria-valuenow={Math.round(shown)}
        aria-valuetext={convertMsToDigitDisplay(shown * 1000)}
        {...adjustable}
        onLayout={({ nativeEvent: { layout } }) => void (width.current = layout.width)}
        style={styles.area}
      >
        <View style={styles.track} />
        <View style={[styles.filled, { width: `${duration > 0 ? (100 * within(shown, duration)) / duration : 0}%` }]} />
      </View>
    </GestureDetector>
  );
}

const TRACK = 3;
const FILLED = 5;

const useStyles = makeStyles((colors) => ({
  area: { height: 2 * REACH + FILLED, justifyContent: 'center' },
  track: { height: TRACK, borderRadius: TRACK / 2, backgroundColor: COLORS_V2.primary.newGrey },
  filled: {
    position: 'absolute',
    top: REACH,
    height: FILLED,
    borderRadius: FILLED / 2,
    backgroundColor: colors.burntSienna,
  },
}));
