import { isAndroid } from '@/platform/device';

/** In seconds, for a runner who has set none. */
export const DEFAULT_COUNTDOWN_TIME = 5;
/** In the runner's unit, between the spoken splits of a free run. */
export const DEFAULT_AUDIO_SPLIT_DISTANCE = 1;

/** The stopwatch's tick while the app is in front. */
export const TIMER_INTERVAL_IOS = 500;
export const TIMER_INTERVAL_ANDROID = 500;
/** Its tick in the background, where the silent clip drives it. */
export const BACKGROUND_TIMER_UPDATE_INTERVAL = isAndroid() ? 2000 : 1000;

/** In km/h: no belt that people run on is faster. */
export const FASTEST_BELT = 40;

/** No lap is shorter: a second press within this time is the same press. */
export const LAP_MINIMUM_TIME = 2000;
