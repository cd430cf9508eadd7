import { enStrings } from './table';

export { enStrings };

/** The table in the app's language. English is the only one, whatever the device speaks. */
export const strings = enStrings;
