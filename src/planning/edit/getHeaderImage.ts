import type { PlanV2, Race } from '@/api';
import { getPlanImage } from '@/running/plan/look/getPlanImage';
import { getRaceImageURIFromName } from '@/running/races/getRaceImageURIFromName';

/** The race's picture, else the plan's, else the first of all plans'. */
export const getHeaderImage = (plan?: Pick<PlanV2, 'imageId'> | null, race?: Pick<Race, 'image'> | null) =>
  getRaceImageURIFromName(race?.image) ?? getPlanImage(plan?.imageId || 'PLAN_IMAGE_1');
