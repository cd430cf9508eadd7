import { backdrops } from './backdrops.ts';
import { badge } from './badge.ts';
import { coaches, sampleMembers } from './faces.ts';
import { palettes } from './palettes.ts';
import type { Picture } from './picture.ts';
import { portrait } from './portrait.ts';
import { wash } from './scenery.ts';
import {
  dark,
  icon,
  type IconName,
  light,
  phone,
  run,
  type ScreenTheme,
  shadow,
  tabBar,
  text,
  workoutCard,
} from './screens.ts';
import { box, circle, clip, fill, line, place } from './shapes.ts';
import { planOnWrist, watch, watches } from './things.ts';

const W = 1080;
const H = 1140;

const face = (who: number | keyof typeof coaches, x: number, y: number, r: number) =>
  place(
    clip(
      circle([0, 0], r),
      wash(box(-r, -r, r * 2, r * 2), ['#FFD3A6', '#F07561']) +
        place(portrait(typeof who === 'number' ? sampleMembers[who]! : coaches[who]), 0, r * -0.04, r / 96),
    ),
    x,
    y,
  );
const cover = (landscape: string, width: number, height: number) => {
  const scale = Math.max(width / 1200, height / 800);
  return place(landscape, (width - 1200 * scale) / 2, (height - 800 * scale) / 2, scale);
};
const scene = (
  where: keyof typeof backdrops,
  lightName: keyof typeof palettes,
  x: number,
  y: number,
  width: number,
  height: number,
  r = 14,
) => place(clip(box(0, 0, width, height, r), cover(backdrops[where](palettes[lightName], 12), width, height)), x, y);

interface Post {
  who: number;
  name: string;
  space: string;
  words: string;
  picture?: readonly [keyof typeof backdrops, keyof typeof palettes];
  likes: number;
  liked?: boolean;
}

const posts: readonly Post[] = [
  {
    who: 5,
    name: 'Abeni',
    space: 'First 5K',
    words: 'Thirty minutes without a walk break!',
    picture: ['park', 'gold'],
    likes: 48,
  },
  {
    who: 2,
    name: 'Haru',
    space: 'Trail days',
    words: 'Worth every meter of the climb',
    picture: ['mountains', 'dawn'],
    likes: 112,
    liked: true,
  },
  { who: 8, name: 'Camila', space: 'Marathon block', words: 'Who else has 28 km on Sunday?', likes: 31 },
];

function postCard(
  { who, name, space, words, picture, likes, liked }: Post,
  theme: ScreenTheme,
  width = 350,
): { art: string; height: number } {
  const height = picture ? 254 : 122;
  const art =
    shadow(fill(box(0, 0, width, height, 16), theme.card), 4, 8, 0.12) +
    face(who, 36, 36, 20) +
    text(name, 66, 33, { size: 15, color: theme.text }) +
    text(space, 66, 50, { size: 12, color: theme.accent, weight: 600 }) +
    icon('moreHorizontal', width - 40, 24, 22, theme.muted) +
    text(words, 16, 80, { size: 14.5, color: theme.text, weight: 400 }) +
    (picture ? scene(...picture, 16, 92, width - 32, 118, 10) : '') +
    icon(liked ? 'heartFilled' : 'heart', 16, height - 34, 21, liked ? '#FF4444' : theme.muted) +
    text(String(likes), 43, height - 18, { size: 13, color: theme.muted, weight: 600 }) +
    icon('comment', 84, height - 34, 20, theme.muted) +
    text('Comment', 110, height - 18, { size: 13, color: theme.muted, weight: 600 });
  return { art, height };
}

const spaces: readonly {
  name: string;
  members: string;
  picture: readonly [keyof typeof backdrops, keyof typeof palettes];
  joined?: boolean;
}[] = [
  { name: 'First 5K', members: '12k members', picture: ['park', 'meadow'], joined: true },
  { name: 'Trail days', members: '8.4k members', picture: ['mountains', 'teal'] },
  { name: 'Marathon block', members: '21k members', picture: ['city', 'dawn'], joined: true },
  { name: 'Back from injury', members: '5.1k members', picture: ['coast', 'sienna'] },
  { name: 'Parents who run', members: '6.7k members', picture: ['rolling', 'berry'] },
];

const spaceRow = (theme: ScreenTheme, chosen = -1) =>
  spaces
    .map(({ picture }, i) =>
      place(
        clip(circle([0, 0], 31), scene(...picture, -48, -32, 96, 64, 0)) +
          line(circle([0, 0], 35), i === chosen ? theme.accent : theme.rule, i === chosen ? 4 : 2),
        56 + i * 82,
        158,
      ),
    )
    .join('');

