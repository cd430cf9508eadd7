import { TestimonialType } from '../constants/plans';

/** Sample content: the reviews, their writers and the number of ratings are invented. */
export const planTestimonial = {
  testimonial: {
    [TestimonialType.TenKm]:
      'I went from the sofa to my first 10k with Kelvo. The plan told me exactly what to do, and I never felt out of my depth.',
    [TestimonialType.HalfMarathon]:
      'Training for my half marathon fitted around work and family, and I crossed the line with a smile on my face.',
    [TestimonialType.FullMarathon]:
      'My second marathon with Kelvo, and new personal bests over every distance on the way there!',
    [TestimonialType.Default]: 'The best running app I have used. I recommend it to everybody in my running club.',
  } satisfies Record<TestimonialType, string>,
  reviewer: {
    [TestimonialType.TenKm]: 'Hannah, ',
    [TestimonialType.HalfMarathon]: 'Marcus, ',
    [TestimonialType.FullMarathon]: 'Priya S, ',
    [TestimonialType.Default]: 'Tom, ',
  } satisfies Record<TestimonialType, string>,
  reviewDate: {
    [TestimonialType.TenKm]: 'iOS, June 2024',
    [TestimonialType.HalfMarathon]: 'iOS, March 2024',
    [TestimonialType.FullMarathon]: 'iOS, October 2024',
    [TestimonialType.Default]: 'iOS, August 2024',
  } satisfies Record<TestimonialType, string>,
  currentRating: '20k+',
  fiveStarRatings: '5 star ratings',
  continueBtn: 'Continue',
};
