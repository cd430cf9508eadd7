import { badge } from './badge.ts';
import { runners } from './people.ts';
import { shoe } from './runner.ts';
import { icon, type IconName, light, phone, routeMap, shadow, text } from './screens.ts';
import { box, circle, fill, line, lit, place, reach, type Tone } from './shapes.ts';

const teal: Tone = { base: '#30D1B9', shade: '#1A9F8D' };
const white: Tone = { base: '#FFFFFF', shade: '#D3DDE8' };
const gold: Tone = { base: '#FFCF45', shade: '#E0A02A' };
const red: Tone = { base: '#F07561', shade: '#C9503F' };

const steam = (x: number, y: number) =>
  line([-44, 0, 44].map((dx) => `M${x + dx} ${y}c-24 -26 24 -44 0 -76`).join(''), '#FFFFFF', 9, 'opacity=".7"');

const bubble = (sign: string, tail: 1 | -1, color: string) =>
  shadow(
    fill(`M${-tail * 76} -60l${-tail * 24} 72l${tail * 96} -50Z`, color) + fill(box(-130, -200, 260, 170, 56), color),
  ) + sign;
const about = (name: IconName) => icon(name, -52, -167, 104, '#22313F');

/** Things that runners talk about: they lie on the origin, some 400 units high and 500 wide. */
export const stillLife = {
  talk: () =>
    place(bubble(about('intervals'), 1, '#FFFFFF'), -80, -130, 1.15) +
    place(bubble(about('stopwatch'), -1, '#FFD98A'), 96, -10),
  /** Somebody who has breath for whole sentences. */
  story: () => bubble(line('M-86 -150H86M-86 -115H70M-86 -80H20', '#8993A5', 14), 1, '#FFFFFF'),
  sharedRun: () =>
    place(
      phone(
        place(routeMap(390, 560, light, 6), 0, 0) +
          text('8.2 km', 32, 640, { size: 62 }) +
          icon('heartFilled', 276, 592, 72, '#F07561') +
          text('Easy Run', 32, 700, { size: 34, color: light.muted, weight: 600 }),
        light,
      ),
      -104,
      -424,
      0.53,
      -6,
    ),
  meal: () =>
    steam(-50, -250) +
    lit('M-210 -170C-190 -236 90 -236 110 -170Z', gold, 12) +
    line(
      'M-170 -176C-150 -226 -90 -226 -80 -180M-110 -176C-90 -236 -20 -236 -8 -180M-40 -176C-20 -226 50 -230 64 -176',
      gold.shade,
      9,
    ) +
    [
      [-120, -200],
      [-30, -218],
      [50, -196],
    ]
      .map(([x, y]) => lit(circle([x!, y!], 20), { base: '#E4533F', shade: '#AE3130' }, 6))
      .join('') +
    fill('M-86 -214c10 -34 44 -34 54 -12c-16 18 -38 22 -54 12Z', '#3DB56C') +
    lit('M-230 -172H130C126 -70 60 -10 10 0H-110C-160 -10 -226 -70 -230 -172Z', teal, 18) +
    lit('M84 -14C170 -10 236 -70 242 -178L262 -186L270 -160C274 -50 180 40 96 14Z', gold, 10) +
    fill('M240 -178l6 -26l18 4l-2 26Z', '#7A4A30'),
  recovery: () => {
    const strip = (color: Tone, turn: number) =>
      place(
        lit(box(-210, -56, 420, 112, 56), color, 10) +
          fill(box(-62, -50, 124, 100, 10), '#FFFFFF', 'opacity=".55"') +
          fill(
            Array.from({ length: 9 }, (_, i) => circle([-34 + (i % 3) * 34, -28 + Math.floor(i / 3) * 28], 5)).join(''),
            color.shade,
          ),
        0,
        -200,
        1,
        turn,
      );
    return strip({ base: '#F4C9A8', shade: '#D39A72' }, 45) + strip({ base: '#FFDDC2', shade: '#E0AF8A' }, -45);
  },
  shoes: () => place(shoe(runners.ines), -150, -270, 2.7, -10) + place(shoe(runners.amara), -96, -135, 3),
  fiveK: () => badge('5K', 0, -200, 400, '#5C92FF'),
  mug: () =>
    steam(-20, -290) +
    line('M110 -200C200 -220 200 -70 96 -80', white.shade, 30) +
    lit('M-150 -250H116C120 -120 100 -30 70 0H-104C-134 -30 -154 -120 -150 -250Z', white, 18) +
    `<ellipse cx="-17" cy="-250" rx="133" ry="26" fill="#7A4A30"/>` +
    place(icon('run', -62, -190, 124, red.base), -14, 0),
  bottle: () =>
    lit(
      'M-70 0V-210C-70 -250 -40 -256 -36 -280H36C40 -256 70 -250 70 -210V0Z',
      { base: '#8FD8F0', shade: '#4C9CC4' },
      14,
    ) +
    fill(box(-70, -150, 140, 70), '#FFFFFF', 'opacity=".85"') +
    lit(box(-44, -320, 88, 44, 10), red, 6) +
    fill(box(-16, -352, 32, 36, 8), '#22313F'),
  fiveMinutes: () =>
    lit([box(-26, -384, 52, 44, 8), box(-44, -400, 88, 30, 10)], white, 6) +
    lit(circle([0, -180], 172), white, 12) +
    fill(circle([0, -180], 142), '#22313F') +
    line('M0 -296A116 116 0 1 1 -110 -216', '#FFBF44', 18) +
    text('5:00', 0, -150, { size: 84, color: '#FFFFFF', weight: 800, at: 'middle' }),
  shoeRack: () =>
    [0, 1, 2]
      .map((row) => {
        const who = [runners.jonas, runners.mei, runners.kofi][row]!;
        return (
          place(shoe(who), -190, -79 - row * 170, 1.75) +
          place(shoe([runners.ines, runners.tariq, runners.amara][row]!), 60, -79 - row * 170, 1.75) +
          lit(box(-290, -row * 170, 580, 16, 4), { base: '#D9A47A', shade: '#A8734F' }, 4)
        );
      })
      .join(''),
  sunrise: () =>
    line(
      Array.from({ length: 7 }, (_, i) => {
        const [from, to] = [150, 206].map((length) => reach([0, -90], 90 + i * 30, length));
        return `M${from![0]} ${from![1]}L${to![0]} ${to![1]}`;
      }).join(''),
      '#FFE9C4',
      20,
    ) +
    fill('M-116 -90a116 116 0 0 1 232 0Z', '#FFF6D8') +
    line('M-230 -80H230M-150 -36H150M-70 8H70', '#FFE9C4', 20),
} satisfies Record<string, () => string>;
