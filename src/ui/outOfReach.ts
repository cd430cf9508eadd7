import { Platform } from 'react-native';

/** For a view that is drawn but can't be used: takes it from screen readers, and from a browser's keyboard. */
export const OUT_OF_REACH = { 'aria-hidden': true, ...Platform.select({ web: { inert: true } }) };
