import { backdrops } from './backdrops.ts';
import { palettes } from './palettes.ts';
import { hairs, kit, skins } from './people.ts';
import type { Picture } from './picture.ts';
import { portrait, type Sitter } from './portrait.ts';
import { finish, glow, wash } from './scenery.ts';
import { box, place } from './shapes.ts';

type Colors = readonly [string, string];
const grounds: readonly Colors[] = [
  ['#FFD3A6', '#F07561'],
  ['#BDEFD3', '#30B9A9'],
  ['#D9CFF2', '#6A57C9'],
  ['#CFE6FF', '#4C89FF'],
  ['#FFE9B0', '#FFBF44'],
  ['#FFC9C0', '#CF2C6A'],
];

/** A portrait that fills a square; shown as a circle nearly everywhere. */
const square = (sitter: Sitter, side: number, ground: Colors) =>
  wash(box(0, 0, side, side), ground) + place(portrait(sitter), side / 2, side * 0.47, side / 206);

interface Coach extends Sitter {
  /** Where the large portrait is set; a coach without a page of their own has none. */
  scene?: readonly [keyof typeof backdrops, keyof typeof palettes];
}

/** Invented people, like everything the app says about them. */
export const coaches = {
  zuvo: {
    skin: skins[0],
    hair: hairs.black,
    hairStyle: 'crop',
    beard: 'full',
    jaw: 'square',
    top: kit.sienna,
    collar: 'zip',
    scene: ['stadium', 'dawn'],
  },
  ravik: {
    skin: skins[1],
    hair: hairs.brown,
    hairStyle: 'side',
    beard: 'stubble',
    jaw: 'square',
    top: kit.navy,
    collar: 'zip',
    scene: ['stadium', 'ocean'],
  },
  mirto: {
    skin: skins[2],
    hair: hairs.black,
    hairStyle: 'curls',
    glasses: true,
    top: kit.teal,
    collar: 'tee',
    scene: ['coast', 'sienna'],
  },
  sanve: { skin: skins[4], hair: hairs.black, hairStyle: 'long', top: kit.purple, collar: 'tee', earrings: true },
  kiru: {
    skin: skins[3],
    hair: hairs.black,
    hairStyle: 'braids',
    top: kit.gold,
    collar: 'singlet',
    accent: '#F07561',
    earrings: true,
    scene: ['city', 'gold'],
  },
  nuvia: {
    skin: skins[2],
    hair: hairs.brown,
    hairStyle: 'bun',
    top: kit.rose,
    collar: 'singlet',
    smile: 'closed',
    scene: ['forest', 'meadow'],
  },
  torva: {
    skin: skins[1],
    hair: hairs.blond,
    hairStyle: 'ponytail',
    top: kit.charcoal,
    collar: 'singlet',
    accent: '#30D1B9',
    scene: ['mountains', 'frost'],
  },
  luma: {
    skin: skins[1],
    hair: hairs.red,
    hairStyle: 'headband',
    top: kit.blue,
    collar: 'tee',
    accent: '#FFBF44',
    scene: ['coast', 'ocean'],
  },
  parden: {
    skin: skins[4],
    hair: hairs.grey,
    hairStyle: 'side',
    beard: 'stubble',
    jaw: 'square',
    top: kit.teal,
    collar: 'hood',
    scene: ['rolling', 'dawn'],
  },
  vorel: {
    skin: skins[1],
    hair: hairs.brown,
    hairStyle: 'bob',
    glasses: true,
    top: kit.white,
    collar: 'zip',
    accent: '#F07561',
    scene: ['snow', 'dawn'],
  },
  maren: { skin: skins[0], hair: hairs.black, hairStyle: 'afro', top: kit.purple, collar: 'hood', earrings: true },
} satisfies Record<string, Coach>;

const largePortrait =
  (coach: Coach, [where, lightName]: readonly [keyof typeof backdrops, keyof typeof palettes]) =>
  () =>
    place(backdrops[where](palettes[lightName], 9), -330, -90, 1.52) +
    glow([562, 470], 560, palettes[lightName].light, 0.6) +
    place(portrait(coach), 562, 560, 4.7) +
    finish(1125, 1125, 0.1, 0.3);

const coachPictures = Object.entries<Coach>(coaches).flatMap(([name, coach], i): Picture[] => [
  { file: `coaches/${name}_profile.webp`, width: 400, height: 400, draw: () => square(coach, 400, grounds[i % 6]!) },
  ...(coach.scene
    ? [
        {
          file: `coaches/${name}_profile_square.webp`,
          width: 1125,
          height: 1125,
          draw: largePortrait(coach, coach.scene),
        },
      ]
    : []),
]);

const { black, brown, red, blond, grey } = hairs;
export const sampleMembers: readonly Sitter[] = [
  { skin: skins[1], hair: blond, hairStyle: 'long', top: kit.teal },
  { skin: skins[3], hair: black, hairStyle: 'shaved', beard: 'stubble', jaw: 'square', top: kit.gold },
  { skin: skins[4], hair: black, hairStyle: 'side', glasses: true, top: kit.navy, collar: 'zip' },
  { skin: skins[2], hair: kit.teal, hairStyle: 'hijab', top: kit.white },
  { skin: skins[1], hair: red, hairStyle: 'curls', top: kit.purple, collar: 'hood' },
  { skin: skins[0], hair: black, hairStyle: 'bun', top: kit.sienna, collar: 'singlet', earrings: true },
  { skin: skins[1], hair: grey, hairStyle: 'crop', beard: 'full', jaw: 'square', top: kit.blue },
  { skin: skins[4], hair: black, hairStyle: 'bob', top: kit.rose },
  { skin: skins[2], hair: brown, hairStyle: 'headband', top: kit.charcoal, accent: '#30D1B9' },
  { skin: skins[3], hair: black, hairStyle: 'afro', top: kit.teal, collar: 'zip' },
  { skin: skins[1], hair: brown, hairStyle: 'side', beard: 'moustache', top: kit.gold, collar: 'hood' },
  { skin: skins[0], hair: grey, hairStyle: 'bald', beard: 'full', top: kit.navy },
  { skin: skins[4], hair: brown, hairStyle: 'ponytail', top: kit.blue, collar: 'singlet' },
  { skin: skins[2], hair: black, hairStyle: 'crop', jaw: 'square', top: kit.rose, collar: 'tee' },
  { skin: skins[1], hair: grey, hairStyle: 'bob', glasses: true, top: kit.purple, collar: 'zip' },
  { skin: skins[0], hair: black, hairStyle: 'braids', top: kit.white, accent: '#F07561', earrings: true },
];

const reviewers = [sampleMembers[12]!, sampleMembers[1]!, sampleMembers[7]!, sampleMembers[10]!];

export const facePictures: readonly Picture[] = [
  ...coachPictures,
  ...sampleMembers.map((sitter, i) => ({
    file: `accounts/account${i + 1}.webp`,
    width: 240,
    height: 240,
    draw: () => square(sitter, 240, grounds[(i * 5 + 2) % 6]!),
  })),
  ...reviewers.map((sitter, i) => ({
    file: `onboarding/testimonial/avatar_${i + 1}.webp`,
    width: 144,
    height: 144,
    draw: () => square(sitter, 144, grounds[(i + 3) % 6]!),
  })),
];
