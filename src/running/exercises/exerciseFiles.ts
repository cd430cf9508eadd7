/** Written by tools/draw/exercises/draw.ts. */
import type { AnimationSource } from '@/platform/animation';
import type { PictureSource } from '@/ui/localImages';

export const EXERCISE_FILES: Record<string, { animation(): AnimationSource; drawing(): PictureSource }> = {
  ABDUCTOR_SIDE_LEG_RAISE: {
    animation: () => require('@assets/exerciseLotties/ABDUCTOR_SIDE_LEG_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/ABDUCTOR_SIDE_LEG_RAISE_still.svg'),
  },
  ANKLING: {
    animation: () => require('@assets/exerciseLotties/ANKLING.lottie'),
    drawing: () => require('@assets/exerciseLotties/ANKLING_still.svg'),
  },
  A_SKIP: {
    animation: () => require('@assets/exerciseLotties/A_SKIP.lottie'),
    drawing: () => require('@assets/exerciseLotties/A_SKIP_still.svg'),
  },
  BACK_EXTENSION: {
    animation: () => require('@assets/exerciseLotties/BACK_EXTENSION.lottie'),
    drawing: () => require('@assets/exerciseLotties/BACK_EXTENSION_still.svg'),
  },
  BANDED_DEADBUG: {
    animation: () => require('@assets/exerciseLotties/BANDED_DEADBUG.lottie'),
    drawing: () => require('@assets/exerciseLotties/BANDED_DEADBUG_still.svg'),
  },
  BANDED_FACE_PULLS: {
    animation: () => require('@assets/exerciseLotties/BANDED_FACE_PULLS.lottie'),
    drawing: () => require('@assets/exerciseLotties/BANDED_FACE_PULLS_still.svg'),
  },
  BANDED_HAMSTRING_CURL: {
    animation: () => require('@assets/exerciseLotties/BANDED_HAMSTRING_CURL.lottie'),
    drawing: () => require('@assets/exerciseLotties/BANDED_HAMSTRING_CURL_still.svg'),
  },
  BANDED_KNEE_EXTENSTION: {
    animation: () => require('@assets/exerciseLotties/BANDED_KNEE_EXTENSTION.lottie'),
    drawing: () => require('@assets/exerciseLotties/BANDED_KNEE_EXTENSTION_still.svg'),
  },
  BANDED_KNEE_EXTENSTION_1: {
    animation: () => require('@assets/exerciseLotties/BANDED_KNEE_EXTENSTION_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/BANDED_KNEE_EXTENSTION_1_still.svg'),
  },
  BANDED_SIDE_LUNGE: {
    animation: () => require('@assets/exerciseLotties/BANDED_SIDE_LUNGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/BANDED_SIDE_LUNGE_still.svg'),
  },
  BANDED_TOE_RAISE: {
    animation: () => require('@assets/exerciseLotties/BANDED_TOE_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/BANDED_TOE_RAISE_still.svg'),
  },
  BARBELL_BEHIND_THE_HEAD_SHOULDER_PRESS: {
    animation: () => require('@assets/exerciseLotties/BARBELL_BEHIND_THE_HEAD_SHOULDER_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/BARBELL_BEHIND_THE_HEAD_SHOULDER_PRESS_still.svg'),
  },
  BARBELL_BENCH_PRESS: {
    animation: () => require('@assets/exerciseLotties/BARBELL_BENCH_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/BARBELL_BENCH_PRESS_still.svg'),
  },
  BARBELL_DEADLIFT: {
    animation: () => require('@assets/exerciseLotties/BARBELL_DEADLIFT.lottie'),
    drawing: () => require('@assets/exerciseLotties/BARBELL_DEADLIFT_still.svg'),
  },
  BARBELL_OVERHEAD_LUNGE: {
    animation: () => require('@assets/exerciseLotties/BARBELL_OVERHEAD_LUNGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/BARBELL_OVERHEAD_LUNGE_still.svg'),
  },
  BARBELL_REVERSE_LUNGE: {
    animation: () => require('@assets/exerciseLotties/BARBELL_REVERSE_LUNGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/BARBELL_REVERSE_LUNGE_still.svg'),
  },
  BARBELL_SQUAT: {
    animation: () => require('@assets/exerciseLotties/BARBELL_SQUAT.lottie'),
    drawing: () => require('@assets/exerciseLotties/BARBELL_SQUAT_still.svg'),
  },
  BEAR_CRAWL: {
    animation: () => require('@assets/exerciseLotties/BEAR_CRAWL.lottie'),
    drawing: () => require('@assets/exerciseLotties/BEAR_CRAWL_still.svg'),
  },
  BENT_KNEE_CALF_RAISE: {
    animation: () => require('@assets/exerciseLotties/BENT_KNEE_CALF_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/BENT_KNEE_CALF_RAISE_still.svg'),
  },
  BENT_KNEE_CALF_RAISE_1: {
    animation: () => require('@assets/exerciseLotties/BENT_KNEE_CALF_RAISE_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/BENT_KNEE_CALF_RAISE_1_still.svg'),
  },
  BENT_KNEE_CALF_RAISE_2: {
    animation: () => require('@assets/exerciseLotties/BENT_KNEE_CALF_RAISE_2.lottie'),
    drawing: () => require('@assets/exerciseLotties/BENT_KNEE_CALF_RAISE_2_still.svg'),
  },
  BENT_OVER_ROW: {
    animation: () => require('@assets/exerciseLotties/BENT_OVER_ROW.lottie'),
    drawing: () => require('@assets/exerciseLotties/BENT_OVER_ROW_still.svg'),
  },
  BENT_OVER_ROW_1: {
    animation: () => require('@assets/exerciseLotties/BENT_OVER_ROW_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/BENT_OVER_ROW_1_still.svg'),
  },
  BODYWEIGHT_LUNGE: {
    animation: () => require('@assets/exerciseLotties/BODYWEIGHT_LUNGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/BODYWEIGHT_LUNGE_still.svg'),
  },
  BODYWEIGHT_SQUAT: {
    animation: () => require('@assets/exerciseLotties/BODYWEIGHT_SQUAT.lottie'),
    drawing: () => require('@assets/exerciseLotties/BODYWEIGHT_SQUAT_still.svg'),
  },
  BOX_JUMP: {
    animation: () => require('@assets/exerciseLotties/BOX_JUMP.lottie'),
    drawing: () => require('@assets/exerciseLotties/BOX_JUMP_still.svg'),
  },
  BOX_JUMP_DOWN_TUCK_JUMP: {
    animation: () => require('@assets/exerciseLotties/BOX_JUMP_DOWN_TUCK_JUMP.lottie'),
    drawing: () => require('@assets/exerciseLotties/BOX_JUMP_DOWN_TUCK_JUMP_still.svg'),
  },
  BURPEE: {
    animation: () => require('@assets/exerciseLotties/BURPEE.lottie'),
    drawing: () => require('@assets/exerciseLotties/BURPEE_still.svg'),
  },
  BUTTERFLY_STRETCH: {
    animation: () => require('@assets/exerciseLotties/BUTTERFLY_STRETCH.lottie'),
    drawing: () => require('@assets/exerciseLotties/BUTTERFLY_STRETCH_still.svg'),
  },
  BW_SQUATS_CALF_RAISE: {
    animation: () => require('@assets/exerciseLotties/BW_SQUATS_CALF_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/BW_SQUATS_CALF_RAISE_still.svg'),
  },
  B_SKIP: {
    animation: () => require('@assets/exerciseLotties/B_SKIP.lottie'),
    drawing: () => require('@assets/exerciseLotties/B_SKIP_still.svg'),
  },
  CHILDS_POSE_TO_COBRA: {
    animation: () => require('@assets/exerciseLotties/CHILDS_POSE_TO_COBRA.lottie'),
    drawing: () => require('@assets/exerciseLotties/CHILDS_POSE_TO_COBRA_still.svg'),
  },
  CLAM_SHELLS: {
    animation: () => require('@assets/exerciseLotties/CLAM_SHELLS.lottie'),
    drawing: () => require('@assets/exerciseLotties/CLAM_SHELLS_still.svg'),
  },
  CLAM_SHELLS_1: {
    animation: () => require('@assets/exerciseLotties/CLAM_SHELLS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/CLAM_SHELLS_1_still.svg'),
  },
  CRUNCH_AND_PRESS: {
    animation: () => require('@assets/exerciseLotties/CRUNCH_AND_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/CRUNCH_AND_PRESS_still.svg'),
  },
  CRUNCH_AND_PRESS_1: {
    animation: () => require('@assets/exerciseLotties/CRUNCH_AND_PRESS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/CRUNCH_AND_PRESS_1_still.svg'),
  },
  DEADBUG: {
    animation: () => require('@assets/exerciseLotties/DEADBUG.lottie'),
    drawing: () => require('@assets/exerciseLotties/DEADBUG_still.svg'),
  },
  DEADLIFT: {
    animation: () => require('@assets/exerciseLotties/DEADLIFT.lottie'),
    drawing: () => require('@assets/exerciseLotties/DEADLIFT_still.svg'),
  },
  DEADLIFT_1: {
    animation: () => require('@assets/exerciseLotties/DEADLIFT_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/DEADLIFT_1_still.svg'),
  },
  DEADLIFT_2: {
    animation: () => require('@assets/exerciseLotties/DEADLIFT_2.lottie'),
    drawing: () => require('@assets/exerciseLotties/DEADLIFT_2_still.svg'),
  },
  DIAGONAL_TOE_TAP: {
    animation: () => require('@assets/exerciseLotties/DIAGONAL_TOE_TAP.lottie'),
    drawing: () => require('@assets/exerciseLotties/DIAGONAL_TOE_TAP_still.svg'),
  },
  DL_SKIPPING: {
    animation: () => require('@assets/exerciseLotties/DL_SKIPPING.lottie'),
    drawing: () => require('@assets/exerciseLotties/DL_SKIPPING_still.svg'),
  },
  DOUBLE_ARM_CLEAN: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN_still.svg'),
  },
  DOUBLE_ARM_CLEAN_1: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN_1_still.svg'),
  },
  DOUBLE_ARM_CLEAN_2: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN_2.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN_2_still.svg'),
  },
  DOUBLE_ARM_CLEAN_AND_PRESS: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN_AND_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN_AND_PRESS_still.svg'),
  },
  DOUBLE_ARM_CLEAN_AND_PRESS_1: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN_AND_PRESS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN_AND_PRESS_1_still.svg'),
  },
  DOUBLE_ARM_CLEAN_AND_PRESS_2: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN_AND_PRESS_2.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_ARM_CLEAN_AND_PRESS_2_still.svg'),
  },
  DOUBLE_ARM_SNATCH: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_ARM_SNATCH.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_ARM_SNATCH_still.svg'),
  },
  DOUBLE_ARM_SNATCH_1: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_ARM_SNATCH_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_ARM_SNATCH_1_still.svg'),
  },
  DOUBLE_ARM_SNATCH_2: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_ARM_SNATCH_2.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_ARM_SNATCH_2_still.svg'),
  },
  DOUBLE_LEG_CALF_RAISE_ON_STEP: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_LEG_CALF_RAISE_ON_STEP.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_LEG_CALF_RAISE_ON_STEP_still.svg'),
  },
  DOUBLE_LEG_CALF_RAISE_ON_STEP_1: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_LEG_CALF_RAISE_ON_STEP_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_LEG_CALF_RAISE_ON_STEP_1_still.svg'),
  },
  DOUBLE_LEG_CALF_RAISE_ON_STEP_2: {
    animation: () => require('@assets/exerciseLotties/DOUBLE_LEG_CALF_RAISE_ON_STEP_2.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOUBLE_LEG_CALF_RAISE_ON_STEP_2_still.svg'),
  },
  DOWNWARD_DOG: {
    animation: () => require('@assets/exerciseLotties/DOWNWARD_DOG.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOWNWARD_DOG_still.svg'),
  },
  DOWNWARD_DOG_TOE_TAPS: {
    animation: () => require('@assets/exerciseLotties/DOWNWARD_DOG_TOE_TAPS.lottie'),
    drawing: () => require('@assets/exerciseLotties/DOWNWARD_DOG_TOE_TAPS_still.svg'),
  },
  DUMBBELL_BENCH_PRESS: {
    animation: () => require('@assets/exerciseLotties/DUMBBELL_BENCH_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/DUMBBELL_BENCH_PRESS_still.svg'),
  },
  DUMBBELL_CHEST_FLY: {
    animation: () => require('@assets/exerciseLotties/DUMBBELL_CHEST_FLY.lottie'),
    drawing: () => require('@assets/exerciseLotties/DUMBBELL_CHEST_FLY_still.svg'),
  },
  "FARMER'S_CARRY": {
    animation: () => require("@assets/exerciseLotties/FARMER'S_CARRY.lottie"),
    drawing: () => require("@assets/exerciseLotties/FARMER'S_CARRY_still.svg"),
  },
  "FARMER'S_CARRY_1": {
    animation: () => require("@assets/exerciseLotties/FARMER'S_CARRY_1.lottie"),
    drawing: () => require("@assets/exerciseLotties/FARMER'S_CARRY_1_still.svg"),
  },
  FAST_FEET: {
    animation: () => require('@assets/exerciseLotties/FAST_FEET.lottie'),
    drawing: () => require('@assets/exerciseLotties/FAST_FEET_still.svg'),
  },
  FIGURE_OF_8S: {
    animation: () => require('@assets/exerciseLotties/FIGURE_OF_8S.lottie'),
    drawing: () => require('@assets/exerciseLotties/FIGURE_OF_8S_still.svg'),
  },
  FIRE_HYDRANTS: {
    animation: () => require('@assets/exerciseLotties/FIRE_HYDRANTS.lottie'),
    drawing: () => require('@assets/exerciseLotties/FIRE_HYDRANTS_still.svg'),
  },
  FLOATING_HEEL_DROP: {
    animation: () => require('@assets/exerciseLotties/FLOATING_HEEL_DROP.lottie'),
    drawing: () => require('@assets/exerciseLotties/FLOATING_HEEL_DROP_still.svg'),
  },
  FLOATING_HEEL_DROP_1: {
    animation: () => require('@assets/exerciseLotties/FLOATING_HEEL_DROP_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/FLOATING_HEEL_DROP_1_still.svg'),
  },
  FLOATING_HEEL_DROP_2: {
    animation: () => require('@assets/exerciseLotties/FLOATING_HEEL_DROP_2.lottie'),
    drawing: () => require('@assets/exerciseLotties/FLOATING_HEEL_DROP_2_still.svg'),
  },
  FLOOR_BENCH_PRESS: {
    animation: () => require('@assets/exerciseLotties/FLOOR_BENCH_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/FLOOR_BENCH_PRESS_still.svg'),
  },
  FLOOR_BENCH_PRESS_1: {
    animation: () => require('@assets/exerciseLotties/FLOOR_BENCH_PRESS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/FLOOR_BENCH_PRESS_1_still.svg'),
  },
  FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS: {
    animation: () => require('@assets/exerciseLotties/FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS_still.svg'),
  },
  FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS_1: {
    animation: () => require('@assets/exerciseLotties/FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS_1_still.svg'),
  },
  FLOOR_SEATED_SINGLE_ARM_SHOULDER_PRESS: {
    animation: () => require('@assets/exerciseLotties/FLOOR_SEATED_SINGLE_ARM_SHOULDER_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/FLOOR_SEATED_SINGLE_ARM_SHOULDER_PRESS_still.svg'),
  },
  FLOOR_SEATED_SINGLE_ARM_SHOULDER_PRESS_1: {
    animation: () => require('@assets/exerciseLotties/FLOOR_SEATED_SINGLE_ARM_SHOULDER_PRESS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/FLOOR_SEATED_SINGLE_ARM_SHOULDER_PRESS_1_still.svg'),
  },
  FRONT_LEG_RAISED_LUNGE: {
    animation: () => require('@assets/exerciseLotties/FRONT_LEG_RAISED_LUNGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/FRONT_LEG_RAISED_LUNGE_still.svg'),
  },
  FRONT_SQUAT: {
    animation: () => require('@assets/exerciseLotties/FRONT_SQUAT.lottie'),
    drawing: () => require('@assets/exerciseLotties/FRONT_SQUAT_still.svg'),
  },
  FULL_STAR_JUMPS: {
    animation: () => require('@assets/exerciseLotties/FULL_STAR_JUMPS.lottie'),
    drawing: () => require('@assets/exerciseLotties/FULL_STAR_JUMPS_still.svg'),
  },
  GLUTE_BRIDGE: {
    animation: () => require('@assets/exerciseLotties/GLUTE_BRIDGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/GLUTE_BRIDGE_still.svg'),
  },
  GLUTE_BRIDGE_1: {
    animation: () => require('@assets/exerciseLotties/GLUTE_BRIDGE_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/GLUTE_BRIDGE_1_still.svg'),
  },
  GLUTE_BRIDGE_WITH_WALK_OUT: {
    animation: () => require('@assets/exerciseLotties/GLUTE_BRIDGE_WITH_WALK_OUT.lottie'),
    drawing: () => require('@assets/exerciseLotties/GLUTE_BRIDGE_WITH_WALK_OUT_still.svg'),
  },
  GOBLET_SQUAT: {
    animation: () => require('@assets/exerciseLotties/GOBLET_SQUAT.lottie'),
    drawing: () => require('@assets/exerciseLotties/GOBLET_SQUAT_still.svg'),
  },
  GOBLET_SQUAT_1: {
    animation: () => require('@assets/exerciseLotties/GOBLET_SQUAT_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/GOBLET_SQUAT_1_still.svg'),
  },
  GOOD_MORNINGS: {
    animation: () => require('@assets/exerciseLotties/GOOD_MORNINGS.lottie'),
    drawing: () => require('@assets/exerciseLotties/GOOD_MORNINGS_still.svg'),
  },
  HAMSTRING_SWEEPS: {
    animation: () => require('@assets/exerciseLotties/HAMSTRING_SWEEPS.lottie'),
    drawing: () => require('@assets/exerciseLotties/HAMSTRING_SWEEPS_still.svg'),
  },
  HAMSTRING_WALKOUT: {
    animation: () => require('@assets/exerciseLotties/HAMSTRING_WALKOUT.lottie'),
    drawing: () => require('@assets/exerciseLotties/HAMSTRING_WALKOUT_still.svg'),
  },
  HANGING_KNEE_RAISE: {
    animation: () => require('@assets/exerciseLotties/HANGING_KNEE_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/HANGING_KNEE_RAISE_still.svg'),
  },
  HANGING_LEG_RAISE: {
    animation: () => require('@assets/exerciseLotties/HANGING_LEG_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/HANGING_LEG_RAISE_still.svg'),
  },
  HEEL_KICK_DRILL: {
    animation: () => require('@assets/exerciseLotties/HEEL_KICK_DRILL.lottie'),
    drawing: () => require('@assets/exerciseLotties/HEEL_KICK_DRILL_still.svg'),
  },
  HEEL_WALKS: {
    animation: () => require('@assets/exerciseLotties/HEEL_WALKS.lottie'),
    drawing: () => require('@assets/exerciseLotties/HEEL_WALKS_still.svg'),
  },
  HIGH_KNEE_DRILL: {
    animation: () => require('@assets/exerciseLotties/HIGH_KNEE_DRILL.lottie'),
    drawing: () => require('@assets/exerciseLotties/HIGH_KNEE_DRILL_still.svg'),
  },
  HIGH_KNEE_HUGS: {
    animation: () => require('@assets/exerciseLotties/HIGH_KNEE_HUGS.lottie'),
    drawing: () => require('@assets/exerciseLotties/HIGH_KNEE_HUGS_still.svg'),
  },
  HIP_DROP: {
    animation: () => require('@assets/exerciseLotties/HIP_DROP.lottie'),
    drawing: () => require('@assets/exerciseLotties/HIP_DROP_still.svg'),
  },
  HIP_HITCHES: {
    animation: () => require('@assets/exerciseLotties/HIP_HITCHES.lottie'),
    drawing: () => require('@assets/exerciseLotties/HIP_HITCHES_still.svg'),
  },
  HIP_THRUST: {
    animation: () => require('@assets/exerciseLotties/HIP_THRUST.lottie'),
    drawing: () => require('@assets/exerciseLotties/HIP_THRUST_still.svg'),
  },
  HIP_THRUST_1: {
    animation: () => require('@assets/exerciseLotties/HIP_THRUST_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/HIP_THRUST_1_still.svg'),
  },
  HURDLE_HOPS: {
    animation: () => require('@assets/exerciseLotties/HURDLE_HOPS.lottie'),
    drawing: () => require('@assets/exerciseLotties/HURDLE_HOPS_still.svg'),
  },
  INCLINE_BARBELL_BENCH_PRESS: {
    animation: () => require('@assets/exerciseLotties/INCLINE_BARBELL_BENCH_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/INCLINE_BARBELL_BENCH_PRESS_still.svg'),
  },
  INCLINE_DUMBBELL_BENCH_PRESS: {
    animation: () => require('@assets/exerciseLotties/INCLINE_DUMBBELL_BENCH_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/INCLINE_DUMBBELL_BENCH_PRESS_still.svg'),
  },
  KB_DEADLIFT: {
    animation: () => require('@assets/exerciseLotties/KB_DEADLIFT.lottie'),
    drawing: () => require('@assets/exerciseLotties/KB_DEADLIFT_still.svg'),
  },
  KB_FRONT_RACKED_SQUAT: {
    animation: () => require('@assets/exerciseLotties/KB_FRONT_RACKED_SQUAT.lottie'),
    drawing: () => require('@assets/exerciseLotties/KB_FRONT_RACKED_SQUAT_still.svg'),
  },
  KB_LOPSIDED_SQUAT: {
    animation: () => require('@assets/exerciseLotties/KB_LOPSIDED_SQUAT.lottie'),
    drawing: () => require('@assets/exerciseLotties/KB_LOPSIDED_SQUAT_still.svg'),
  },
  KB_STRAIGHT_LEG_DEADLIFT: {
    animation: () => require('@assets/exerciseLotties/KB_STRAIGHT_LEG_DEADLIFT.lottie'),
    drawing: () => require('@assets/exerciseLotties/KB_STRAIGHT_LEG_DEADLIFT_still.svg'),
  },
  KB_SWINGS: {
    animation: () => require('@assets/exerciseLotties/KB_SWINGS.lottie'),
    drawing: () => require('@assets/exerciseLotties/KB_SWINGS_still.svg'),
  },
  KNEELING_HIP_FLEXOR: {
    animation: () => require('@assets/exerciseLotties/KNEELING_HIP_FLEXOR.lottie'),
    drawing: () => require('@assets/exerciseLotties/KNEELING_HIP_FLEXOR_still.svg'),
  },
  KNEE_DRIVE: {
    animation: () => require('@assets/exerciseLotties/KNEE_DRIVE.lottie'),
    drawing: () => require('@assets/exerciseLotties/KNEE_DRIVE_still.svg'),
  },
  LATERAL_LEG_RAISE: {
    animation: () => require('@assets/exerciseLotties/LATERAL_LEG_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/LATERAL_LEG_RAISE_still.svg'),
  },
  LATERAL_WALK: {
    animation: () => require('@assets/exerciseLotties/LATERAL_WALK.lottie'),
    drawing: () => require('@assets/exerciseLotties/LATERAL_WALK_still.svg'),
  },
  LATERAL_WALK_1: {
    animation: () => require('@assets/exerciseLotties/LATERAL_WALK_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/LATERAL_WALK_1_still.svg'),
  },
  LL_COPENHAGEN_PLANK: {
    animation: () => require('@assets/exerciseLotties/LL_COPENHAGEN_PLANK.lottie'),
    drawing: () => require('@assets/exerciseLotties/LL_COPENHAGEN_PLANK_still.svg'),
  },
  LUNGE_AND_PRESS: {
    animation: () => require('@assets/exerciseLotties/LUNGE_AND_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/LUNGE_AND_PRESS_still.svg'),
  },
  LUNGE_AND_PRESS_1: {
    animation: () => require('@assets/exerciseLotties/LUNGE_AND_PRESS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/LUNGE_AND_PRESS_1_still.svg'),
  },
  LUNGE_CALF_RAISE: {
    animation: () => require('@assets/exerciseLotties/LUNGE_CALF_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/LUNGE_CALF_RAISE_still.svg'),
  },
  LUNGE_HOLD_CALF_RAISE: {
    animation: () => require('@assets/exerciseLotties/LUNGE_HOLD_CALF_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/LUNGE_HOLD_CALF_RAISE_still.svg'),
  },
  LYING_GLUTE_STRETCH: {
    animation: () => require('@assets/exerciseLotties/LYING_GLUTE_STRETCH.lottie'),
    drawing: () => require('@assets/exerciseLotties/LYING_GLUTE_STRETCH_still.svg'),
  },
  MOUNTAIN_CLIMBER: {
    animation: () => require('@assets/exerciseLotties/MOUNTAIN_CLIMBER.lottie'),
    drawing: () => require('@assets/exerciseLotties/MOUNTAIN_CLIMBER_still.svg'),
  },
  NORDIC_CURL: {
    animation: () => require('@assets/exerciseLotties/NORDIC_CURL.lottie'),
    drawing: () => require('@assets/exerciseLotties/NORDIC_CURL_still.svg'),
  },
  OVERHEAD_SQUAT: {
    animation: () => require('@assets/exerciseLotties/OVERHEAD_SQUAT.lottie'),
    drawing: () => require('@assets/exerciseLotties/OVERHEAD_SQUAT_still.svg'),
  },
  PLANK: {
    animation: () => require('@assets/exerciseLotties/PLANK.lottie'),
    drawing: () => require('@assets/exerciseLotties/PLANK_still.svg'),
  },
  PLANK_ON_SWISSBALL: {
    animation: () => require('@assets/exerciseLotties/PLANK_ON_SWISSBALL.lottie'),
    drawing: () => require('@assets/exerciseLotties/PLANK_ON_SWISSBALL_still.svg'),
  },
  PLANK_PULL_THROUGH: {
    animation: () => require('@assets/exerciseLotties/PLANK_PULL_THROUGH.lottie'),
    drawing: () => require('@assets/exerciseLotties/PLANK_PULL_THROUGH_still.svg'),
  },
  PLANK_PULL_THROUGH_1: {
    animation: () => require('@assets/exerciseLotties/PLANK_PULL_THROUGH_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/PLANK_PULL_THROUGH_1_still.svg'),
  },
  PLANK_TWIST: {
    animation: () => require('@assets/exerciseLotties/PLANK_TWIST.lottie'),
    drawing: () => require('@assets/exerciseLotties/PLANK_TWIST_still.svg'),
  },
  POGO_JUMPS: {
    animation: () => require('@assets/exerciseLotties/POGO_JUMPS.lottie'),
    drawing: () => require('@assets/exerciseLotties/POGO_JUMPS_still.svg'),
  },
  'PRESS-UP_POSITION_WITH_SINGLE_ARM_EXTENSIONS': {
    animation: () => require('@assets/exerciseLotties/PRESS-UP_POSITION_WITH_SINGLE_ARM_EXTENSIONS.lottie'),
    drawing: () => require('@assets/exerciseLotties/PRESS-UP_POSITION_WITH_SINGLE_ARM_EXTENSIONS_still.svg'),
  },
  PRESS_UP: {
    animation: () => require('@assets/exerciseLotties/PRESS_UP.lottie'),
    drawing: () => require('@assets/exerciseLotties/PRESS_UP_still.svg'),
  },
  PRESS_UP_POSITION_DIAGONAL_TOE_TAP: {
    animation: () => require('@assets/exerciseLotties/PRESS_UP_POSITION_DIAGONAL_TOE_TAP.lottie'),
    drawing: () => require('@assets/exerciseLotties/PRESS_UP_POSITION_DIAGONAL_TOE_TAP_still.svg'),
  },
  PRESS_UP_POSITION_SHOULDER_TAP: {
    animation: () => require('@assets/exerciseLotties/PRESS_UP_POSITION_SHOULDER_TAP.lottie'),
    drawing: () => require('@assets/exerciseLotties/PRESS_UP_POSITION_SHOULDER_TAP_still.svg'),
  },
  PRESS_UP_POSITION_WALK_OUT: {
    animation: () => require('@assets/exerciseLotties/PRESS_UP_POSITION_WALK_OUT.lottie'),
    drawing: () => require('@assets/exerciseLotties/PRESS_UP_POSITION_WALK_OUT_still.svg'),
  },
  PULL_UP: {
    animation: () => require('@assets/exerciseLotties/PULL_UP.lottie'),
    drawing: () => require('@assets/exerciseLotties/PULL_UP_still.svg'),
  },
  PUSH_PRESS: {
    animation: () => require('@assets/exerciseLotties/PUSH_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/PUSH_PRESS_still.svg'),
  },
  REAR_LEG_RAISED_LUNGE: {
    animation: () => require('@assets/exerciseLotties/REAR_LEG_RAISED_LUNGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/REAR_LEG_RAISED_LUNGE_still.svg'),
  },
  REVERSE_FLY: {
    animation: () => require('@assets/exerciseLotties/REVERSE_FLY.lottie'),
    drawing: () => require('@assets/exerciseLotties/REVERSE_FLY_still.svg'),
  },
  REVERSE_LUNGE: {
    animation: () => require('@assets/exerciseLotties/REVERSE_LUNGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/REVERSE_LUNGE_still.svg'),
  },
  REVERSE_LUNGE_1: {
    animation: () => require('@assets/exerciseLotties/REVERSE_LUNGE_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/REVERSE_LUNGE_1_still.svg'),
  },
  ROLL_DOWN: {
    animation: () => require('@assets/exerciseLotties/ROLL_DOWN.lottie'),
    drawing: () => require('@assets/exerciseLotties/ROLL_DOWN_still.svg'),
  },
  ROLL_DOWN_1: {
    animation: () => require('@assets/exerciseLotties/ROLL_DOWN_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/ROLL_DOWN_1_still.svg'),
  },
  RUSSIAN_TWIST: {
    animation: () => require('@assets/exerciseLotties/RUSSIAN_TWIST.lottie'),
    drawing: () => require('@assets/exerciseLotties/RUSSIAN_TWIST_still.svg'),
  },
  RUSSIAN_TWIST_1: {
    animation: () => require('@assets/exerciseLotties/RUSSIAN_TWIST_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/RUSSIAN_TWIST_1_still.svg'),
  },
  RUSSIAN_TWIST_2: {
    animation: () => require('@assets/exerciseLotties/RUSSIAN_TWIST_2.lottie'),
    drawing: () => require('@assets/exerciseLotties/RUSSIAN_TWIST_2_still.svg'),
  },
  SEATED_BARBELL_PRESS: {
    animation: () => require('@assets/exerciseLotties/SEATED_BARBELL_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/SEATED_BARBELL_PRESS_still.svg'),
  },
  SEATED_CALF_RAISE: {
    animation: () => require('@assets/exerciseLotties/SEATED_CALF_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/SEATED_CALF_RAISE_still.svg'),
  },
  SEATED_CALF_RAISE_1: {
    animation: () => require('@assets/exerciseLotties/SEATED_CALF_RAISE_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/SEATED_CALF_RAISE_1_still.svg'),
  },
  SEATED_START_BOX_JUMP: {
    animation: () => require('@assets/exerciseLotties/SEATED_START_BOX_JUMP.lottie'),
    drawing: () => require('@assets/exerciseLotties/SEATED_START_BOX_JUMP_still.svg'),
  },
  'SHOULDER-FOCUSED_PRESS_UPS': {
    animation: () => require('@assets/exerciseLotties/SHOULDER-FOCUSED_PRESS_UPS.lottie'),
    drawing: () => require('@assets/exerciseLotties/SHOULDER-FOCUSED_PRESS_UPS_still.svg'),
  },
  SIDEPLANK_HIP_FLEXORS: {
    animation: () => require('@assets/exerciseLotties/SIDEPLANK_HIP_FLEXORS.lottie'),
    drawing: () => require('@assets/exerciseLotties/SIDEPLANK_HIP_FLEXORS_still.svg'),
  },
  SIDEPLANK_HIP_FLEXORS_1: {
    animation: () => require('@assets/exerciseLotties/SIDEPLANK_HIP_FLEXORS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/SIDEPLANK_HIP_FLEXORS_1_still.svg'),
  },
  SIDE_LEG_SWINGS: {
    animation: () => require('@assets/exerciseLotties/SIDE_LEG_SWINGS.lottie'),
    drawing: () => require('@assets/exerciseLotties/SIDE_LEG_SWINGS_still.svg'),
  },
  SIDE_LUNGE: {
    animation: () => require('@assets/exerciseLotties/SIDE_LUNGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/SIDE_LUNGE_still.svg'),
  },
  SIDE_PLANK: {
    animation: () => require('@assets/exerciseLotties/SIDE_PLANK.lottie'),
    drawing: () => require('@assets/exerciseLotties/SIDE_PLANK_still.svg'),
  },
  SIDE_PLANK_LEG_RAISE: {
    animation: () => require('@assets/exerciseLotties/SIDE_PLANK_LEG_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/SIDE_PLANK_LEG_RAISE_still.svg'),
  },
  SIDE_PLANK_LEG_RAISE_1: {
    animation: () => require('@assets/exerciseLotties/SIDE_PLANK_LEG_RAISE_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/SIDE_PLANK_LEG_RAISE_1_still.svg'),
  },
  SINGLE_ARM_BENCH_PRESS: {
    animation: () => require('@assets/exerciseLotties/SINGLE_ARM_BENCH_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_ARM_BENCH_PRESS_still.svg'),
  },
  SINGLE_ARM_CLEAN: {
    animation: () => require('@assets/exerciseLotties/SINGLE_ARM_CLEAN.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_ARM_CLEAN_still.svg'),
  },
  SINGLE_ARM_CLEAN_1: {
    animation: () => require('@assets/exerciseLotties/SINGLE_ARM_CLEAN_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_ARM_CLEAN_1_still.svg'),
  },
  SINGLE_ARM_CLEAN_AND_PRESS: {
    animation: () => require('@assets/exerciseLotties/SINGLE_ARM_CLEAN_AND_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_ARM_CLEAN_AND_PRESS_still.svg'),
  },
  SINGLE_ARM_CLEAN_AND_PRESS_1: {
    animation: () => require('@assets/exerciseLotties/SINGLE_ARM_CLEAN_AND_PRESS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_ARM_CLEAN_AND_PRESS_1_still.svg'),
  },
  SINGLE_ARM_ROW: {
    animation: () => require('@assets/exerciseLotties/SINGLE_ARM_ROW.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_ARM_ROW_still.svg'),
  },
  SINGLE_ARM_ROW_1: {
    animation: () => require('@assets/exerciseLotties/SINGLE_ARM_ROW_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_ARM_ROW_1_still.svg'),
  },
  SINGLE_ARM_SNATCH: {
    animation: () => require('@assets/exerciseLotties/SINGLE_ARM_SNATCH.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_ARM_SNATCH_still.svg'),
  },
  SINGLE_ARM_SNATCH_1: {
    animation: () => require('@assets/exerciseLotties/SINGLE_ARM_SNATCH_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_ARM_SNATCH_1_still.svg'),
  },
  SINGLE_LEG_BARBELL_CALF_RAISE: {
    animation: () => require('@assets/exerciseLotties/SINGLE_LEG_BARBELL_CALF_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_LEG_BARBELL_CALF_RAISE_still.svg'),
  },
  SINGLE_LEG_CALF_RAISE: {
    animation: () => require('@assets/exerciseLotties/SINGLE_LEG_CALF_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_LEG_CALF_RAISE_still.svg'),
  },
  SINGLE_LEG_CALF_RAISE_1: {
    animation: () => require('@assets/exerciseLotties/SINGLE_LEG_CALF_RAISE_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_LEG_CALF_RAISE_1_still.svg'),
  },
  SINGLE_LEG_GLUTE_BRIDGE: {
    animation: () => require('@assets/exerciseLotties/SINGLE_LEG_GLUTE_BRIDGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_LEG_GLUTE_BRIDGE_still.svg'),
  },
  SINGLE_LEG_HAMSTRING_BRIDGE: {
    animation: () => require('@assets/exerciseLotties/SINGLE_LEG_HAMSTRING_BRIDGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_LEG_HAMSTRING_BRIDGE_still.svg'),
  },
  SINGLE_LEG_RAISED_HIP_THRUST: {
    animation: () => require('@assets/exerciseLotties/SINGLE_LEG_RAISED_HIP_THRUST.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_LEG_RAISED_HIP_THRUST_still.svg'),
  },
  SINGLE_LEG_SQUAT: {
    animation: () => require('@assets/exerciseLotties/SINGLE_LEG_SQUAT.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_LEG_SQUAT_still.svg'),
  },
  SINGLE_LEG_STRAIGHT_LEG_DEADLIFT: {
    animation: () => require('@assets/exerciseLotties/SINGLE_LEG_STRAIGHT_LEG_DEADLIFT.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_LEG_STRAIGHT_LEG_DEADLIFT_still.svg'),
  },
  SINGLE_LEG_STRAIGHT_LEG_DEADLIFT_1: {
    animation: () => require('@assets/exerciseLotties/SINGLE_LEG_STRAIGHT_LEG_DEADLIFT_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/SINGLE_LEG_STRAIGHT_LEG_DEADLIFT_1_still.svg'),
  },
  SL_BOX_JUMP: {
    animation: () => require('@assets/exerciseLotties/SL_BOX_JUMP.lottie'),
    drawing: () => require('@assets/exerciseLotties/SL_BOX_JUMP_still.svg'),
  },
  SL_COPENHAGEN_PLANK: {
    animation: () => require('@assets/exerciseLotties/SL_COPENHAGEN_PLANK.lottie'),
    drawing: () => require('@assets/exerciseLotties/SL_COPENHAGEN_PLANK_still.svg'),
  },
  SL_DB_RDL_KNEE_DRIVE: {
    animation: () => require('@assets/exerciseLotties/SL_DB_RDL_KNEE_DRIVE.lottie'),
    drawing: () => require('@assets/exerciseLotties/SL_DB_RDL_KNEE_DRIVE_still.svg'),
  },
  SL_DB_RDL_KNEE_DRIVE_1: {
    animation: () => require('@assets/exerciseLotties/SL_DB_RDL_KNEE_DRIVE_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/SL_DB_RDL_KNEE_DRIVE_1_still.svg'),
  },
  SL_ISO_HAMSTRING_HOLD: {
    animation: () => require('@assets/exerciseLotties/SL_ISO_HAMSTRING_HOLD.lottie'),
    drawing: () => require('@assets/exerciseLotties/SL_ISO_HAMSTRING_HOLD_still.svg'),
  },
  SL_ISO_HAMSTRING_HOLD_1: {
    animation: () => require('@assets/exerciseLotties/SL_ISO_HAMSTRING_HOLD_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/SL_ISO_HAMSTRING_HOLD_1_still.svg'),
  },
  SQUAT_THRUSTS: {
    animation: () => require('@assets/exerciseLotties/SQUAT_THRUSTS.lottie'),
    drawing: () => require('@assets/exerciseLotties/SQUAT_THRUSTS_still.svg'),
  },
  SQUAT_TO_CALF_RAISE: {
    animation: () => require('@assets/exerciseLotties/SQUAT_TO_CALF_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/SQUAT_TO_CALF_RAISE_still.svg'),
  },
  STAGGERED_HIP_THURSTS: {
    animation: () => require('@assets/exerciseLotties/STAGGERED_HIP_THURSTS.lottie'),
    drawing: () => require('@assets/exerciseLotties/STAGGERED_HIP_THURSTS_still.svg'),
  },
  STAGGERED_HIP_THURSTS_1: {
    animation: () => require('@assets/exerciseLotties/STAGGERED_HIP_THURSTS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/STAGGERED_HIP_THURSTS_1_still.svg'),
  },
  STAGGERED_RDLS: {
    animation: () => require('@assets/exerciseLotties/STAGGERED_RDLS.lottie'),
    drawing: () => require('@assets/exerciseLotties/STAGGERED_RDLS_still.svg'),
  },
  STAGGERED_RDLS_1: {
    animation: () => require('@assets/exerciseLotties/STAGGERED_RDLS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/STAGGERED_RDLS_1_still.svg'),
  },
  STANDING_BARBELL_PRESS: {
    animation: () => require('@assets/exerciseLotties/STANDING_BARBELL_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_BARBELL_PRESS_still.svg'),
  },
  STANDING_DOUBLE_ARM_SHOULDER_PRESS: {
    animation: () => require('@assets/exerciseLotties/STANDING_DOUBLE_ARM_SHOULDER_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_DOUBLE_ARM_SHOULDER_PRESS_still.svg'),
  },
  STANDING_DOUBLE_ARM_SHOULDER_PRESS_1: {
    animation: () => require('@assets/exerciseLotties/STANDING_DOUBLE_ARM_SHOULDER_PRESS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_DOUBLE_ARM_SHOULDER_PRESS_1_still.svg'),
  },
  STANDING_FRONT_RAISE: {
    animation: () => require('@assets/exerciseLotties/STANDING_FRONT_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_FRONT_RAISE_still.svg'),
  },
  STANDING_FRONT_RAISE_1: {
    animation: () => require('@assets/exerciseLotties/STANDING_FRONT_RAISE_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_FRONT_RAISE_1_still.svg'),
  },
  STANDING_MARCH: {
    animation: () => require('@assets/exerciseLotties/STANDING_MARCH.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_MARCH_still.svg'),
  },
  STANDING_MARCH_1: {
    animation: () => require('@assets/exerciseLotties/STANDING_MARCH_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_MARCH_1_still.svg'),
  },
  STANDING_SIDE_BEND: {
    animation: () => require('@assets/exerciseLotties/STANDING_SIDE_BEND.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_SIDE_BEND_still.svg'),
  },
  STANDING_SIDE_BEND_1: {
    animation: () => require('@assets/exerciseLotties/STANDING_SIDE_BEND_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_SIDE_BEND_1_still.svg'),
  },
  STANDING_SIDE_RAISE: {
    animation: () => require('@assets/exerciseLotties/STANDING_SIDE_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_SIDE_RAISE_still.svg'),
  },
  STANDING_SIDE_RAISE_1: {
    animation: () => require('@assets/exerciseLotties/STANDING_SIDE_RAISE_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_SIDE_RAISE_1_still.svg'),
  },
  STANDING_SINGLE_ARM_SHOULDER_PRESS: {
    animation: () => require('@assets/exerciseLotties/STANDING_SINGLE_ARM_SHOULDER_PRESS.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_SINGLE_ARM_SHOULDER_PRESS_still.svg'),
  },
  STANDING_SINGLE_ARM_SHOULDER_PRESS_1: {
    animation: () => require('@assets/exerciseLotties/STANDING_SINGLE_ARM_SHOULDER_PRESS_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/STANDING_SINGLE_ARM_SHOULDER_PRESS_1_still.svg'),
  },
  STATIC_LUNGE: {
    animation: () => require('@assets/exerciseLotties/STATIC_LUNGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/STATIC_LUNGE_still.svg'),
  },
  STATIC_LUNGE_1: {
    animation: () => require('@assets/exerciseLotties/STATIC_LUNGE_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/STATIC_LUNGE_1_still.svg'),
  },
  STEP_DOWN: {
    animation: () => require('@assets/exerciseLotties/STEP_DOWN.lottie'),
    drawing: () => require('@assets/exerciseLotties/STEP_DOWN_still.svg'),
  },
  STEP_UP: {
    animation: () => require('@assets/exerciseLotties/STEP_UP.lottie'),
    drawing: () => require('@assets/exerciseLotties/STEP_UP_still.svg'),
  },
  STEP_UP_AND_KNEE_DRIVE: {
    animation: () => require('@assets/exerciseLotties/STEP_UP_AND_KNEE_DRIVE.lottie'),
    drawing: () => require('@assets/exerciseLotties/STEP_UP_AND_KNEE_DRIVE_still.svg'),
  },
  STRAIGHT_LEG_DEADLIFT: {
    animation: () => require('@assets/exerciseLotties/STRAIGHT_LEG_DEADLIFT.lottie'),
    drawing: () => require('@assets/exerciseLotties/STRAIGHT_LEG_DEADLIFT_still.svg'),
  },
  STRAIGHT_LEG_RAISE: {
    animation: () => require('@assets/exerciseLotties/STRAIGHT_LEG_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/STRAIGHT_LEG_RAISE_still.svg'),
  },
  SUMO_DEADLIFT: {
    animation: () => require('@assets/exerciseLotties/SUMO_DEADLIFT.lottie'),
    drawing: () => require('@assets/exerciseLotties/SUMO_DEADLIFT_still.svg'),
  },
  SUPERMAN: {
    animation: () => require('@assets/exerciseLotties/SUPERMAN.lottie'),
    drawing: () => require('@assets/exerciseLotties/SUPERMAN_still.svg'),
  },
  SWISSBALL_BACK_EXTENSION: {
    animation: () => require('@assets/exerciseLotties/SWISSBALL_BACK_EXTENSION.lottie'),
    drawing: () => require('@assets/exerciseLotties/SWISSBALL_BACK_EXTENSION_still.svg'),
  },
  SWISSBALL_HIGH_PLANK: {
    animation: () => require('@assets/exerciseLotties/SWISSBALL_HIGH_PLANK.lottie'),
    drawing: () => require('@assets/exerciseLotties/SWISSBALL_HIGH_PLANK_still.svg'),
  },
  SWISSBALL_STIR_POT: {
    animation: () => require('@assets/exerciseLotties/SWISSBALL_STIR_POT.lottie'),
    drawing: () => require('@assets/exerciseLotties/SWISSBALL_STIR_POT_still.svg'),
  },
  THROACIC_ROTATION: {
    animation: () => require('@assets/exerciseLotties/THROACIC_ROTATION.lottie'),
    drawing: () => require('@assets/exerciseLotties/THROACIC_ROTATION_still.svg'),
  },
  THRUSTER: {
    animation: () => require('@assets/exerciseLotties/THRUSTER.lottie'),
    drawing: () => require('@assets/exerciseLotties/THRUSTER_still.svg'),
  },
  THRUSTER_1: {
    animation: () => require('@assets/exerciseLotties/THRUSTER_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/THRUSTER_1_still.svg'),
  },
  THRUSTER_2: {
    animation: () => require('@assets/exerciseLotties/THRUSTER_2.lottie'),
    drawing: () => require('@assets/exerciseLotties/THRUSTER_2_still.svg'),
  },
  TOE_SCRUNCHES: {
    animation: () => require('@assets/exerciseLotties/TOE_SCRUNCHES.lottie'),
    drawing: () => require('@assets/exerciseLotties/TOE_SCRUNCHES_still.svg'),
  },
  TOE_WALKS: {
    animation: () => require('@assets/exerciseLotties/TOE_WALKS.lottie'),
    drawing: () => require('@assets/exerciseLotties/TOE_WALKS_still.svg'),
  },
  TRAVELLING_PRESS_UP_WALK_OUT: {
    animation: () => require('@assets/exerciseLotties/TRAVELLING_PRESS_UP_WALK_OUT.lottie'),
    drawing: () => require('@assets/exerciseLotties/TRAVELLING_PRESS_UP_WALK_OUT_still.svg'),
  },
  TRICEP_DIP: {
    animation: () => require('@assets/exerciseLotties/TRICEP_DIP.lottie'),
    drawing: () => require('@assets/exerciseLotties/TRICEP_DIP_still.svg'),
  },
  WALKING_CALF_RAISES: {
    animation: () => require('@assets/exerciseLotties/WALKING_CALF_RAISES.lottie'),
    drawing: () => require('@assets/exerciseLotties/WALKING_CALF_RAISES_still.svg'),
  },
  WALKING_CALF_RAISES_1: {
    animation: () => require('@assets/exerciseLotties/WALKING_CALF_RAISES_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/WALKING_CALF_RAISES_1_still.svg'),
  },
  WALKING_LUNGE: {
    animation: () => require('@assets/exerciseLotties/WALKING_LUNGE.lottie'),
    drawing: () => require('@assets/exerciseLotties/WALKING_LUNGE_still.svg'),
  },
  WALKING_LUNGE_1: {
    animation: () => require('@assets/exerciseLotties/WALKING_LUNGE_1.lottie'),
    drawing: () => require('@assets/exerciseLotties/WALKING_LUNGE_1_still.svg'),
  },
  WALKING_LUNGE_2: {
    animation: () => require('@assets/exerciseLotties/WALKING_LUNGE_2.lottie'),
    drawing: () => require('@assets/exerciseLotties/WALKING_LUNGE_2_still.svg'),
  },
  YWT_RAISE: {
    animation: () => require('@assets/exerciseLotties/YWT_RAISE.lottie'),
    drawing: () => require('@assets/exerciseLotties/YWT_RAISE_still.svg'),
  },
};
