import { Dimensions } from 'react-native';

import { clock, type TimerId } from '../clock';
import type { Viewport } from './types';

/** Phones send no event for it. Measuring only reads the last layout, so a few looks a second cost next to nothing. */
const LOOK_EVERY_MS = 300;
/** What is scrolled into the window should have been noticed by the time it gets there. */
const MARGIN = 200;

const looks = new Set<() => void>();
let timer: TimerId | undefined;

export const viewport: Viewport = {
  watch(view, listener) {
    let wasInWindow: boolean | undefined;
    const look = () =>
      view.measureInWindow((x, y, width, height) => {
        const window = Dimensions.get('window');
        const isInWindow = x + width > 0 && x < window.width && y + height > -MARGIN && y < window.height + MARGIN;
        if (isInWindow !== wasInWindow && looks.has(look)) listener(isInWindow);
        wasInWindow = isInWindow;
      });

    looks.add(look);
    timer ??= clock.setInterval(() => looks.forEach((each) => each()), LOOK_EVERY_MS);
    return () => {
      looks.delete(look);
      if (looks.size > 0) return;
      clock.clearInterval(timer);
      timer = undefined;
    };
  },
};
