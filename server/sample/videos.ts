/**
 * Sample content: what the hosted services' videos show. A video is made of films that last a few seconds and end as
 * they began, so that it can go on with one for as long as an exercise takes.
 */
import { CLASS_SECONDS, CLASSES } from '../workout/classes.ts';
import { EXERCISE_VIDEOS, exerciseById } from '../workout/exercises.ts';
import { ROUTINE_VIDEOS, ROUTINES } from '../workout/routines.ts';

export const FILM_SECONDS = 5;

interface Scene {
  /** An exercise or a coach. */
  film: string;
  seconds: number;
}

/** On the one side and then on the other, where it has two. */
const exercise = (film: string, seconds: number, perSide = false): Scene[] =>
  (perSide ? [film, `${film}~turned`] : [film]).map((side) => ({ film: side, seconds }));

const routine = (type: keyof typeof ROUTINES) =>
  ROUTINES[type].flatMap(([id, , seconds, , perSide]) => exercise(id, seconds, perSide));

function classScenes(ids: readonly string[]): Scene[] {
  const round = ids.flatMap((id) => {
    const { perSide } = exerciseById(id);
    return exercise(id, perSide ? 30 : 60, perSide);
  });
  return Array.from({ length: CLASS_SECONDS / 60 / ids.length }, () => round).flat();
}

const videos = new Map<string, Scene[]>([
  ...Object.entries(ROUTINE_VIDEOS).map(([type, video]): [string, Scene[]] => [
    video,
    routine(type as keyof typeof ROUTINES),
  ]),
  ...Object.entries(EXERCISE_VIDEOS).map(([id, video]): [string, Scene[]] => [video, exercise(id, 20)]),
  ...Object.entries(CLASSES).flatMap(([type, classes]) =>
    classes.map(({ exercises }, index): [string, Scene[]] => [
      `kv-${type.toLowerCase()}-${index + 1}`,
      classScenes(exercises),
    ]),
  ),
  ...Object.entries({
    'kv-ravk-002': 'ravik',
    'kv-mrto-003': 'mirto',
    'kv-snve-004': 'sanve',
    'kv-kiru-005': 'kiru',
    'kv-luma-006': 'luma',
    'kv-prdn-007': 'parden',
    'kv-easy-102': 'kiru',
    'kv-intv-103': 'sanve',
    'kv-hill-104': 'mirto',
  }).map(([video, coach]): [string, Scene[]] => [video, speech(coach)]),
]);

function speech(film: string): Scene[] {
  return [{ film, seconds: 30 }];
}

/** The head coach speaks wherever nobody else does. */
export const scenesOf = (video: string): readonly Scene[] => videos.get(video) ?? speech('zuvo');

export const FILMS = [...new Set(['zuvo', ...[...videos.values()].flat().map(({ film }) => film)])];
