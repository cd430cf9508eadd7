/*
 * Composes SVG drawings as strings and lists them, with file name and size, as the exported
 * pictures. Each drawing function joins fragments with +, and since SVG paints in document order,
 * the first fragment lies at the back and the last in front. Figures are mostly bathed in the tint
 * of the palette that also colours their backdrop, so the two belong together when a palette
 * changes. Coordinates are written for one canvas size, which the list at the end has to repeat.
 * The list holds functions, so nothing is drawn until a picture's draw is called.
 */
import { backdrops } from './backdrops.ts';
import { letter } from './homeIcons.ts';
import { palettes } from './palettes.ts';
import { runners } from './people.ts';
import type { Picture } from './picture.ts';
import { confetti } from './plans.ts';
import { poses, runnerFromBehind } from './runner.ts';
import { bathe, between, cloud, dice, finish, glow, land, peaks, sun, wash, wood } from './scenery.ts';
import { dark, icon, light, phone, shadow, text, trainScreen } from './screens.ts';
import { box, circle, curve, fill, line, place, polygon, reach } from './shapes.ts';
import { stand, tall } from './welcome.ts';

/** The whole club on the road, from the back row to the front. */
const crowd = (ground: number, size: number, middle: number) =>
  stand(poses.stance, runners.mei, middle - 330 * size, ground - 70 * size, size * 0.72) +
  stand(poses.stride, runners.tariq, middle + 390 * size, ground - 66 * size, size * 0.74) +
  stand(poses.flight, runners.samuel, middle - 40 * size, ground - 60 * size, size * 0.76) +
  stand(poses.stride, runners.ines, middle - 480 * size, ground, size * 0.9) +
  stand(poses.flight, runners.kofi, middle + 300 * size, ground + 8 * size, size * 0.96) +
  stand(poses.stride, runners.rosa, middle - 120 * size, ground + 40 * size, size);

/**
 * The drawings made for this size repeat 1125 and 2436 as plain numbers, so a change here has to
 * be made in them as well.
 */
const TALL = { width: 1125, height: 2436 };

/**
 * The crowd's offsets shrink with its size: at 0.75 the front runner stands at x 575 - 120 * 0.75
 * = 485 and y 1520 + 40 * 0.75 = 1550.
 */
const club = () =>
  tall(1125, 2436, 'park', 'meadow', 4, 1580) +
  bathe(crowd(1520, 0.75, 575), palettes.meadow.tint) +
  finish(1125, 2436, 0.12, 0.2);

/** A quiet landscape that leaves its sky to cards and texts. */
function calm(theme: 'light' | 'dark', height: number, sunX = 800): string {
  const isDark = theme === 'dark';
  // The first two colours make the sky, the last two the range of the hills from the farthest to
  // the nearest.
  const [top, low, far, near] = isDark
    ? ['#161616', '#2C2440', '#3A2C4E', '#141018']
    : ['#F2F5F7', '#FFE3D2', '#FBC9B4', '#F07561'];
  // Everything but the sun's x hangs on the height, so one drawing serves both formats: the land
  // begins at 1080 of 1500 or at about 1754 of 2436.
  const level = height * 0.72;
  // Four grounds follow each other downwards by 7% of the height, at 1080, 1185, 1290 and 1395 for
  // a height of 1500. Ground 1 is built twice, once to be painted and once to carry the trees, so
  // both calls need the same arguments.
  const ground = (i: number) => land(1125, height, level + i * height * 0.07, height * 0.024, 7 + i);
  return (
    wash(box(0, 0, 1125, height), [top!, top!, low!]) +
    sun([sunX, level - 110], 74, isDark ? '#F4C9A8' : '#FFFFFF', isDark ? '#F07561' : '#FFFFFF') +
    cloud([90, height * 0.52], 260, '#FFFFFF', isDark ? 0.07 : 0.7) +
    peaks(1125, level + 60, height * 0.1, [between(far!, low!, 0.5), far!], 4, isDark ? '#6B5A86' : '#FFFFFF') +
    [0, 1, 2, 3]
      .map(
        (i) =>
          wash(ground(i).path, [between(far!, near!, i / 3.4), between(far!, near!, (i + 0.9) / 3.4)]) +
          (i === 1 ? wood(ground(i), -20, 1140, height * 0.034, between(far!, near!, 0.55), 3, 0.4) : ''),
      )
      .join('')
  );
}

