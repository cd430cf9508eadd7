import { TestimonialType } from '../constants/plans';

/** Sample content: the reviews, their writers and the number of ratings are invented. Replace them before a release. */
export const planTestimonial = {
  testimonial: {
    [TestimonialType.TenKm]:
      'I used to run every run at the same speed. Ten weeks of easy days and hard days later, the last kilometer of my 10k was my quickest.',
    [TestimonialType.HalfMarathon]:
      'I work shifts, so I moved a run nearly every week. The plan bent around it, and I still reached my half marathon ready.',
    [TestimonialType.FullMarathon]:
      'The long runs grew so gently that I never dreaded one. On marathon day I knew my pace by heart.',
    [TestimonialType.Default]:
      'I open Kelvo, see what today asks of me and go. I have never been this steady through a winter.',
  } satisfies Record<TestimonialType, string>,
  reviewer: {
    [TestimonialType.TenKm]: 'Ines, ',
    [TestimonialType.HalfMarathon]: 'Femi, ',
    [TestimonialType.FullMarathon]: 'Maren, ',
    [TestimonialType.Default]: 'Joss, ',
  } satisfies Record<TestimonialType, string>,
  reviewDate: {
    [TestimonialType.TenKm]: 'iOS, June 2026',
    [TestimonialType.HalfMarathon]: 'iOS, September 2026',
    [TestimonialType.FullMarathon]: 'iOS, October 2026',
    [TestimonialType.Default]: 'iOS, March 2026',
  } satisfies Record<TestimonialType, string>,
  currentRating: '20k+',
  fiveStarRatings: '5 star ratings',
  continueBtn: 'Continue',
};
