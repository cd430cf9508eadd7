import type { AnimationSource } from '@/platform/animation';
import type { PictureSource } from '@/ui/localImages';

import { EXERCISE_FILES } from './exerciseFiles';

const filesOf = (id: string | null | undefined) =>
  id && Object.hasOwn(EXERCISE_FILES, id) ? EXERCISE_FILES[id] : undefined;

/** Nothing for an id that the app has no animation for. Ids are compared letter by letter. */
export const getExerciseLottie = (id: string | null | undefined): AnimationSource | undefined =>
  filesOf(id)?.animation();

/** The still drawing. Its file is read when it is first shown. */
export const importExerciseSvg = (id: string | null | undefined): PictureSource | undefined => filesOf(id)?.drawing();