/** Runners above a ground for the light words of the questionnaire, which is always dark. */
const company = () =>
  tall(1125, 2436, 'mountains', 'sienna', 12, 1400) +
  glow([562, 760], 860, '#FFE9C4', 0.5) +
  bathe(crowd(1330, 1.06, 560), palettes.sienna.tint) +
  wash(box(0, 1230, 1125, 1210), ['#16161600', '#161616', '#161616', '#161616', '#161616']);

/** Two branches beside the plan's badge, open below: the plan's name stands there. */
const laurel = (color: string) =>
  [-1, 1]
    .map((side) => {
      // Seven points on a circle of radius 250, from 56 to 152 degrees; the sign of the side
      // mirrors them for the other branch.
      const stemPath = curve(
        Array.from({ length: 7 }, (_, i) => reach([0, 0], side * (56 + i * 16), 250)),
        { closed: false },
      );
      // Seven pairs of leaves shrink along the stem from a scale of 0.9 to 0.69, and the last pair
      // sits at 152 degrees, where the stem ends.
      const leaves = Array.from({ length: 7 }, (_, i) => {
        // The side enters the angle and the turn alike, which keeps the branches mirrored. The
        // first pair on side 1 sits at 62 and turns by 66 and 0 degrees; on side -1 it sits at -62
        // and turns by 294 and 360, the same as -66 and 0.
        const at = side * (62 + i * 15);
        return [-1, 1]
          .map((out) =>
            place(
              fill('M0 0C16 -18 20 -46 0 -74C-20 -46 -16 -18 0 0Z', color),
              ...reach([0, 0], at, 250),
              0.9 - i * 0.035,
              180 - at - side * (out > 0 ? 52 : 118),
            ),
          )
          .join('');
      });
      return line(stemPath, color, 7) + leaves.join('');
    })
    .join('');

function milestone(theme: 'light' | 'dark'): string {
  const isDark = theme === 'dark';
  // Has to stay a six-digit hex colour, because the fade at the bottom appends 00 to it for a
  // fully transparent start in the same hue.
  const page = isDark ? '#161616' : '#F2F5F7';
  // A ray of 7.5 degrees every 15 degrees fills half the circle. The length of 1500 passes the
  // farthest corner, about 991 from the centre, so no ray ends inside the picture.
  const rays = Array.from({ length: 24 }, (_, i) =>
    polygon([[585, 800], reach([585, 800], i * 15, 1500), reach([585, 800], i * 15 + 7.5, 1500)]),
  ).join('');
  // Rays, glow and laurel share the centre 585, 800 and have to move together. The fade comes last
  // and covers the lower confetti, reaching the full page colour before the bottom edge at 1560.
  return (
    wash(box(0, 0, 1170, 1560), isDark ? ['#2C1145', '#A83D74', '#F07561'] : ['#F07561', '#FFBF7A', '#FFE9C4']) +
    fill(rays, '#FFFFFF', `opacity="${isDark ? 0.06 : 0.16}"`) +
    glow([585, 800], 640, '#FFF0CF', isDark ? 0.4 : 0.8) +
    place(laurel(isDark ? '#FFBF44' : '#FFFFFF'), 585, 800, 1.5) +
    confetti(1170, 1100, 9, 120) +
    wash(box(0, 960, 1170, 600), [`${page}00`, page, page])
  );
}

