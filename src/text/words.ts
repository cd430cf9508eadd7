import type { LoginType, UnitOfMeasurementV2 } from '@/api/enums';

import { roundToDecimalPlace } from './numbers';
import { MILE_PER_KM, RECORD_UNIT_MAP_SHORT } from './units/distance';

/** Leaves the rest as it was typed. */
export const withCapital = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** What a runner types, while they do: the end is left alone, or no space could follow a word. */
export const tidyTyped = (text: string): string => withCapital(text).trimStart();

export const tidyFinished = (text: string): string => withCapital(text.trim());

const RIGHT_TO_LEFT = /^[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/;

/** A name at the start of a sentence. A Hebrew or Arabic one would have the whole sentence run from right to left. */
export const openingName = (name: string): string => (RIGHT_TO_LEFT.test(name) ? `\u200e${name}` : name);

export const capitalise = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

const UNIT = /^(km|mi|m|kph|mph|hrs?|mins?|secs?|s)\b/;

/** "400m @ 4:59/km Easy": a style's "capitalize" would write "4:59/Km", on each system in its own way. */
export const capitaliseWords = (text: string): string =>
  text.replace(/\S+/g, (word) => (UNIT.test(word) ? word : withCapital(word)));

/** A distance in kilometres in the runner's unit: "42.2km", "26.22mi". */
export function getPlanDistanceText(km: number, unit: UnitOfMeasurementV2): string {
  const distance = unit === 'MILES' ? km * MILE_PER_KM : km;
  return `${roundToDecimalPlace(distance, 2)}${RECORD_UNIT_MAP_SHORT[unit]}`;
}

/** "Google", "Apple and Google", "Apple, Facebook, and Google". */
export function formatProviders(providers: readonly (LoginType | Lowercase<LoginType>)[]): string {
  const names = providers.map(capitalise);
  if (names.length < 3) return names.join(' and ');
  return `${names.slice(0, -1).join(', ')}, and ${names.at(-1)}`;
}

/** Services that hide a runner's address behind a relay; the value is shown to the runner. */
export const HiddenEmailType = { APPLE: 'Apple' } as const;
export type HiddenEmailType = (typeof HiddenEmailType)[keyof typeof HiddenEmailType];

const APPLE_RELAY_DOMAIN = 'privaterelay.appleid.com';

export const getHiddenEmailType = (email: string): HiddenEmailType | undefined =>
  email.includes(APPLE_RELAY_DOMAIN) ? HiddenEmailType.APPLE : undefined;

/** Where the runner stands in the plan, in one line. */
export function planProgress(
  weeksDone: number,
  planLength: number,
  weeksToRace: number,
  hasRace: boolean,
  hasStarted: boolean,
  percentComplete: number,
): string {
  if (!weeksDone) return hasStarted ? 'Week 1 underway' : 'Time to start your plan';
  if (percentComplete >= 100) return 'Plan Complete';
  if (!hasRace || weeksToRace >= 2) return `${weeksDone}/${planLength} weeks complete`;
  return weeksToRace === 1 ? "It's Race Week!" : 'Plan Complete';
}

/** A code as typed or pasted, down to its letters and digits. Throws when its length is wrong. */
export function validateAndTrimCode(code: string, length?: number): string {
  const cleaned = code.replace(/[^a-zA-Z0-9]/g, '');
  if (length !== undefined && cleaned.length !== length) throw new Error('Code length is incorrect');
  return cleaned;
}
