import { controls } from '../../src/ui/Icon/drawings/controls.ts';
import { places } from '../../src/ui/Icon/drawings/places.ts';
import { signs } from '../../src/ui/Icon/drawings/signs.ts';
import { things } from '../../src/ui/Icon/drawings/things.ts';
import { training } from '../../src/ui/Icon/drawings/training.ts';
import { box, circle, clip, fill, line, place } from './shapes.ts';

const icons = { ...controls, ...places, ...signs, ...things, ...training };
export type IconName = keyof typeof icons;

export interface ScreenTheme {
  page: string;
  card: string;
  text: string;
  muted: string;
  rule: string;
  accent: string;
}

export const light: ScreenTheme = {
  page: '#F2F5F7',
  card: '#FFFFFF',
  text: '#161616',
  muted: '#586169',
  rule: '#E3E7EB',
  accent: '#F07561',
};
export const dark: ScreenTheme = {
  page: '#161616',
  card: '#21272C',
  text: '#EDEEEF',
  muted: '#8993A5',
  rule: '#405269',
  accent: '#30D1B9',
};

export const run = {
  easy: '#00A3BF',
  long: '#9050E9',
  intervals: '#E4A201',
  tempo: '#49DBFF',
  hills: '#117445',
  race: '#F07561',
  strength: '#405269',
  mobility: '#4BCE97',
};

export function icon(name: IconName, x: number, y: number, size: number, color: string): string {
  const { line: stroke, solid }: { line?: string; solid?: string } = icons[name];
  return place(
    (stroke ? line(stroke, color, 2) : '') + (solid ? fill(solid, color, 'fill-rule="evenodd"') : ''),
    x,
    y,
    size / 24,
  );
}

interface TextStyle {
  size?: number;
  color?: string;
  weight?: 400 | 600 | 700 | 800;
  at?: 'start' | 'middle' | 'end';
}

/** Titles are set in Manrope, everything lighter in Inter. */
export function text(
  words: string,
  x: number,
  y: number,
  { size = 16, color = '#161616', weight = 700, at = 'start' }: TextStyle = {},
): string {
  const family = weight >= 700 ? 'Manrope' : 'Inter';
  return `<text x="${x}" y="${y}" font-family="${family}" font-weight="${weight}" font-size="${size}" fill="${color}" text-anchor="${at}" letter-spacing="${-size * 0.012}">${words}</text>`;
}

export const shadow = (content: string, dy = 12, blur = 18, opacity = 0.26) =>
  `<g style="filter:drop-shadow(0 ${dy}px ${blur}px rgba(12,16,28,${opacity}))">${content}</g>`;

export const PHONE = { width: 390, height: 800 };

/** A phone 390 by 800 with its top left corner at the origin. */
export function phone(content: string, { page }: ScreenTheme): string {
  const { width, height } = PHONE;
  return (
    shadow(fill(box(-13, -13, width + 26, height + 26, 58), '#0E1116'), 26, 36, 0.4) +
    line(box(-11, -11, width + 22, height + 22, 56), '#4A5160', 2.4) +
    clip(box(0, 0, width, height, 46), fill(box(0, 0, width, height), page) + content) +
    fill(box(148, 13, 94, 25, 12.5), '#0E1116')
  );
}

export interface Workout {
  day: string;
  title: string;
  detail: string;
  color: string;
  done?: boolean;
}

export function workoutCard(
  { day, title, detail, color, done }: Workout,
  x: number,
  y: number,
  width: number,
  theme: ScreenTheme,
): string {
  return place(
    shadow(fill(box(0, 0, width, 72, 14), theme.card), 4, 8, 0.1) +
      fill(box(0, 16, 5, 40, 2.5), color) +
      text(day, 20, 32, { size: 12, color: theme.muted, weight: 600 }) +
      text(title, 20, 53, { size: 17, color: theme.text }) +
      (done
        ? icon('completed', width - 44, 22, 28, '#0FA34A')
        : text(detail, width - 18, 43, { size: 14, color: theme.muted, weight: 600, at: 'end' })),
    x,
    y,
  );
}

export const week: readonly Workout[] = [
  { day: 'Mon', title: 'Easy Run', detail: '5 km', color: run.easy, done: true },
  { day: 'Tue', title: 'Strength', detail: '35 min', color: run.strength, done: true },
  { day: 'Wed', title: 'Intervals', detail: '7.5 km', color: run.intervals },
  { day: 'Fri', title: 'Tempo', detail: '8 km', color: run.tempo },
  { day: 'Sun', title: 'Long Run', detail: '16 km', color: run.long },
];

export function trainScreen(theme: ScreenTheme): string {
  const bars = [22, 30, 40, 34, 52, 60, 44, 70, 58, 38]
    .map((h, i) => fill(box(24 + i * 35, 214 - h, 22, h, 6), i < 4 ? theme.accent : theme.rule))
    .join('');
  return (
    text('Train', 24, 96, { size: 30, color: theme.text }) +
    fill(circle([348, 86], 17), theme.accent) +
    icon('personFilled', 338, 76, 20, theme.card) +
    text('Half Marathon · Week 4 of 10', 24, 122, { size: 14, color: theme.muted, weight: 600 }) +
    bars +
    week.map((workout, i) => workoutCard(workout, 20, 240 + i * 84, 350, theme)).join('') +
    tabBar(theme, 0)
  );
}

export function tabBar(theme: ScreenTheme, active: number): string {
  const tabs = ['run', 'activity', 'sun', 'people', 'support'] as const;
  return (
    fill(box(0, 722, 390, 80), theme.card) +
    line('M0 722H390', theme.rule, 1) +
    tabs.map((tab, i) => icon(tab, 30 + i * 76, 738, 26, i === active ? theme.text : theme.muted)).join('')
  );
}

/** A street map with a finished route, filling a box. */
export function routeMap(width: number, height: number, theme: ScreenTheme, seedless = 0): string {
  const isDark = theme.page === dark.page;
  const [ground, street, water, park] = isDark
    ? ['#232B33', '#36414D', '#1B3A4B', '#22423B']
    : ['#EFEAE0', '#FFFFFF', '#BFE0EE', '#CFE6C8'];
  const w = width / 100;
  const h = height / 100;
  const at = (path: string) =>
    path.replace(
      /(-?[\d.]+) (-?[\d.]+)/g,
      (_, x: string, y: string) => `${(Number(x) * w).toFixed(1)} ${(Number(y) * h).toFixed(1)}`,
    );
  const route = at(
    'M18 74C24 60 16 48 28 40C38 32 44 44 54 36C66 26 62 16 76 20C90 26 82 44 78 54C72 68 60 62 52 72C44 82 28 84 18 74',
  );
  return (
    fill(box(0, 0, width, height), ground) +
    fill(at('M58 -5C62 20 78 30 105 26L105 -5Z'), water) +
    fill(at('M6 10L34 4L40 26L14 34Z'), park) +
    fill(at('M62 70L92 62L98 90L70 96Z'), park) +
    line(
      at('M-5 44L105 66M-5 88L105 40M30 -5L22 105M58 -5L50 105M84 -5L90 105M-5 18L105 4'),
      street,
      Math.max(4, width / 44),
    ) +
    line(at('M-5 62L60 105M12 -5L105 84M70 -5L36 105'), street, Math.max(2, width / 90)) +
    line(route, isDark ? '#0E1116' : '#FFFFFF', width / 32 + 4 + seedless) +
    line(route, theme.accent, width / 42 + 1)
  );
}
