import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const here = import.meta.dirname;
const FILES = {
  photo: join(here, 'photos/'),
  avatar: join(here, '../../assets/images/accounts/account'),
  artwork: join(here, 'artwork/'),
};

/** What the community's runners have photographed, as `npm run draw` makes it, with each one's height. */
const PHOTOS = {
  firstLight: 'first-light-1350',
  bridge: 'over-the-bridge-720',
  snow: 'snow-day-1080',
  sea: 'down-by-the-sea-720',
  track: 'track-night-810',
  woods: 'woods-1350',
  gang: 'the-whole-gang-810',
  city: 'city-lights-1080',
  harvest: 'harvest-720',
  summit: 'summit-1350',
} as const;
export type PhotoName = keyof typeof PHOTOS;

const WIDTH = 1080;

export const photoKey = (name: PhotoName) => `photo-${PHOTOS[name]}`;
export const avatarKey = (number: number) => `avatar-${number}`;
/** Of a tip, a space or a race. */
export const artworkKey = (name: string) => `artwork-${name}`;

/** Its sizes are files of their own, as on the hosted service. */
export function photoOf(key: string) {
  const height = Number(/^photo-.+-(\d+)$/.exec(key)?.[1]);
  if (!height) return undefined;
  return {
    variants: { THUMBNAIL: `${key}-160`, ORIGINAL: `${key}-1080`, TWO_X: `${key}-720`, THREE_X: `${key}-1080` },
    dimensions: { width: WIDTH, height },
  };
}

export function samplePicture(id: string): Buffer | undefined {
  const [, kind, name] = /^(photo|avatar|artwork)-([a-z0-9-]+)$/.exec(id) ?? [];
  const file = kind && `${FILES[kind as keyof typeof FILES]}${name}.webp`;
  return file && existsSync(file) ? readFileSync(file) : undefined;
}
