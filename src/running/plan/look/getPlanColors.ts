import { COLORS_V2, PLAN_COLORS } from '@/ui/theme';

/** Three or six digits, without their "#". */
export const HEX_REGEX = /^(([0-9a-fA-F]{2}){3}|([0-9a-fA-F]){3})$/;

export interface PlanColors {
  color: string;
  lightBgColor: string;
  darkBgColor: string;
  bgColor: string;
}

const mixed = new Map<string, PlanColors>();

/** A plan's own colour with the shades mixed from it, for borders and backgrounds. */
export function getPlanColors(planColor: string | null | undefined): PlanColors {
  const digits = planColor?.replace('#', '') ?? '';
  const color = HEX_REGEX.test(digits) ? `#${digits}` : PLAN_COLORS.fiveK;
  let colors = mixed.get(color);
  if (!colors) {
    colors = {
      color,
      lightBgColor: mix(color, COLORS_V2.secondary.lightBgColor, 0.7),
      darkBgColor: mix(color, COLORS_V2.primary.black, 0.8),
      bgColor: mix(color, COLORS_V2.primary.codBlack, 0.975),
    };
    mixed.set(color, colors);
  }
  return colors;
}

/** Mixes light, not paint: halfway between two colours is as bright as both together look. */
function mix(color: string, other: string, share: number): string {
  const [from, to] = [channelsOf(color), channelsOf(other)];
  const channels = from.map((channel, i) => Math.round(Math.sqrt((1 - share) * channel ** 2 + share * to[i]! ** 2)));
  return `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}

function channelsOf(color: string): number[] {
  const digits = color.length === 4 ? color.slice(1).replace(/./g, '$&$&') : color.slice(1);
  return [0, 2, 4].map((start) => parseInt(digits.slice(start, start + 2), 16));
}
