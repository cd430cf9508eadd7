import type { HairStyle } from './head.ts';
import type { Look } from './runner.ts';
import type { Tone } from './shapes.ts';

const tone = (base: string, shade: string): Tone => ({ base, shade });

export const skins = [
  tone('#8A5638', '#67392A'),
  tone('#EDB990', '#CC8B68'),
  tone('#C98A66', '#A4654A'),
  tone('#5E3A2A', '#44271D'),
  tone('#DDA27A', '#B97955'),
] as const;

export const hairs = {
  black: tone('#2B1F24', '#191217'),
  brown: tone('#6B3A24', '#4A2617'),
  red: tone('#B4532A', '#8A3B1C'),
  blond: tone('#DDAA5C', '#B88340'),
  grey: tone('#B9BDC4', '#8F959E'),
};

export const kit = {
  sienna: tone('#F07561', '#C9503F'),
  teal: tone('#30D1B9', '#1A9F8D'),
  gold: tone('#FFBF44', '#DE9427'),
  purple: tone('#6A57C9', '#493A9C'),
  white: tone('#FFFFFF', '#CFD8E3'),
  navy: tone('#22313F', '#16202B'),
  slate: tone('#4F6080', '#3A4963'),
  blue: tone('#4C89FF', '#2F63C9'),
  rose: tone('#CF2C6A', '#9C1C4E'),
  charcoal: tone('#3A3F4B', '#272B35'),
};

const plain = { sole: '#FFFFFF', legs: 0.24, sleeves: 0, shorts: kit.navy };
const person = (
  skin: Tone,
  hair: Tone,
  hairStyle: HairStyle,
  top: Tone,
  shoe: Tone,
  accent: string,
  rest: Partial<Look> = {},
): Look => ({ ...plain, skin, hair, hairStyle, top, shoe, accent, ...rest });

/** The same eight runners appear in all pictures. */
export const runners = {
  amara: person(skins[0], hairs.black, 'ponytail', kit.sienna, kit.teal, '#FFBF44'),
  jonas: person(skins[1], hairs.brown, 'short', kit.teal, kit.sienna, '#FFBF44', { sleeves: 0.24, beard: true }),
  kofi: person(skins[3], hairs.black, 'curls', kit.gold, kit.sienna, '#FFFFFF'),
  mei: person(skins[4], hairs.black, 'bun', kit.white, kit.gold, '#F07561', { sleeves: 0.24, legs: 0.86 }),
  rosa: person(skins[2], hairs.brown, 'braids', kit.purple, kit.gold, '#30D1B9', { legs: 0.86 }),
  tariq: person(skins[2], hairs.black, 'cap', kit.blue, kit.gold, '#F07561', { sleeves: 0.24 }),
  ines: person(skins[1], hairs.red, 'ponytail', kit.gold, kit.purple, '#30D1B9', { sleeves: 0.9, legs: 0.86 }),
  samuel: person(skins[0], hairs.grey, 'bald', kit.sienna, kit.blue, '#FFBF44', { sleeves: 0.24, beard: true }),
} satisfies Record<string, Look>;
