/**
 * For a gesture that leaves a finger free to scroll the browser's page: `[TOUCH_ACTION]: 'pan-y'` among its settings.
 * The library takes it there, though its types don't say so; the detector's own it forgets at each set-up.
 */
export const TOUCH_ACTION: string = 'touchAction';
