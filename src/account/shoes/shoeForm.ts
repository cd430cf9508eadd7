import type { Shoe, UnitOfMeasurementV2, UpdateShoeInput } from '@/api';
import { getShoeNickname } from '@/running/shoes/shoe';
import { parseDecimal } from '@/text/numbers';
import { KM_PER_MILE, metersPerUnit } from '@/text/units';
import type { Rule } from '@/text/validation';
import {
  shoeBrandSchema,
  shoeColorSchema,
  shoeCurrentDistanceSchema,
  shoeModelSchema,
  shoeNameSchema,
} from '@/text/validation';

export interface ShoeForm {
  brand: string;
  model: string;
  color: string;
  name: string;
  /** In the runner's unit, as typed. */
  distance: string;
  /** In the runner's unit; none until the runner has set one. */
  target: number | undefined;
}

/** How far a pair lasts, in kilometres: what can be aimed at, the usual, and what is advised. */
const KM = { min: 400, max: 1000, usual: 700, adviceFrom: 500, adviceTo: 800 };

export function targetScale(unit: UnitOfMeasurementV2): typeof KM {
  const size = unit === 'MILES' ? KM_PER_MILE : 1;
  return Object.fromEntries(Object.entries(KM).map(([name, km]) => [name, km / size])) as typeof KM;
}

/** Whole units are stored in whole metres, cut: 76 miles would come back as 75 without the metre. */
const wholeUnits = (meters: number | null | undefined, unit: UnitOfMeasurementV2) =>
  meters ? Math.floor((meters + 1) / metersPerUnit(unit)) : 0;

export const usualTarget = (unit: UnitOfMeasurementV2): number => Math.floor(targetScale(unit).usual);

export const shoeFormOf = (shoe: Shoe | undefined, unit: UnitOfMeasurementV2): ShoeForm => ({
  brand: shoe?.brand ?? '',
  model: shoe?.model ?? '',
  color: shoe?.color ?? '',
  name: shoe?.name ?? '',
  distance: shoe?.distance ? String(wholeUnits(shoe.distance, unit)) : '',
  target: wholeUnits(shoe?.targetDistance, unit) || undefined,
});

export type ShoeTextField = Exclude<keyof ShoeForm, 'target'>;

const RULES: Record<ShoeTextField, Rule> = {
  brand: shoeBrandSchema,
  model: shoeModelSchema,
  color: shoeColorSchema,
  name: shoeNameSchema,
  distance: shoeCurrentDistanceSchema,
};

/** What is wrong with a field. One that the runner leaves as it was is right, however long it is. */
export const problemOf = (field: ShoeTextField, form: ShoeForm, initial: ShoeForm): string | undefined =>
  form[field] === initial[field] ? undefined : RULES[field](form[field]);

export const isValid = (form: ShoeForm, initial: ShoeForm): boolean =>
  !!form.brand && (Object.keys(RULES) as ShoeTextField[]).every((field) => !problemOf(field, form, initial));

const metersOf = (units: number, unit: UnitOfMeasurementV2) => Math.floor(units * metersPerUnit(unit));

export const newShoeOf = ({ distance, target, ...texts }: ShoeForm, unit: UnitOfMeasurementV2) => ({
  ...texts,
  name: getShoeNickname(texts),
  distance: metersOf(distance ? parseDecimal(distance) : 0, unit),
  targetDistance: metersOf(target ?? usualTarget(unit), unit),
});

/**
 * Only what the runner has changed: another phone may have changed the rest, and the form shows distances rounded, which
 * would take some off at each edit.
 */
export function changesOf(form: ShoeForm, initial: ShoeForm, unit: UnitOfMeasurementV2): Omit<UpdateShoeInput, 'id'> {
  const { distance, targetDistance, ...texts } = newShoeOf(form, unit);
  const former = newShoeOf(initial, unit);
  return {
    ...Object.fromEntries(Object.entries(texts).filter(([name, text]) => text !== former[name as keyof typeof texts])),
    ...(form.distance !== initial.distance && { distance }),
    ...(form.target !== initial.target && { targetDistance }),
  };
}