const feed = (theme: ScreenTheme, list: readonly Post[], chosen = -1) => {
  let y = 216;
  return (
    text('Community', 24, 96, { size: 28, color: theme.text }) +
    icon('bell', 338, 74, 26, theme.text) +
    spaceRow(theme, chosen) +
    list
      .map((post) => {
        const { art, height } = postCard(post, theme);
        const placed = place(art, 20, y);
        y += height + 14;
        return placed;
      })
      .join('') +
    tabBar(theme, 3)
  );
};

const spaceList = (theme: ScreenTheme) =>
  text('Spaces', 24, 96, { size: 28, color: theme.text }) +
  spaces
    .map(({ name, members, picture, joined }, i) =>
      place(
        shadow(fill(box(0, 0, 350, 84, 16), theme.card), 4, 8, 0.12) +
          scene(...picture, 12, 12, 60, 60, 14) +
          text(name, 86, 38, { size: 16, color: theme.text }) +
          text(members, 86, 59, { size: 12.5, color: theme.muted, weight: 600 }) +
          (joined
            ? icon('check', 306, 30, 24, theme.accent)
            : fill(box(268, 26, 66, 32, 16), theme.text) +
              text('Join', 301, 47, { size: 13, color: theme.card, at: 'middle' })),
        20,
        122 + i * 96,
      ),
    )
    .join('');

/** A phone that rises out of the foot of the page, with what the page speaks of held in front of it. */
const stage = (screen: string, theme: ScreenTheme, front = '') => place(phone(screen, theme), 178, 60, 1.86) + front;
const pop = (art: string, x: number, y: number, scale: number, tilt = 0) =>
  place(shadow(art, 16, 26, 0.34), x, y, scale, tilt);
const heart = (x: number, y: number, size: number, tilt: number) =>
  place(shadow(icon('heartFilled', 0, 0, size, '#FF4F64')), x, y, 1, tilt);

const community: readonly ((theme: ScreenTheme) => string)[] = [
  (theme) =>
    stage(
      feed(theme, posts),
      theme,
      pop(face(5, 0, 0, 80), 150, 330, 1) +
        pop(face(9, 0, 0, 66), 940, 250, 1) +
        pop(face(0, 0, 0, 72), 930, 820, 1) +
        heart(70, 640, 110, -14),
    ),
  (theme) => stage(feed(theme, posts), theme, pop(postCard(posts[1]!, theme).art, 60, 560, 2.05, -3)),
  (theme) => stage(feed(theme, posts.slice(1)), theme, pop(postCard(posts[0]!, theme).art, 250, 420, 2.05, 3)),
  (theme) =>
    stage(
      spaceList(theme),
      theme,
      pop(scene('mountains', 'teal', 0, 0, 190, 190, 44), 36, 300, 1, -8) +
        pop(scene('coast', 'sienna', 0, 0, 190, 190, 44), 850, 640, 1, 8),
    ),
  (theme) =>
    stage(
      feed(theme, [posts[1]!, posts[2]!], 1),
      theme,
      pop(
        clip(circle([0, 0], 104), scene('mountains', 'teal', -160, -106, 320, 213, 0)) +
          line(circle([0, 0], 112), theme.accent, 12),
        442,
        350,
        1,
      ),
    ),
  (theme) =>
    stage(
      feed(theme, [posts[1]!, posts[0]!]),
      theme,
      heart(690, 250, 250, 12) +
        heart(900, 520, 120, -10) +
        heart(90, 460, 150, -16) +
        pop(
          fill(box(0, 0, 330, 62, 31), theme.card) +
            face(3, 32, 31, 22) +
            text('What a view, well earned!', 66, 37, { size: 17, color: theme.text, weight: 600 }),
          110,
          890,
          2.1,
        ),
    ),
];

const choice = (name: IconName, label: string, y: number, colors: readonly [string, string], theme: ScreenTheme) =>
  place(
    shadow(fill(box(0, 0, 350, 112, 18), theme.card), 4, 8, 0.12) +
      wash(box(16, 20, 72, 72, 20), colors) +
      icon(name, 34, 38, 36, '#FFFFFF') +
      text(label, 106, 64, { size: 20, color: theme.text }) +
      icon('chevronRight', 306, 44, 24, theme.muted),
    20,
    y,
  );

const chooser = (theme: ScreenTheme) =>
  text('Choose a workout', 195, 100, { size: 26, color: theme.text, at: 'middle' }) +
  choice('pin', 'Distance run', 134, ['#F07561', '#FF8B00'], theme) +
  choice('clock', 'Timed run', 262, ['#A76EF6', '#967BB6'], theme) +
  choice('repeat', 'Repeat a favorite', 390, ['#4C89FF', '#60C6D2'], theme);

