import { clock, type TimerId } from '@/platform/clock';

/** One thing to do later. On Android timers rest behind other apps, so its owner also calls `check` at every event. */
export function createDeadline() {
  let due: { at: number; timer: TimerId; act(): void } | undefined;

  function clear() {
    clock.clearTimeout(due?.timer);
    due = undefined;
  }

  function fire() {
    const act = due?.act;
    clear();
    act?.();
  }

  return {
    set(afterMs: number, act: () => void) {
      clear();
      due = { at: clock.now() + afterMs, timer: clock.setTimeout(fire, afterMs), act };
    },
    check() {
      if (due && clock.now() >= due.at) fire();
    },
    isSet: () => !!due,
    clear,
  };
}
