import { homeIcons, letter } from './homeIcons.ts';
import { palettes } from './palettes.ts';
import { runners } from './people.ts';
import type { Picture } from './picture.ts';
import { poses } from './runner.ts';
import { bathe, finish, glow, wash } from './scenery.ts';
import {
  dark,
  icon,
  light,
  phone,
  routeMap,
  run,
  type ScreenTheme,
  shadow,
  text,
  trainScreen,
  week,
} from './screens.ts';
import { box, circle, clip, fill, line, place } from './shapes.ts';
import { pacing, planOnWrist, watch, watches } from './things.ts';
import { stand, tall } from './welcome.ts';

const SIDE = 660;
const synced = circle([478, 476], 62);

/** Watches are shown as circles, so the corners stay plain. */
const onWrist =
  (style: keyof typeof watches, colors: readonly string[], done = false): Picture['draw'] =>
  () =>
    wash(box(0, 0, SIDE, SIDE), colors) +
    [150, 220, 290].map((r) => line(circle([330, 330], r), '#FFFFFF', 2, 'opacity=".16"')).join('') +
    place(watch(watches[style], done ? planOnWrist : pacing()), 330, 330, 1.95) +
    (done ? shadow(fill(synced, '#0FA34A') + line(synced, '#FFFFFF', 8)) + icon('check', 440, 438, 76, '#FFFFFF') : '');

/** Phones that stand in a page fade out at the foot, whatever lies behind them. */
function fadingPhone(content: string, theme: ScreenTheme): string {
  return (
    `<linearGradient id="fade" x2="0" y2="1"><stop offset=".8" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><mask id="foot"><rect width="920" height="1280" fill="url(#fade)"/></mask>` +
    `<g mask="url(#foot)">${place(phone(content, theme), 70, 44, 2)}</g>`
  );
}

const otherApp: ScreenTheme = {
  page: '#EEF2F8',
  card: '#FFFFFF',
  text: '#1C2A3D',
  muted: '#66758A',
  rule: '#D8E0EA',
  accent: '#2F63C9',
};
const otherAppScreen = () =>
  fill(box(0, 0, 390, 132), '#1F3B63') +
  text('Training calendar', 24, 104, { size: 26, color: '#FFFFFF' }) +
  week
    .map(({ day, title, detail, color }, i) =>
      place(
        fill(box(0, 0, 350, 80, 10), otherApp.card) +
          fill(circle([42, 40], 22), color) +
          icon('run', 29, 27, 26, '#FFFFFF') +
          text(`Kelvo: ${title}`, 80, 36, { size: 18, color: otherApp.text }) +
          text(`${day} · ${detail}`, 80, 60, { size: 14, color: otherApp.muted, weight: 400 }),
        20,
        154 + i * 92,
      ),
    )
    .join('');

const overviewCard = (theme: ScreenTheme) => () => {
  const stat = (label: string, value: string, x: number) =>
    text(label, x, 158, { size: 12, color: theme.muted, weight: 600 }) +
    text(value, x, 184, { size: 21, color: theme.text });
  return place(
    shadow(fill(box(12, 10, 343, 190, 18), theme.card), 5, 9, 0.3) +
      fill(box(13, 36, 5, 58, 2.5), run.tempo) +
      text('Tuesday · Tempo', 34, 46, { size: 13, color: theme.muted, weight: 600 }) +
      text('Riverside tempo', 34, 74, { size: 19, color: theme.text }) +
      icon('completed', 34, 90, 22, '#0FA34A') +
      text('Synced from your watch', 62, 106, { size: 13, color: theme.muted, weight: 600 }) +
      line('M34 132H230', theme.rule, 1) +
      stat('Distance', '8.02 km', 34) +
      stat('Pace', '5:04', 142) +
      place(clip(box(0, 0, 96, 158, 12), routeMap(96, 158, theme)), 243, 26),
    0,
    0,
    3,
  );
};

