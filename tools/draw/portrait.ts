import { circle, clip, fill, line, lit, type Tone } from './shapes.ts';

/** A face seen from the front, 100 units tall, its middle at the origin, with the shoulders below it. */
export interface Sitter {
  skin: Tone;
  hair: Tone;
  hairStyle: keyof typeof hairStyles;
  top: Tone;
  collar?: 'tee' | 'zip' | 'singlet' | 'hood';
  beard?: 'full' | 'stubble' | 'moustache';
  glasses?: boolean;
  smile?: 'open' | 'closed';
  jaw?: 'soft' | 'square';
  accent?: string;
  earrings?: boolean;
}

const jaws = {
  soft: 'M-37 -16C-37 -50 37 -50 37 -16C38 8 32 28 17 42C8 50 -8 50 -17 42C-32 28 -38 8 -37 -16Z',
  square: 'M-37 -16C-37 -50 37 -50 37 -16C38 4 37 20 31 32C24 43 12 50 0 50C-12 50 -24 43 -31 32C-37 20 -38 4 -37 -16Z',
};

interface Hair {
  behind?: string;
  front?: string;
  band?: string;
}

const hairStyles = {
  side: {
    front:
      'M-39 -4C-46 -30 -40 -56 -12 -62C16 -70 44 -56 42 -26C42 -16 40 -10 39 -4C36 -10 36 -20 32 -28C14 -26 -8 -30 -20 -40C-24 -30 -34 -24 -35 -14C-36 -10 -37 -6 -39 -4Z',
  },
  crop: {
    front:
      'M-39 -2C-44 -30 -38 -58 0 -60C38 -58 44 -30 39 -2C36 -8 37 -20 31 -30C20 -36 -20 -36 -31 -30C-37 -20 -36 -8 -39 -2Z',
  },
  afro: {
    behind: 'M0 -86C38 -88 66 -58 62 -24C64 2 52 20 36 26H-36C-52 20 -64 2 -62 -24C-66 -58 -38 -88 0 -86Z',
    front:
      'M-38 -10C-42 -26 -34 -46 0 -46C34 -46 42 -26 38 -10C34 -22 26 -32 14 -33C6 -38 -6 -38 -14 -33C-26 -32 -34 -22 -38 -10Z',
  },
  curls: {
    front:
      'M-40 -2C-52 -6 -52 -22 -44 -28C-50 -44 -36 -58 -24 -56C-18 -70 4 -72 12 -62C28 -68 44 -54 42 -42C54 -36 52 -18 44 -14C46 -8 42 -4 39 -2C38 -12 36 -20 30 -24C24 -20 16 -24 14 -30C6 -24 -4 -26 -8 -32C-14 -24 -24 -22 -30 -24C-36 -18 -37 -10 -40 -2Z',
  },
  long: {
    behind: 'M0 -66C44 -66 52 -30 50 6C50 40 58 66 50 92H-50C-58 66 -50 40 -50 6C-52 -30 -44 -66 0 -66Z',
    front:
      'M-40 26C-50 -10 -46 -60 0 -64C46 -60 50 -10 40 26C40 4 40 -16 28 -32C16 -30 4 -36 -2 -46C-10 -32 -24 -24 -32 -16C-40 -4 -38 10 -40 26Z',
  },
  bob: {
    behind: 'M0 -66C46 -66 54 -26 52 8C52 28 50 40 42 48H-42C-50 40 -52 28 -52 8C-54 -26 -46 -66 0 -66Z',
    front:
      'M-38 8C-46 -20 -42 -58 0 -62C42 -58 46 -20 38 8C38 -8 36 -20 32 -26C12 -20 -14 -20 -32 -26C-36 -20 -38 -8 -38 8Z',
  },
  ponytail: {
    behind: 'M16 -66C50 -74 72 -48 68 -12C66 14 74 34 62 52C54 34 50 10 46 -10C42 -30 30 -50 16 -56Z',
    front:
      'M-39 -2C-46 -34 -38 -62 0 -64C38 -62 46 -34 39 -2C38 -14 34 -24 22 -33C10 -38 -10 -38 -22 -33C-34 -24 -38 -14 -39 -2Z',
    band: 'M20 -62Q30 -62 36 -54',
  },
  bun: {
    behind: 'M0 -92C18 -92 26 -78 22 -66C18 -54 -18 -54 -22 -66C-26 -78 -18 -92 0 -92Z',
    front:
      'M-39 -2C-46 -34 -38 -62 0 -64C38 -62 46 -34 39 -2C38 -14 34 -24 22 -33C10 -38 -10 -38 -22 -33C-34 -24 -38 -14 -39 -2Z',
    band: 'M-16 -62Q0 -56 16 -62',
  },
  braids: {
    behind:
      'M-40 -20C-58 10 -60 50 -48 88C-42 94 -34 92 -32 84C-38 56 -38 20 -28 -8ZM40 -20C58 10 60 50 48 88C42 94 34 92 32 84C38 56 38 20 28 -8Z',
    front:
      'M-39 2C-48 -34 -38 -62 0 -64C38 -62 48 -34 39 2C38 -12 30 -24 1 -36C0 -37 0 -37 -1 -36C-30 -24 -38 -12 -39 2Z',
  },
  hijab: {
    behind: 'M0 -70C48 -70 58 -24 54 14C60 50 72 70 66 96H-66C-72 70 -60 50 -54 14C-58 -24 -48 -70 0 -70Z',
  },
  headband: {
    behind: 'M0 -66C46 -66 54 -22 50 16C48 34 54 48 46 58H-46C-54 48 -48 34 -50 16C-54 -22 -46 -66 0 -66Z',
    front:
      'M-39 6C-46 -34 -38 -62 0 -64C38 -62 46 -34 39 6C40 -10 36 -24 28 -34C14 -30 -14 -30 -28 -34C-36 -24 -40 -10 -39 6Z',
    band: 'M-39 -28Q0 -46 39 -28',
  },
  shaved: {
    front:
      'M-38 -8C-42 -30 -36 -54 0 -55C36 -54 42 -30 38 -8C36 -20 32 -30 26 -34C12 -41 -12 -41 -26 -34C-32 -30 -36 -20 -38 -8Z',
  },
  bald: {},
} satisfies Record<string, Hair>;

