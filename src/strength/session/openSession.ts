import { clock } from '@/platform/clock';
import { appState } from '@/services/appState';
import { attempt } from '@/services/guarded';
import { isInSession, navigationRef } from '@/services/navigation';
import {
  deleteFromMkkvStorage,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  OPEN_SESSION,
  setObjectToMkkvStorage,
  USER_ID,
} from '@/services/store';
import { ONE_HOUR_MS } from '@/text/time';

const NOTE_EVERY_MS = 5000;
/** While the phone is locked nothing is noted, and the system may end the app. Nobody trains for so long, though. */
const LONGEST_SILENCE_MS = 2 * ONE_HOUR_MS;

/** How a session stood when that was last noted; all times in milliseconds. */
export interface SessionRecord {
  dayId: string;
  startTime: number;
  lasted: number;
  notedAt: number;
  /** Where in it the runner was; each kind of session has its own form. */
  place?: object;
}

/** For its save screen: after a restart the session's own screen may not have been drawn beneath. */
export const closeSession = (): void => deleteFromMkkvStorage(OPEN_SESSION);

export type OpenSession<Place extends object> = ReturnType<typeof openSession<Place>>;

/**
 * A strength session or a class, which goes on after a kill of the app. How long it takes is added up from stretches: a
 * phone's clock may be set back or forward on the way.
 */
export function openSession<Place extends object>(dayId: string) {
  const now = clock.now();
  const stored = getObjectFromMkkvStorage(OPEN_SESSION);
  const record: SessionRecord = stored?.dayId === dayId ? stored : { dayId, startTime: now, lasted: 0, notedAt: now };

  function note(): number {
    const moment = clock.now();
    const stretch = moment - record.notedAt;
    if (stretch > 0 && stretch < LONGEST_SILENCE_MS) record.lasted += stretch;
    record.notedAt = moment;
    return record.lasted;
  }

  return {
    startTime: record.startTime,
    /** Where it was when the app ended. */
    place: record.place as Place | undefined,
    /** The time until now. */
    lasted: note,
    /** Stores it again and again until it is left, or the function that this answers is called. */
    keep(readPlace: () => Place) {
      const store = () => {
        note();
        attempt('Storing the session', () => setObjectToMkkvStorage(OPEN_SESSION, { ...record, place: readPlace() }));
      };
      store();
      const timer = clock.setInterval(store, NOTE_EVERY_MS);
      // The system may end the app at any moment after it left the front.
      const stopWatching = appState.subscribe(({ previous }) => previous === 'active' && store());
      return () => {
        clock.clearInterval(timer);
        stopWatching();
        // The navigator knows only then. The screen also goes when it fails, or when Android closes the app's window.
        clock.setTimeout(() => {
          const isLeft = navigationRef.isReady() && !isInSession();
          if (isLeft || !getStringFromMkkvStorage(USER_ID)) closeSession();
        }, 0);
      };
    },
  };
}