const calendarGrid = (
  x: number,
  y: number,
  cell: number,
  theme: ScreenTheme,
  pitch = cell * 1.08,
  labels = false,
): string => {
  const kinds = [run.easy, run.strength, run.intervals, run.mobility, run.tempo, run.long];
  const names = ['Easy', 'Strength', 'Intervals', 'Mobility', 'Tempo', 'Long'];
  let art = '';
  for (let i = 0; i < 35; i++) {
    const [cx, cy] = [x + (i % 7) * pitch, y + Math.floor(i / 7) * cell];
    const planned = [0, 1, 2, 4, 6].indexOf(i % 7);
    art += text(String(((i + 28) % 31) + 1), cx + 10, cy + cell * 0.25, {
      size: cell * 0.17,
      color: i < 3 ? theme.rule : theme.muted,
      weight: 600,
    });
    if (planned >= 0) {
      const kind = planned === 4 ? 5 : planned === 3 ? 4 : planned;
      art +=
        fill(box(cx + 5, cy + cell * 0.36, pitch - 10, cell * 0.34, 7), kinds[kind]!) +
        (labels
          ? text(names[kind]!, cx + 14, cy + cell * 0.6, { size: cell * 0.165, color: '#FFFFFF', weight: 600 })
          : '');
    }
  }
  return art;
};

const monthView = () =>
  fill(box(0, 0, 1200, 800), '#FFFFFF') +
  icon('menu', 36, 30, 44, '#5F6B7A') +
  text('August', 110, 66, { size: 40, color: '#2B3440', weight: 600 }) +
  icon('search', 1040, 34, 38, '#5F6B7A') +
  fill(circle([1140, 52], 26), run.race) +
  ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun']
    .map((day, i) => text(day, 42 + i * 164, 136, { size: 22, color: '#7C8794', weight: 600 }))
    .join('') +
  line(
    Array.from({ length: 5 }, (_, i) => `M20 ${154 + i * 130}H1180`).join('') +
      Array.from({ length: 6 }, (_, i) => `M${184 + i * 164} 154V800`).join(''),
    '#E6EAF0',
    2,
  ) +
  calendarGrid(22, 156, 130, { ...light, muted: '#2B3440' }, 164, true);

const agendaView = () =>
  fill(box(0, 0, 1200, 800), '#F4F7FB') +
  fill(box(0, 0, 1200, 108), '#0262B8') +
  text('Calendar', 44, 70, { size: 40, color: '#FFFFFF', weight: 600 }) +
  icon('plus', 1110, 32, 46, '#FFFFFF') +
  fill(box(0, 108, 270, 692), '#FFFFFF') +
  text('March', 36, 170, { size: 28, color: '#2B3440' }) +
  Array.from({ length: 31 }, (_, i) =>
    text(String(i + 1), 44 + ((i + 4) % 7) * 31, 218 + Math.floor((i + 4) / 7) * 42, {
      size: 17,
      color: i === 11 ? '#0262B8' : '#66758A',
      weight: 600,
      at: 'middle',
    }),
  ).join('') +
  icon('completed', 34, 452, 30, '#0262B8') +
  text('Kelvo', 76, 475, { size: 22, color: '#2B3440', weight: 600 }) +
  fill(box(36, 506, 26, 26, 13), '#C9D3DF') +
  text('Work', 76, 527, { size: 22, color: '#66758A', weight: 600 }) +
  week
    .map(({ day, title, detail, color }, i) =>
      place(
        text(day, 0, 36, { size: 24, color: '#66758A', weight: 600 }) +
          text(String(11 + [0, 1, 2, 4, 6][i]!), 0, 76, { size: 32, color: '#2B3440' }) +
          fill(box(100, 4, 766, 96, 10), '#FFFFFF') +
          fill(box(100, 4, 9, 96, 4), color) +
          text(`Kelvo: ${title}`, 134, 46, { size: 27, color: '#2B3440' }) +
          text(`${detail} · 07:00`, 134, 80, { size: 21, color: '#66758A', weight: 400 }),
        304,
        138 + i * 126,
      ),
    )
    .join('');

const calendarScene = () =>
  tall(1125, 1260, 'rolling', 'teal', 9, 1080) +
  glow([560, 500], 700, '#BDEFD3', 0.5) +
  place(
    shadow(fill(box(0, 0, 860, 760, 44), '#FFFFFF'), 20, 30) +
      fill('M0 150V44a44 44 0 0 1 44-44h772a44 44 0 0 1 44 44V150Z', '#F07561') +
      text('August', 50, 100, { size: 58, color: '#FFFFFF', weight: 800 }) +
      [200, 660].map((x) => fill(box(x, -34, 26, 74, 13), '#20242E')).join('') +
      calendarGrid(38, 180, 106, light),
    150,
    230,
    1,
    -4,
  ) +
  bathe(stand(poses.stride, runners.amara, 800, 1110, 0.7), palettes.teal.tint) +
  finish(1125, 1260);

