/** Milliseconds between two scroll events: about one a frame. */
export const SCROLL_EVENT_THROTTLE = 16;
