/** The word on a 76 by 24 grid, stroked 4 wide. */
export const word =
  'M4 3V21M13 9.4L4.8 15.6M8.2 13.2L13.6 21M18.6 15.2H30.4A5.9 5.9 0 1 0 28.7 19.3M37 3V21M43 9.4L48.6 20.6L54.2 9.4M65.6 9.2a5.9 5.9 0 1 1 0 11.8a5.9 5.9 0 0 1 0-11.8Z';

/** The letter of the app icon on a 100 by 100 grid, stroked 15 wide: a stem and two strides. */
export const stem = 'M38.6 24L31.3 76';
export const strides = 'M78.6 24L49 50L71.3 76';