/** Turns without end on the rest-day page, so it looks the same all round. */
function restDay(): string {
  // Two mirrored curves run from the centre to the tip and back. They bulge to three quarters of
  // the given width on each side, so a width of 40 gives a petal 60 across.
  const petal = (radius: number, width: number) =>
    `M0 0C${width} ${-radius * 0.35} ${width} ${-radius * 0.75} 0 ${-radius}C${-width} ${-radius * 0.75} ${-width} ${-radius * 0.35} 0 0Z`;
  // Petals are spread evenly over 360 degrees; with twelve of them, a turn of 15 moves a ring into
  // the gaps of its neighbour.
  const ring = (count: number, radius: number, width: number, color: string, opacity: number, turn = 0) =>
    Array.from({ length: count }, (_, i) =>
      place(fill(petal(radius, width), color, `opacity="${opacity}"`), 240, 240, 1, (i * 360) / count + turn),
    ).join('');
  // The longest ring goes first, or it would hide the shorter ones. Its tips reach 226 of the 240
  // units to the edge, so they stay inside at any angle.
  return (
    ring(12, 226, 40, '#30D1B9', 0.62) +
    ring(12, 186, 38, '#5FB3D9', 0.8, 15) +
    ring(12, 146, 34, '#F07561', 0.9) +
    ring(12, 104, 26, '#FFBF44', 0.95, 15) +
    glow([240, 240], 90, '#FFFFFF', 0.9) +
    fill(circle([240, 240], 30), '#FFFFFF')
  );
}

const CARD = 720;
const weather = {
  rain: () => {
    // Both sets of drops draw from this one sequence, so another count for the first set also
    // moves the drops of the second.
    const random = dice(3);
    const drops = (count: number, length: number) =>
      Array.from({ length: count }, () => {
        // Starts lie between -40 and 780 across and -40 and 720 down, so some streaks are cut by
        // the edges. A length of 34 falls 34 units and drifts about 9.5 to the left.
        const [x, y] = [random() * 820 - 40, random() * 760 - 40];
        return `M${x} ${y}l${-length * 0.28} ${length}`;
      }).join('');
    return (
      wash(box(0, 0, CARD, CARD), ['#3D4C60', '#586B82', '#7C8FA6']) +
      cloud([60, 120], 420, '#8D9DB3', 0.5) +
      cloud([380, 220], 360, '#2E3A4B', 0.5) +
      line(drops(60, 34), '#C9D6E6', 2.5, 'opacity=".4"') +
      line(drops(34, 70), '#FFFFFF', 4, 'opacity=".45"')
    );
  },
  snow: () => {
    const random = dice(6);
    const hill = (y: number, color: string) => fill(land(CARD, CARD, y, 24, y).path, color);
    // Radii vary from half to one and a half times r: 2 to 6 for the small flakes, 4.5 to 13.5 for
    // the large. All circles of a set share one path, so the opacity does not add up where they
    // overlap.
    const flakes = (count: number, r: number) =>
      fill(
        Array.from({ length: count }, () => circle([random() * CARD, random() * CARD], r * (0.5 + random()))).join(''),
        '#FFFFFF',
        'opacity=".8"',
      );
    // The trees stand on a ground at 600 between the two hills, and the hill at 620 is painted
    // after them to cover their feet.
    return (
      wash(box(0, 0, CARD, CARD), ['#4A5F76', '#647A90', '#A9BACB']) +
      hill(540, '#8FA3B8') +
      wood(land(CARD, CARD, 600, 24, 600), 0, CARD, 90, '#4F657C', 4, 0.5) +
      hill(620, '#DCE6F0') +
      flakes(70, 4) +
      flakes(26, 9)
    );
  },
  wind: () => {
    const gust = (x: number, y: number, k: number) =>
      place(
        line(
          'M0 0H230C276 0 290 -46 254 -60C228 -68 210 -44 224 -28M40 34H300C338 34 350 74 320 86C300 92 286 76 294 62M-30 -34H120',
          '#FFFFFF',
          9,
        ),
        x,
        y,
        k,
      );
    // The opacity sits on the group, not on each gust, so crossing lines do not grow brighter.
    return (
      wash(box(0, 0, CARD, CARD), ['#0F4F8C', '#1570BE', '#5FA8DD']) +
      `<g opacity=".42">${gust(80, 210, 1.2)}${gust(330, 420, 1)}${gust(30, 570, 0.8)}</g>` +
      cloud([360, 110], 300, '#FFFFFF', 0.3) +
      cloud([-60, 400], 260, '#FFFFFF', 0.25)
    );
  },
};

const raceDay = () =>
  place(backdrops.stadium(palettes.dawn, 6), -240, -60, 1.05) +
  bathe(stand(poses.finish, runners.amara, 400, 690, 0.72), palettes.dawn.tint) +
  confetti(CARD, CARD, 3, 90) +
  finish(CARD, CARD);

