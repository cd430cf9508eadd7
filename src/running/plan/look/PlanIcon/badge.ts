/** The badge fills a square of this side. */
export const BADGE_SIDE = 100;

/** A hexagon with round corners, small enough to leave room for its outline. */
export const BADGE_PATH =
  'M38.5 8.6Q50 2.5 61.5 8.6L84 20.4Q95.5 26.5 95.5 39.5L95.5 60.5Q95.5 73.5 84 79.6L61.5 91.4Q50 97.5 38.5 91.4L16 79.6Q4.5 73.5 4.5 60.5L4.5 39.5Q4.5 26.5 16 20.4Z';
