/** Weeks that a plan may last. */
export const PLAN_LENGTH_RANGE = { min: 6, max: 26 };

/** Goal distances in kilometres that have a testimonial of their own. */
export const TestimonialType = { TenKm: 10, HalfMarathon: 21.1, FullMarathon: 42.2, Default: 0 } as const;
export type TestimonialType = (typeof TestimonialType)[keyof typeof TestimonialType];

/** Days on which the Today screen greets the runner. */
export const SpecialDay = {
  Christmas: 'CHRISTMAS',
  NewYearsDay: 'NEW_YEARS_DAY',
  Valentines: 'VALENTINES_DAY',
} as const;
export type SpecialDay = (typeof SpecialDay)[keyof typeof SpecialDay];