/** The round sign of an instant workout; it is shown from 24 to 200 points wide. */
function instant(): string {
  // Six corners at a radius of 180; half the stroke of 28 adds 14, which makes 194 of the 200
  // available.
  const shield = polygon([0, 1, 2, 3, 4, 5].map((i) => reach([200, 200], i * 60, 180)));
  // The inner outline keeps the centre, as 36 + 0.82 * 200 = 200. The gradient's id has to match
  // both url references.
  return (
    `<linearGradient id="speed" x2="1" y2="1"><stop stop-color="#FF8B00"/><stop offset=".5" stop-color="#F07561"/><stop offset="1" stop-color="#A76EF6"/></linearGradient>` +
    `<path d="${shield}" fill="url(#speed)" stroke="url(#speed)" stroke-width="28" stroke-linejoin="round"/><path d="${shield}" transform="translate(36 36) scale(.82)" fill="none" stroke="#FFFFFF" stroke-width="7" stroke-linejoin="round" opacity=".4"/>` +
    icon('bolt', 88, 88, 224, '#FFFFFF')
  );
}

/**
 * The rings fade outwards, from an opacity of 0.31 at radius 120 to 0.085 at 300. The ear cups are
 * painted after the headband and hide its ends.
 */
const podcast = () =>
  wash(box(0, 0, 600, 600), ['#6A1F66', '#C23A6E', '#FF9A76']) +
  [120, 180, 240, 300].map((r) => line(circle([300, 250], r), '#FFFFFF', 5, `opacity="${0.46 - r / 800}"`)).join('') +
  shadow(
    line('M170 262V236a130 130 0 0 1 260 0V262', '#161616', 26) +
      fill(box(138, 246, 62, 112, 28) + box(400, 246, 62, 112, 28), '#161616'),
  ) +
  place(letter('#FFFFFF', '#FFFFFF'), 212, 160, 1.76) +
  text('The Kelvo Podcast', 300, 510, { size: 50, color: '#FFFFFF', weight: 800, at: 'middle' }) +
  finish(600, 600, 0.12, 0.2);

const reminder = (theme: typeof light | typeof dark) => () => {
  // Compares the object itself, so a copy of the dark theme would get the light colours.
  const isDark = theme === dark;
  const lock =
    wash(box(0, 0, 390, 800), isDark ? ['#1A2450', '#7A5A9E', '#F07561'] : ['#F59A6B', '#FFD9A0', '#FFF0CF']) +
    text('06:45', 195, 170, { size: 88, color: '#FFFFFF', weight: 700, at: 'middle' }) +
    text('Sunday 16 March', 195, 92, { size: 18, color: '#FFFFFF', weight: 600, at: 'middle' });
  // The x keeps a note of 800 units centred on 640 at any scale: 1.14 starts it at 184, 1 at 240.
  const note = (title: string, words: string, y: number, k: number) =>
    place(
      shadow(fill(box(0, 0, 800, 150, 36), theme.card), 12, 20, 0.3) +
        fill(box(30, 34, 82, 82, 22), '#161616') +
        place(letter('#30D1B9', '#F07561'), 30, 34, 0.82) +
        text(title, 140, 66, { size: 35, color: theme.text }) +
        text(words, 140, 110, { size: 29, color: theme.muted, weight: 400 }) +
        text('now', 764, 62, { size: 24, color: theme.muted, weight: 400, at: 'end' }),
      640 - 400 * k,
      y,
      k,
    );
  // The upper note ends at 530 + 150 * 1.14 = 701, which leaves 39 units before the next one at
  // 740.
  return (
    place(backdrops.rolling(isDark ? palettes.night : palettes.gold, 5), -90, -60, 1.5) +
    place(phone(lock, theme), 347, 120, 1.5) +
    note('Long run today', 'Dry until ten: a good time to go out', 530, 1.14) +
    note('Well done, that’s week 4', 'Three runs and a strength session', 740, 1) +
    finish(1281, 1125, 0.1, 0.25)
  );
};