const slider = (label: string, value: string, at: number, y: number, theme: ScreenTheme) =>
  place(
    shadow(fill(box(0, 0, 350, 142, 18), theme.card), 4, 8, 0.12) +
      text(label, 20, 38, { size: 14, color: theme.muted, weight: 600 }) +
      text(value, 20, 80, { size: 34, color: theme.text }) +
      line('M26 112H324', theme.rule, 8) +
      line(`M26 112H${26 + 298 * at}`, theme.accent, 8) +
      shadow(fill(circle([26 + 298 * at, 112], 14), '#FFFFFF'), 2, 4, 0.4),
    20,
    y,
  );

const tuner = (theme: ScreenTheme) =>
  text('Your run', 195, 100, { size: 26, color: theme.text, at: 'middle' }) +
  slider('How far?', '8 km', 0.42, 130, theme) +
  slider('Recent best over 5 km', '24:30', 0.6, 288, theme) +
  slider('Pace', '5:20 /km', 0.5, 446, theme);

const recommended = (theme: ScreenTheme) =>
  text('Picked for you', 195, 100, { size: 26, color: theme.text, at: 'middle' }) +
  [
    ['Speed', '6 × 400 m', '6 km', '#F07561', '#FF8B00'],
    ['Endurance', 'Steady miles', '10 km', '#A76EF6', '#967BB6'],
    ['Balanced', 'Progression run', '8 km', '#4C89FF', '#60C6D2'],
  ]
    .map(([kind, title, length, a, b], i) =>
      place(
        shadow(wash(box(0, 0, 350, 132, 20), [a!, b!], true), 5, 10, 0.25) +
          text(kind!, 22, 40, { size: 14, color: '#FFFFFF', weight: 600 }) +
          text(title!, 22, 76, { size: 25, color: '#FFFFFF' }) +
          text(length!, 22, 106, { size: 16, color: '#FFFFFF', weight: 600 }) +
          icon('bolt', 278, 40, 52, '#FFFFFF'),
        20,
        130 + i * 148,
      ),
    )
    .join('');

const pushed = (theme: ScreenTheme) =>
  text('Ready to run', 195, 100, { size: 26, color: theme.text, at: 'middle' }) +
  workoutCard({ day: 'Today', title: 'Progression run', detail: '8 km', color: run.easy }, 20, 134, 350, theme) +
  [
    ['phone', 'Phone'],
    ['watch', 'Watch'],
  ]
    .map(([name, label], i) =>
      place(
        fill(box(0, 0, 350, 76, 16), theme.card) +
          icon(name as IconName, 20, 24, 28, theme.text) +
          text(label!, 64, 45, { size: 17, color: theme.text }) +
          icon('completed', 304, 24, 28, '#0FA34A'),
        20,
        230 + i * 90,
      ),
    )
    .join('');

const instant: readonly ((theme: ScreenTheme) => string)[] = [
  (theme) => stage(chooser(theme), theme, pop(icon('bolt', 0, 0, 230, '#FFBF44'), 820, 110, 1, 10)),
  (theme) => stage(tuner(theme), theme, pop(badge('8K', 0, 0, 230, '#30D1B9'), 920, 330, 1, 8)),
  (theme) => stage(recommended(theme), theme),
  (theme) => stage(pushed(theme), theme, place(watch(watches.garmin, planOnWrist), 800, 740, 1.8, 10)),
];

/** Behind the coaches' words, which stand at the foot of the page. */
const coachesSay = (theme: ScreenTheme) => {
  const sky =
    theme === dark ? ['#2C1145', '#A83D74', '#161616', '#161616'] : ['#F07561', '#FFD9A0', '#F2F5F7', '#F2F5F7'];
  return (
    wash(box(0, 0, 1125, 2436), sky) +
    (
      [
        ['ravik', 250, 560, 190],
        ['luma', 880, 590, 180],
        ['zuvo', 566, 500, 250],
      ] as const
    )
      .map(([who, x, y, r]) => pop(fill(circle([0, 0], r + 14), '#FFFFFF') + face(who, 0, 0, r), x, y, 1))
      .join('')
  );
};

const pages = (folder: string, draw: readonly ((theme: ScreenTheme) => string)[]): Picture[] =>
  draw.flatMap((page, i) =>
    (
      [
        ['light', light],
        ['dark', dark],
      ] as const
    ).map(([name, theme]) => ({
      file: `${folder}/${name}_screen_${i + 1}.webp`,
      width: W,
      height: H,
      draw: () => page(theme),
    })),
  );

export const tourPictures: readonly Picture[] = [
  ...pages('community_onboarding', community),
  ...pages('instant_workouts_onboarding', instant),
  { file: 'instant_workouts_onboarding/light_screen_5.webp', width: 1125, height: 2436, draw: () => coachesSay(light) },
  { file: 'instant_workouts_onboarding/dark_screen_5.webp', width: 1125, height: 2436, draw: () => coachesSay(dark) },
];
