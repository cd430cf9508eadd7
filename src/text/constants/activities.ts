/** Metres of climb above which a lap counts as a hilly one. */
export const ELEVATION_GAIN_THRESHOLD = 5;