const redesign = () =>
  wash(box(0, 0, 1125, 1500), ['#F59A6B', '#FFC48A', '#F2F5F7']) +
  glow([562, 640], 800, '#FFFFFF', 0.7) +
  confetti(1125, 1100, 12, 110) +
  place(phone(trainScreen(dark), dark), 560, 330, 1.2, 8) +
  place(phone(trainScreen(light), light), 120, 260, 1.3, -7);

/**
 * Subtracting 448 * k puts the same point of each figure at y 760 whatever its scale: 0.6 places
 * it at 491.2, 0.72 at 437.44. The larger runner comes last and so stands in front.
 */
const gateway = () =>
  place(backdrops.valley(palettes.dawn, 24), -60, -20, 1.12) +
  bathe(
    [
      [420, 0.6, runners.tariq],
      [700, 0.6, runners.mei],
      [560, 0.72, runners.amara],
    ]
      .map(([x, k, who]) =>
        place(runnerFromBehind(who as typeof runners.amara), x as number, 760 - 448 * (k as number), k as number),
      )
      .join(''),
    palettes.dawn.tint,
  ) +
  finish(1170, 860);

/**
 * Returns the draw function for the list; the keyof types let the compiler reject an unknown
 * place, light, runner or pose.
 */
const space =
  (
    where: keyof typeof backdrops,
    lightName: keyof typeof palettes,
    who: keyof typeof runners,
    pose: keyof typeof poses,
  ) =>
  () =>
    place(backdrops[where](palettes[lightName], 12), -120, -20, 0.42) +
    bathe(stand(poses[pose], runners[who], 118, 286, 0.32), palettes[lightName].tint);

const card = (file: string, size: number, draw: Picture['draw']): Picture => ({
  file,
  width: size,
  height: size,
  draw,
});
/**
 * Makes two entries, light first, and hands the same theme to the file name and the drawing so
 * that they cannot drift apart.
 */
const themed = (
  file: (theme: 'light' | 'dark') => string,
  size: { width: number; height: number },
  draw: (theme: 'light' | 'dark') => string,
): Picture[] => (['light', 'dark'] as const).map((theme) => ({ file: file(theme), ...size, draw: () => draw(theme) }));

/**
 * Heights given to calm have to equal those of their entries, since the drawing does not see the
 * entry's size.
 */
export const momentPictures: readonly Picture[] = [
  { file: 'welcome_bg.webp', ...TALL, draw: club },
  { file: 'welcome_back_redesign.webp', width: 1125, height: 1500, draw: redesign },
  ...themed(
    (theme) => `onboarding/testimonial/background_${theme}.webp`,
    TALL,
    (theme) => calm(theme, 2436, 1040),
  ),
  ...themed(
    (theme) => `onboarding/notifications_${theme}.webp`,
    { width: 1281, height: 1125 },
    (theme) => reminder(theme === 'dark' ? dark : light)(),
  ),
  { file: 'onboarding/social_proof.webp', ...TALL, draw: company },
  ...themed(
    (theme) => `planMilestoneModal${theme === 'dark' ? 'Dark' : 'Light'}.webp`,
    { width: 1170, height: 1560 },
    milestone,
  ),
  card('today/today_rest_day.webp', 480, restDay),
  card('insights/race_day.webp', CARD, raceDay),
  card('insights/rain.webp', CARD, weather.rain),
  card('insights/snow.webp', CARD, weather.snow),
  card('insights/wind.webp', CARD, weather.wind),
  { ...card('instantWorkout.webp', 400, instant), quality: 90 },
  card('kelvo_podcast.webp', 600, podcast),
  { file: 'community_spaces/code_input_background.webp', width: 1170, height: 860, draw: gateway },
  card('example_space_icons/example_space_1.webp', 240, space('mountains', 'teal', 'tariq', 'climb')),
  card('example_space_icons/example_space_2.webp', 240, space('city', 'dawn', 'amara', 'stride')),
  card('example_space_icons/example_space_3.webp', 240, space('park', 'gold', 'samuel', 'flight')),
  ...themed(
    (theme) => `community_onboarding/background_${theme}.webp`,
    { width: 1125, height: 1500 },
    (theme) => calm(theme, 1500),
  ),
  ...themed(
    (theme) => `instant_workouts_onboarding/background_${theme}.webp`,
    TALL,
    (theme) => calm(theme, 2436, 1040),
  ),
];
