import type { UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { TestimonialType } from '@/text/constants/plans';
import { roundToDecimalPlace } from '@/text/numbers';
import { type AppLocalImage, getLocalImage } from '@/ui/localImages';

const AVATARS: Record<TestimonialType, AppLocalImage> = {
  [TestimonialType.TenKm]: 'TESTIMONIAL_AVATAR_1',
  [TestimonialType.HalfMarathon]: 'TESTIMONIAL_AVATAR_2',
  [TestimonialType.FullMarathon]: 'TESTIMONIAL_AVATAR_3',
  [TestimonialType.Default]: 'TESTIMONIAL_AVATAR_4',
};

export interface TestimonialGoal {
  /** In kilometres, whichever unit it was chosen in. */
  distanceGoal?: number;
  distanceGoalUnit?: UnitOfMeasurementV2;
}

/** The review of someone who trained for the same distance, where we have one. */
export function getTestimonial({ distanceGoal = 0, distanceGoalUnit = 'KILOMETERS' }: TestimonialGoal) {
  const km = distanceGoalUnit === 'KILOMETERS' ? roundToDecimalPlace(distanceGoal, 1) : undefined;
  const type = Object.values(TestimonialType).find((distance) => distance === km) ?? TestimonialType.Default;
  const { testimonial, reviewer, reviewDate } = strings.planTestimonial;
  return {
    testimonial: testimonial[type],
    reviewer: reviewer[type],
    reviewDate: reviewDate[type],
    avatar: getLocalImage(AVATARS[type]),
  };
}