const shoulders =
  'M-112 420V176C-112 118 -96 96 -58 84C-40 78 -26 74 -20 66H20C26 74 40 78 58 84C96 96 112 118 112 176V420Z';
const necklines = {
  tee: 'M-25 71C-18 92 18 92 25 71L20 50H-20Z',
  zip: 'M-24 70L0 108L24 70L20 50H-20Z',
  singlet: 'M-42 79C-30 116 30 116 42 79L20 50H-20Z',
  hood: 'M-27 72C-18 90 18 90 27 72L20 50H-20Z',
};

const beards = {
  full: 'M-38 -4C-36 6 -31 12 -25 14C-16 16 -12 13 0 14C12 13 16 16 25 14C31 12 36 6 38 -4C40 20 34 38 20 49C10 57 -10 57 -20 49C-34 38 -40 20 -38 -4ZM-11 22C-6 20 6 20 11 22C9 33 -9 33 -11 22Z',
  stubble:
    'M-37 2C-35 12 -28 17 -18 17C-8 14 8 14 18 17C28 17 35 12 37 2C37 22 30 38 18 47C8 53 -8 53 -18 47C-30 38 -37 22 -37 2ZM-11 22C-6 20 6 20 11 22C9 33 -9 33 -11 22Z',
  moustache: 'M-15 22C-13 15 -5 14 0 17C5 14 13 15 15 22C9 21 4 22 0 21C-4 22 -9 21 -15 22Z',
};

/** How a face looks at one moment of a film. */
export interface Expression {
  /** Degrees clockwise, from the neck. */
  tilt: number;
  /** Shares of how far the eyes and the mouth open in a picture. */
  eyes: number;
  mouth: number;
}
const atRest: Expression = { tilt: 0, eyes: 1, mouth: 1 };

/** Closes a drawing towards a height. */
const closed = (content: string, share: number, y: number) =>
  share === 1 ? content : `<g transform="translate(0 ${y * (1 - share)}) scale(1 ${share})">${content}</g>`;

