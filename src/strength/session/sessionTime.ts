import { clock } from '@/platform/clock';
import { attempt } from '@/services/guarded';
import { deleteFromMkkvStorage, getObjectFromMkkvStorage, setObjectToMkkvStorage } from '@/services/store';
import { ONE_HOUR_MS } from '@/text/time';

const KEY = 'STRENGTH_SESSION_TIME';
const NOTE_EVERY_MS = 5000;

/** Where a session's time stood when it was last noted, all in milliseconds. */
export interface SessionTimeRecord {
  dayId: string;
  startTime: number;
  lasted: number;
  notedAt: number;
}

export type SessionTime = ReturnType<typeof createSessionTime>;

/**
 * How long a session takes, added up from short stretches: a phone's clock may be set back or forward on the way. As
 * with a run, an hour without a sign of life doesn't count. After a kill of the app the same day's session goes on.
 */
export function createSessionTime(dayId: string) {
  const now = clock.now();
  const stored = getObjectFromMkkvStorage(KEY);
  const goesOn = stored?.dayId === dayId && Math.abs(now - stored.notedAt) < ONE_HOUR_MS;
  const time: SessionTimeRecord = goesOn ? stored : { dayId, startTime: now, lasted: 0, notedAt: now };

  function note(): number {
    const moment = clock.now();
    const stretch = moment - time.notedAt;
    if (stretch > 0 && stretch < ONE_HOUR_MS) time.lasted += stretch;
    time.notedAt = moment;
    return time.lasted;
  }

  return {
    startTime: time.startTime,
    /** The time until now. */
    lasted: note,
    /** Counts until the function that it answers is called, which ends the session. */
    run() {
      const timer = clock.setInterval(() => {
        note();
        attempt('Storing the session’s time', () => setObjectToMkkvStorage(KEY, time));
      }, NOTE_EVERY_MS);
      return () => {
        clock.clearInterval(timer);
        deleteFromMkkvStorage(KEY);
      };
    },
  };
}
