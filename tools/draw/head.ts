import { fill, line, lit, place, type Tone } from './shapes.ts';

export type HairStyle = keyof typeof hairShapes;

interface HeadLook {
  skin: Tone;
  hair: Tone;
  accent: string;
  hairStyle: HairStyle;
  beard?: boolean;
}

export const face =
  'M40 2C62 -2 80 10 83 26C84 32 84 36 84 40C84 43 86 46 89 50L96 60C98 64 95 66 90 66C90 69 92 70 92 72C91 74 89 75 88 76C90 77 91 79 90 81C88 83 86 84 86 87C87 92 85 98 78 99C68 100 58 96 50 90L34 76C20 70 4 60 6 36C8 14 22 4 40 2Z';
export const ear = 'M37 48C43 44 48 49 47 56C46 63 42 68 38 67C34 65 33 52 37 48Z';

const tied =
  'M84 26C74 24 64 18 58 12C56 28 50 42 44 48C40 44 35 46 34 52C32 58 28 64 20 66C6 60 -2 38 5 20C14 2 34 -8 54 -5C72 -3 83 10 84 26Z';

/** What lies over the face, and what hangs behind the head. */
export const hairShapes = {
  short: {
    front:
      'M84 25C77 26 68 24 62 20C58 28 54 34 50 36C50 42 49 46 46 48C42 42 36 44 35 50C34 56 36 60 35 66C30 74 22 72 14 66C2 56 -2 34 6 18C16 0 36 -10 58 -6C74 -4 84 8 84 25Z',
  },
  ponytail: {
    front: tied,
    behind: 'M8 20C-6 6 -34 4 -54 20C-72 34 -92 32 -108 22C-98 44 -74 54 -54 46C-34 40 -18 46 -2 42Z',
  },
  bun: { front: tied, behind: 'M8 6C2 -14 -24 -18 -34 -2C-42 12 -32 30 -14 30C-4 30 4 24 8 16Z' },
  curls: {
    front:
      'M86 24C82 28 74 26 70 22C66 28 60 28 57 26C57 34 52 40 47 42C46 46 46 48 45 50C41 44 35 46 34 52C34 60 34 66 30 70C22 76 12 72 10 64C0 62 -6 52 -2 44C-10 36 -10 24 -1 18C-4 6 6 -6 18 -6C24 -16 40 -18 48 -10C58 -18 72 -14 76 -4C88 -4 94 14 86 24Z',
  },
  braids: {
    front: tied,
    behind:
      'M12 46C2 56 -10 70 -14 92C-16 106 -22 116 -32 122C-24 130 -8 126 0 110C6 96 12 84 28 68ZM4 32C-12 40 -28 50 -36 70C-40 82 -48 88 -58 90C-50 100 -34 98 -24 84C-16 72 -4 62 14 56Z',
  },
  cap: {
    front: 'M50 36C50 42 49 46 46 48C42 42 36 44 35 50C34 56 36 60 35 66C30 74 22 72 14 66C8 60 4 52 4 40Z',
  },
  bald: { front: 'M4 36C3 30 5 24 7 20C8 30 10 36 14 40C22 46 30 46 34 50C34 58 34 62 32 66C22 70 6 58 4 36Z' },
} satisfies Record<string, { front: string; behind?: string }>;

const hat = ({ accent, hair }: HeadLook, tone: Tone) =>
  lit('M2 38C-4 8 22 -12 48 -9C70 -7 84 8 86 27C60 24 30 26 2 38Z', tone, 8) +
  fill('M84 18C98 20 112 26 118 34C108 36 96 32 84 29C74 27 66 26 60 27C66 22 74 18 84 18Z', accent) +
  line('M3 38C30 27 60 24 86 27', hair.shade, 2.5);

/** A head in profile, 100 units tall, hung on the top of the neck at the origin. */
export function head(look: HeadLook): string {
  const { skin, hair, accent, hairStyle, beard } = look;
  const { front, behind }: { front: string; behind?: string } = hairShapes[hairStyle];
  const drawn =
    (behind ? lit(behind, hair, 8) : '') +
    (hairStyle === 'ponytail' ? line('M8 19C2 27 2 35 6 43', accent, 7) : '') +
    lit(face, skin, 9) +
    (beard
      ? fill(
          'M46 58C52 70 62 76 74 74C80 70 88 70 90 72L84 76C82 80 86 82 90 82C87 84 86 86 87 90C87 97 82 103 74 103C62 103 50 96 44 86C38 80 38 66 46 58Z',
          hair.base,
        )
      : line('M79 77C82 78 86 77 88 76', skin.shade, 2.6)) +
    fill(ear, skin.shade) +
    lit(front, hair, 7) +
    line('M68 36C72 33 77 33 80 35', hair.shade, 3.4) +
    line('M73 44C75 46 79 46 81 44', hair.shade, 2.8) +
    (hairStyle === 'cap' ? hat(look, { base: '#FFFFFF', shade: '#D5DCE4' }) : '');
  return place(drawn, -42, -80);
}