export function portrait(sitter: Sitter, { tilt, eyes, mouth: speech }: Expression = atRest): string {
  const { skin, hair, top, accent = '#FFBF44', collar = 'tee', beard, jaw = 'soft', smile = 'open' } = sitter;
  const style: Hair = hairStyles[sitter.hairStyle];
  const isHijab = sitter.hairStyle === 'hijab';
  const face = jaws[jaw];
  const light = [-0.8, -0.4] as const;
  const ink = isHijab || sitter.hairStyle === 'bald' ? '#3A2A26' : hair.shade;
  const brow = (side: number) => line(`M${side * 23} -12Q${side * 15} -18 ${side * 7} -13`, ink, 3.2);
  const eye = (side: number) =>
    fill(`M${side * 15 - 7} -1Q${side * 15} -9 ${side * 15 + 7} -1Q${side * 15} 5 ${side * 15 - 7} -1Z`, '#FFFFFF') +
    fill(circle([side * 15, -2], 4), '#2A1C1E') +
    fill(circle([side * 15 - 1.4, -3.4], 1.2), '#FFFFFF') +
    line(`M${side * 15 - side * 7} -1Q${side * 15} -10 ${side * 15 + side * 8} -2`, '#2A1C1E', 2);
  const mouth =
    smile === 'open'
      ? clip(
          'M-13 23Q0 27 13 23Q9 36 0 36Q-9 36 -13 23Z',
          fill('M-14 20H14V38H-14Z', '#7A2E32') + fill('M-14 20H14V29Q0 32 -14 29Z', '#FFFFFF'),
        )
      : line('M-11 25Q0 33 11 25', skin.shade, 3) + line('M-12 25L-13 23M12 25L13 23', skin.shade, 2.4);
  const drapes = isHijab
    ? lit(
        'M0 -70C48 -70 56 -20 50 14C48 44 32 62 22 68C44 74 62 92 46 116C26 138 -26 138 -46 116C-62 92 -44 74 -22 68C-32 62 -48 44 -50 14C-56 -20 -48 -70 0 -70ZM0 -42C-30 -42 -35 -14 -34 2C-32 28 -18 46 0 47C18 46 32 28 34 2C35 -14 30 -42 0 -42Z',
        hair,
        8,
        [...light],
      )
    : '';
  const ears = [-1, 1]
    .map((side) =>
      fill(
        `M${side * 35} -8C${side * 44} -12 ${side * 46} 2 ${side * 42} 9C${side * 40} 14 ${side * 36} 14 ${side * 34} 12Z`,
        side < 0 ? skin.base : skin.shade,
      ),
    )
    .join('');
  const tilted = (content: string) => (tilt ? `<g transform="rotate(${tilt} 0 56)">${content}</g>` : content);
  return (
    tilted(style.behind ? lit(style.behind, hair, 8, [...light]) : '') +
    lit(shoulders, top, 16, [...light]) +
    fill(necklines[collar], skin.base) +
    clip(necklines[collar], fill('M-40 30H40V54C30 74 -10 78 -30 58Z', skin.shade)) +
    fill('M-20 40H20V66H-20Z', skin.base) +
    fill('M-20 40H20V58C10 68 -8 66 -20 54Z', skin.shade) +
    (collar === 'zip' ? line('M-25 70L0 110L25 70', top.shade, 7) + line('M0 110V420', accent, 4) : '') +
    (collar === 'hood'
      ? lit(
          'M-46 82C-40 60 -26 60 -22 66C-14 90 14 90 22 66C26 60 40 60 46 82C34 106 -34 106 -46 82Z',
          top,
          6,
          [0.6, 0.6],
        ) + line('M-14 98V128M14 98V124', accent, 3.4)
      : '') +
    tilted(
      (isHijab ? '' : ears) +
        lit(face, skin, 7, [...light]) +
        [-1, 1]
          .map((side) => `<ellipse cx="${side * 22}" cy="13" rx="8" ry="5.5" fill="#E8505A" opacity=".16"/>`)
          .join('') +
        (beard
          ? fill(
              beards[beard],
              hair.base,
              beard === 'stubble' ? 'fill-rule="evenodd" opacity=".42"' : 'fill-rule="evenodd"',
            )
          : '') +
        brow(-1) +
        brow(1) +
        closed(eye(-1) + eye(1), eyes, 0) +
        line('M2 -4C4 4 8 9 6 13C4 16 -1 15 -3 14', skin.shade, 2.8) +
        closed(mouth, speech, 24) +
        (sitter.glasses
          ? line(
              `${circle([-15, -1], 11.5)}${circle([15, -1], 11.5)}M-3.5 -2Q0 -5 3.5 -2M-26 -3L-36 -6M26 -3L36 -6`,
              '#20242E',
              2.6,
            )
          : '') +
        (style.front ? lit(style.front, hair, 6, [...light]) : '') +
        (style.band ? line(style.band, accent, sitter.hairStyle === 'headband' ? 10 : 6) : '') +
        drapes +
        (sitter.earrings ? fill(circle([-40, 17], 3.4) + circle([40, 17], 3.4), accent) : ''),
    )
  );
}
