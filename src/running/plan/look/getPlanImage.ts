import type { PictureSource } from '@/ui/localImages';

/** The bundler has to see every path as it is. */
const files: Record<string, () => PictureSource> = {
  PLAN_IMAGE_1: () => require('@assets/images/plan_images/PLAN_IMAGE_1.webp'),
  PLAN_IMAGE_2: () => require('@assets/images/plan_images/PLAN_IMAGE_2.webp'),
  PLAN_IMAGE_3: () => require('@assets/images/plan_images/PLAN_IMAGE_3.webp'),
  PLAN_IMAGE_4: () => require('@assets/images/plan_images/PLAN_IMAGE_4.webp'),
  PLAN_IMAGE_5: () => require('@assets/images/plan_images/PLAN_IMAGE_5.webp'),
  PLAN_IMAGE_6: () => require('@assets/images/plan_images/PLAN_IMAGE_6.webp'),
  PLAN_IMAGE_7: () => require('@assets/images/plan_images/PLAN_IMAGE_7.webp'),
  PLAN_IMAGE_8: () => require('@assets/images/plan_images/PLAN_IMAGE_8.webp'),
  PLAN_IMAGE_9: () => require('@assets/images/plan_images/PLAN_IMAGE_9.webp'),
  PLAN_IMAGE_10: () => require('@assets/images/plan_images/PLAN_IMAGE_10.webp'),
  PLAN_IMAGE_11: () => require('@assets/images/plan_images/PLAN_IMAGE_11.webp'),
  PLAN_IMAGE_12: () => require('@assets/images/plan_images/PLAN_IMAGE_12.webp'),
  PLAN_IMAGE_13: () => require('@assets/images/plan_images/PLAN_IMAGE_13.webp'),
  PLAN_IMAGE_14: () => require('@assets/images/plan_images/PLAN_IMAGE_14.webp'),
  PLAN_IMAGE_15: () => require('@assets/images/plan_images/PLAN_IMAGE_15.webp'),
  PLAN_IMAGE_16: () => require('@assets/images/plan_images/PLAN_IMAGE_16.webp'),
  PLAN_IMAGE_17: () => require('@assets/images/plan_images/PLAN_IMAGE_17.webp'),
  PLAN_IMAGE_18: () => require('@assets/images/plan_images/PLAN_IMAGE_18.webp'),
  PLAN_IMAGE_19: () => require('@assets/images/plan_images/PLAN_IMAGE_19.webp'),
  PLAN_IMAGE_20: () => require('@assets/images/plan_images/PLAN_IMAGE_20.webp'),
  PLAN_IMAGE_21: () => require('@assets/images/plan_images/PLAN_IMAGE_21.webp'),
  PLAN_IMAGE_22: () => require('@assets/images/plan_images/PLAN_IMAGE_22.webp'),
  PLAN_IMAGE_23: () => require('@assets/images/plan_images/PLAN_IMAGE_23.webp'),
  PLAN_IMAGE_24: () => require('@assets/images/plan_images/PLAN_IMAGE_24.webp'),
  PLAN_IMAGE_25: () => require('@assets/images/plan_images/PLAN_IMAGE_25.webp'),
  PLAN_IMAGE_26: () => require('@assets/images/plan_images/PLAN_IMAGE_26.webp'),
  PLAN_IMAGE_27: () => require('@assets/images/plan_images/PLAN_IMAGE_27.webp'),
  PLAN_IMAGE_28: () => require('@assets/images/plan_images/PLAN_IMAGE_28.webp'),
  PLAN_IMAGE_29: () => require('@assets/images/plan_images/PLAN_IMAGE_29.webp'),
  PLAN_IMAGE_30: () => require('@assets/images/plan_images/PLAN_IMAGE_30.webp'),
  PLAN_IMAGE_31: () => require('@assets/images/plan_images/PLAN_IMAGE_31.webp'),
  PLAN_IMAGE_32: () => require('@assets/images/plan_images/PLAN_IMAGE_32.webp'),
  PLAN_IMAGE_33: () => require('@assets/images/plan_images/PLAN_IMAGE_33.webp'),
  PLAN_IMAGE_34: () => require('@assets/images/plan_images/PLAN_IMAGE_34.webp'),
};

const loaded = new Map<string, PictureSource>();

/** A key that this version of the app doesn't have gives the first picture. */
export function getPlanImage(imageId: string | null | undefined): PictureSource | undefined {
  if (!imageId) return undefined;
  let picture = loaded.get(imageId);
  if (picture === undefined) {
    picture = (Object.hasOwn(files, imageId) ? files[imageId]! : files.PLAN_IMAGE_1!)();
    loaded.set(imageId, picture);
  }
  return picture;
}
