import type { Fix, Location } from './types';

export const ONE_FIX_LIMIT_MS = 10_000;
export const METRES_PER_DEGREE = 111_195;

function listen<T>(listeners: Set<T>, listener: T) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Hands what the receiver reports to whoever listens, and fixes to the background handler when nobody does. */
export function createDelivery() {
  const fixListeners = new Set<(fix: Fix) => void>();
  const errorListeners = new Set<(error: unknown) => void>();
  let backgroundHandler: ((fixes: Fix[]) => void) | undefined;

  const events: Pick<Location, 'onFix' | 'onError' | 'handleInBackground'> = {
    onFix: (listener) => listen(fixListeners, listener),
    onError: (listener) => listen(errorListeners, listener),
    handleInBackground(handler) {
      backgroundHandler = handler;
    },
  };
  return {
    events,
    deliver(fixes: Fix[]) {
      if (fixListeners.size > 0) fixes.forEach((fix) => fixListeners.forEach((listener) => listener(fix)));
      else if (fixes.length > 0) backgroundHandler?.(fixes);
    },
    fail: (error: unknown) => errorListeners.forEach((listener) => listener(error)),
  };
}

/** A fix says something new when its radius has shrunk to this share. */
const SHARPER = 0.75;

/** Whether a fix lies far enough from the last that passed, or is much sharper: a runner stands while waiting for that. */
export function createDistanceFilter(metres: number): (fix: Fix) => boolean {
  let last: Fix | undefined;
  return (fix) => {
    if (last) {
      const east = (fix.longitude - last.longitude) * Math.cos((fix.latitude * Math.PI) / 180);
      const isNear = Math.hypot(east, fix.latitude - last.latitude) * METRES_PER_DEGREE < metres;
      const isSharper = (fix.accuracy ?? Infinity) < (last.accuracy ?? Infinity) * SHARPER;
      if (isNear && !isSharper) return false;
    }
    last = fix;
    return true;
  };
}
