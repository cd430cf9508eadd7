/** Metres of climb above which a lap counts as a hilly one. */
export const ELEVATION_GAIN_THRESHOLD = 5;

/** Metres cut off both ends of a route before it is shared on a map. */
export const START_END_DISTANCE_HIDDEN_THRESHOLD = 200;
