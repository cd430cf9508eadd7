import { Coach } from '@/api/enums';
import { strings } from '@/text';
import { type AppLocalImage, getLocalImage, type PictureSource } from '@/ui/localImages';

import { COACH_LINKS, COACH_VIDEO_ID_MAP, type CoachLinks } from './sampleContent';

export interface CoachInfo {
  name: string;
  shortName: string;
  image?: PictureSource;
}

/** All that a coach's own page shows. */
export interface CoachScreenParams extends CoachLinks {
  name: string;
  subtitle: string;
  image?: PictureSource;
  /** Without it a coach has no page. */
  imageSquare?: PictureSource;
  background: string;
  about: string;
  videoId?: string;
}

const coaches = Object.values(Coach);

const tableOf = <Entry>(entryOf: (coach: Coach) => Entry) =>
  Object.fromEntries(coaches.map((coach) => [coach, entryOf(coach)])) as Record<Coach, Entry>;

export const COACH_IMAGE_MAP = tableOf((coach) => `${coach}_PROFILE` as const);

export const COACH_STRING_MAP = tableOf((coach) => {
  const key = coach.toLowerCase() as Lowercase<Coach>;
  const { trainIntroCoachScreen: names, meetCoachScreen: stories } = strings;
  return {
    name: names[`${key}Name`],
    shortName: names[`${key}ShortName`],
    subtitle: names[`${key}Subtitle`],
    background: stories[`${key}Background`],
    about: stories[`${key}About`],
  };
});

type AnyCoach = Coach | null | undefined;

/** The head coach speaks where the server names nobody, or somebody whom this version of the app doesn't know. */
const known = (coach: AnyCoach): Coach => (coach && coaches.includes(coach) ? coach : Coach.Zuvo);

export function getCoachInfo(coach: AnyCoach): CoachInfo {
  const { name, shortName } = COACH_STRING_MAP[known(coach)];
  return { name, shortName, image: getLocalImage(COACH_IMAGE_MAP[known(coach)]) };
}

export function getCoachScreenParams(coach: AnyCoach): CoachScreenParams {
  const id = known(coach);
  const { shortName: _, ...texts } = COACH_STRING_MAP[id];
  const imageSquare = getLocalImage(`${id}_PROFILE_SQUARE` as AppLocalImage);
  const videoId = COACH_VIDEO_ID_MAP[id];
  return {
    ...texts,
    image: getLocalImage(COACH_IMAGE_MAP[id]),
    ...(imageSquare !== undefined && { imageSquare }),
    ...(videoId && { videoId }),
    ...COACH_LINKS[id],
  };
}
