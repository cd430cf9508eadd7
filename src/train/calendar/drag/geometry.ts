/** Nothing is measured during a drag: the weeks are drawn to these sizes, and the zones computed from them. */
import { WEEKDAYS } from '@/text/constants/days';
import { SPACING } from '@/ui/theme/layout';

import { encodeDropzoneIdentifier } from '../model/identifiers';

export const CALENDAR_CARD_WIDTH = 150;
export const CALENDAR_CARD_HEIGHT = 50;
export const CALENDAR_WEEK_VERTICAL_MARGIN = SPACING.s8;
export const CALENDAR_WEEK_HEIGHT = 532 + 2 * CALENDAR_WEEK_VERTICAL_MARGIN;
export const DAY_VERTICAL_MARGIN = SPACING.s8;
/** The column of the days' names. */
export const DAY_HORIZONTAL_MARGIN = SPACING.s64;
export const CALENDAR_DAY_HEIGHT = CALENDAR_CARD_HEIGHT + 2 * DAY_VERTICAL_MARGIN;
/** Of a day's row, from the corner of its zone. */
export const ROW_OFFSET = { x: DAY_HORIZONTAL_MARGIN, y: CALENDAR_CARD_HEIGHT / 2 };

const SCROLL_TRIGGER_THRESHOLD = 100;
const SCROLL_SPEED_FACTOR = 15;

/** From the top left corner of the page that holds the weeks, however far it is scrolled. */
export interface Point {
  x: number;
  y: number;
}

export interface DropzoneLayout extends Point {
  id: string;
  width: number;
  height: number;
}

export interface Zones {
  weekDropzones: Record<string, DropzoneLayout>;
  /** Of the days, each from the top of its week. */
  dropzones: Record<string, DropzoneLayout>;
}

export function createZones(weekStarts: readonly string[], windowWidth: number): Zones {
  const zones: Zones = { weekDropzones: {}, dropzones: {} };
  weekStarts.forEach((weekStart, position) => {
    const week = { x: 0, y: CALENDAR_WEEK_HEIGHT * position, width: windowWidth, height: CALENDAR_WEEK_HEIGHT };
    zones.weekDropzones[weekStart] = { id: weekStart, ...week };
    WEEKDAYS.forEach((day, row) => {
      const id = encodeDropzoneIdentifier(weekStart, day);
      const size = { width: windowWidth - DAY_HORIZONTAL_MARGIN - 2, height: CALENDAR_DAY_HEIGHT };
      zones.dropzones[id] = { id, x: 0, y: SPACING.s36 + CALENDAR_DAY_HEIGHT * row, ...size };
    });
  });
  return zones;
}

function contains(zone: DropzoneLayout, x: number, y: number, extraDepth: number): boolean {
  'worklet';
  return x > zone.x && x < zone.x + zone.width && y > zone.y && y < zone.y + zone.height + extraDepth;
}

/** Each day reaches into the next by the extra depth, and the upper one wins there. */
export function findDropzone({ weekDropzones, dropzones }: Zones, { x, y }: Point, extraDepth: number): string | null {
  'worklet';
  const week = Object.values(weekDropzones).find((zone) => contains(zone, x, y, 0));
  if (!week) return null;
  const isHit = (zone: DropzoneLayout) => zone.id.startsWith(week.id) && contains(zone, x, y - week.y, extraDepth);
  return Object.values(dropzones).find(isHit)?.id ?? null;
}

/** With the row's own offset, this puts the finger at a lifted card's middle. */
export function getAbsolutePosition({ coords }: { coords: Point }): Point {
  'worklet';
  return { x: coords.x - CALENDAR_CARD_WIDTH, y: coords.y - CALENDAR_CARD_HEIGHT };
}

/** How far to scroll for a card at this height of the visible part: the nearer an edge, the farther. */
export function getAutoScrollStep(y: number, viewHeight: number): number {
  'worklet';
  const above = SCROLL_TRIGGER_THRESHOLD - y;
  const depth = above > 0 ? above : Math.max(0, y - viewHeight + SCROLL_TRIGGER_THRESHOLD);
  const share = depth / SCROLL_TRIGGER_THRESHOLD;
  return (above > 0 ? -1 : 1) * SCROLL_SPEED_FACTOR * Math.min(share, 1) * share;
}