const calendarTile = () =>
  place(
    shadow(fill(box(0, 0, 300, 300, 68), '#FFFFFF'), 8, 12) +
      clip(box(0, 0, 300, 300, 68), fill(box(0, 0, 300, 92), '#F07561')) +
      text('SUN', 150, 66, { size: 46, color: '#FFFFFF', weight: 800, at: 'middle' }) +
      text('16', 150, 232, { size: 148, color: '#161616', weight: 800, at: 'middle' }),
    30,
    24,
  );

const marker = (color: string, sign: string) => () =>
  shadow(fill(circle([60, 60], 50), '#FFFFFF'), 2, 4, 0.4) + fill(circle([60, 60], 39), color) + sign;
const checkers = clip(
  circle([60, 60], 39),
  fill(
    Array.from({ length: 36 }, (_, i) =>
      (i + Math.floor(i / 6)) % 2 ? '' : box(18 + (i % 6) * 14, 18 + Math.floor(i / 6) * 14, 14, 14),
    ).join(''),
    '#FFFFFF',
  ),
);

const homeIcon =
  ({ ground, sign }: { ground: string; sign: string }) =>
  () =>
    place(ground + sign, 0, 0, 1.92);

const small = (file: string, size: number, draw: Picture['draw']): Picture => ({
  file,
  width: size,
  height: size,
  draw,
  quality: 90,
});

export const devicePictures: readonly Picture[] = [
  small('watchGarmin.webp', SIDE, onWrist('garmin', ['#FFC48A', '#F07561'])),
  small('watchGarminSynced.webp', SIDE, onWrist('garmin', ['#BDEFD3', '#30B9A9'], true)),
  small('watchUltra.webp', SIDE, onWrist('ultra', ['#CFE6FF', '#2F63C9'])),
  small('watchUltraSynced.webp', SIDE, onWrist('ultra', ['#BDEFD3', '#30B9A9'], true)),
  small('watchCoros.webp', SIDE, onWrist('coros', ['#FFB2A0', '#CF2C6A'])),
  small('watchFitbit.webp', SIDE, onWrist('fitbit', ['#FFE9B0', '#FFBF44'])),
  small('watchSuunto.webp', SIDE, onWrist('suunto', ['#D9CFF2', '#6A57C9'])),
  small('kelvo_garmin_watch_face.webp', SIDE, () => place(watch(watches.garmin, planOnWrist), 330, 330, 1.3)),
  { file: 'garmin_train_screen.webp', width: 920, height: 1280, draw: () => fadingPhone(otherAppScreen(), otherApp) },
  {
    file: 'kelvo_train_screen_light.webp',
    width: 920,
    height: 1280,
    draw: () => fadingPhone(trainScreen(light), light),
  },
  { file: 'kelvo_train_screen_dark.webp', width: 920, height: 1280, draw: () => fadingPhone(trainScreen(dark), dark) },
  { file: 'workout_overview_card_light.webp', width: 1101, height: 648, draw: overviewCard(light) },
  { file: 'workout_overview_card_dark.webp', width: 1101, height: 648, draw: overviewCard(dark) },
  { file: 'calendar_sync.webp', width: 1125, height: 1260, draw: calendarScene },
  small('calendar_icon.webp', 360, calendarTile),
  { file: 'calendar_syncing_screenshots/google_calendar_screenshot.webp', width: 1200, height: 800, draw: monthView },
  { file: 'calendar_syncing_screenshots/outlook_calendar_screenshot.webp', width: 1200, height: 800, draw: agendaView },
  small('mapMarkerStart.webp', 120, marker('#0FA34A', fill('M48 40L82 60L48 80Z', '#FFFFFF'))),
  small('mapMarkerEnd.webp', 120, marker('#161616', checkers)),
  { file: 'map_background_light.webp', width: 1080, height: 1440, draw: () => routeMap(1080, 1440, light) },
  { file: 'map_background_dark.webp', width: 1080, height: 1440, draw: () => routeMap(1080, 1440, dark) },
  small('icons/santa_icon_23.webp', 192, homeIcon(homeIcons.santaicon23)),
  small('icons/pride_icon.webp', 192, homeIcon(homeIcons.prideicon)),
  small(
    'qr_code_logo.webp',
    256,
    () => fill(box(0, 0, 256, 256, 56), '#161616') + place(letter('#30D1B9', '#F07561'), 0, 0, 2.56),
  ),
];
