import { Animated } from 'react-native';

import { NATIVELY } from '@/ui/motion/light';

const MOST = 5;
/** A stroke up or down that goes this far, or is this fast, puts the picture away. */
const CLOSING_DISTANCE = 120;
const CLOSING_SPEED = 800;

interface Way {
  translationX: number;
  translationY: number;
}

/** Where a picture stands that fingers enlarge and move about. */
export function createZoom() {
  const scale = new Animated.Value(1);
  const x = new Animated.Value(0);
  const y = new Animated.Value(0);
  /** What it had when the fingers came down. */
  let held = { scale: 1, x: 0, y: 0 };
  let current = held;

  const show = (next: Partial<typeof held>) => {
    current = { ...current, ...next };
    scale.setValue(current.scale);
    x.setValue(current.x);
    y.setValue(current.y);
  };
  const settle = () => {
    if (current.scale <= 1) {
      current = { scale: 1, x: 0, y: 0 };
      Animated.parallel(
        [scale, x, y].map((value, index) =>
          Animated.spring(value, { toValue: index === 0 ? 1 : 0, overshootClamping: true, ...NATIVELY }),
        ),
      ).start();
    }
    held = current;
  };

  return {
    style: { transform: [{ translateX: x }, { translateY: y }, { scale }] },
    pinch: (factor: number) => show({ scale: Math.min(Math.max(held.scale * factor, 0.7), MOST) }),
    /** An enlarged picture goes wherever the finger takes it; a whole one only up and down. */
    drag: ({ translationX, translationY }: Way) =>
      show({ x: held.scale > 1 ? held.x + translationX : 0, y: held.y + translationY }),
    settle,
    /** Whether this stroke puts the picture away. */
    isClosing: ({ translationY, velocityY }: { translationY: number; velocityY: number }) =>
      current.scale <= 1 && (Math.abs(translationY) > CLOSING_DISTANCE || Math.abs(velocityY) > CLOSING_SPEED),
  };
}
