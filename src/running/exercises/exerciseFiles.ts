/** Written by tools/draw/exercises/draw.ts. */
import type { AnimationSource } from '@/platform/animation';
import type { PictureSource } from '@/ui/localImages';

export const EXERCISE_FILES: Record<string, { animation(): AnimationSource; drawing(): PictureSource }> = {
  BODYWEIGHT_LUNGE: {
    animation: () => require('@assets/exerciseLotties/BODYWEIGHT_LUNGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/BODYWEIGHT_LUNGE_still.svg'),
  },
  CHILDS_POSE_TO_COBRA: {
    animation: () => require('@assets/exerciseLotties/CHILDS_POSE_TO_COBRA.lottie'),
    drawing: () => require('@assets/exerciseLotties/CHILDS_POSE_TO_COBRA_still.svg'),
  },
  DOWNWARD_DOG: {
    animation: () => require('@assets/exerciseLotties/DOWNWARD_DOG.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOWNWARD_DOG_still.svg'),
  },
  HAMSTRING_SWEEPS: {
    animation: () => require('@assets/exerciseLotties/HAMSTRING_SWEEPS.lottie'),
    drawing: () => require('@assets/exerciseLotties/HAMSTRING_SWEEPS_still.svg'),
  },
  HEEL_KICK_DRILL: {
    animation: () => require('@assets/exerciseLotties/HEEL_KICK_DRILL.lottie'),
    drawing: () => require('@assets/exerciseLotties/HEEL_KICK_DRILL_still.svg'),
  },
  HIGH_KNEE_HUGS: {
    animation: () => require('@assets/exerciseLotties/HIGH_KNEE_HUGS.lottie'),
    drawing: () => require('@assets/exerciseLotties/HIGH_KNEE_HUGS_still.svg'),
  },
  KNEELING_HIP_FLEXOR: {
    animation: () => require('@assets/exerciseLotties/KNEELING_HIP_FLEXOR.lottie'),
    drawing: () => require('@assets/exerciseLotties/KNEELING_HIP_FLEXOR_still.svg'),
  },
  LYING_GLUTE_STRETCH: {
    animation: () => require('@assets/exerciseLotties/LYING_GLUTE_STRETCH.lottie'),
    drawing: () => require('@assets/exerciseLotties/LYING_GLUTE_STRETCH_still.svg'),
  },
  SIDE_LEG_SWINGS: {
    animation: () => require('@assets/exerciseLotties/SIDE_LEG_SWINGS.lottie'),
    drawing: () => require('@assets/exerciseLotties/SIDE_LEG_SWINGS_still.svg'),
  },
  STANDING_MARCH: {
    animation: () => require('@assets/exerciseLotties/STANDING_MARCH.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_MARCH_still.svg'),
  },
};
