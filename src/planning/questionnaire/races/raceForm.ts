import type { CreateRaceInput } from '@/api';
import { RaceTerrain, UnitOfMeasurementV2 } from '@/api/enums';
import type { CalendarDay } from '@/services/calendarDay';
import { COUNTRY_NAMES } from '@/text/constants/countries';
import { plainNumber } from '@/text/numbers';
import { metersPerUnit, RECORD_UNIT_MAP_SHORT } from '@/text/units';

import { nextMondayAfter } from '../dates/days';
import { MAX_V2_MODEL_PLAN_DISTANCE, MIN_V2_MODEL_PLAN_DISTANCE } from '../planModel';
import { convertRaceDistanceToKilometers, RACE_DISTANCE_VALUE_MAP, RaceDistance } from './distances';
import type { RaceGoal } from './stepAfterRace';

export interface RaceForm {
  name: string;
  city: string;
  /** Its English name. */
  country: string;
  date: CalendarDay;
  distance: RaceDistance;
  /** As typed; counts only with the distance "Custom". */
  customDistance: string;
  customRaceDistanceUnit: UnitOfMeasurementV2;
  elevationProfile: RaceTerrain;
}

export const emptyRaceForm = (today: CalendarDay): RaceForm => ({
  name: '',
  city: '',
  country: '',
  date: nextMondayAfter(today),
  distance: RaceDistance.FiveK,
  customDistance: '',
  customRaceDistanceUnit: UnitOfMeasurementV2.Kilometers,
  elevationProfile: RaceTerrain.Flat,
});

function distanceOf({ distance, customDistance, customRaceDistanceUnit: unit }: RaceForm) {
  if (distance !== RaceDistance.Custom) return { label: distance, meters: RACE_DISTANCE_VALUE_MAP(distance) };
  const count = parseFloat(plainNumber(customDistance));
  return { label: count.toFixed(1) + RECORD_UNIT_MAP_SHORT[unit], meters: Math.round(count * metersPerUnit(unit)) };
}

export function isComplete(form: RaceForm): boolean {
  const { meters } = distanceOf(form);
  return !!(form.name.trim() && form.city.trim() && form.country) && meters > 0 && Number.isFinite(meters);
}

/** What the server is to store, and what the questionnaire goes on with. */
export function readRaceForm(form: RaceForm, hasModelV2: boolean): { input: CreateRaceInput; goal: RaceGoal } {
  const { date, customRaceDistanceUnit, elevationProfile } = form;
  const { label, meters } = distanceOf(form);
  const usesV2 = hasModelV2 && meters >= MIN_V2_MODEL_PLAN_DISTANCE && meters <= MAX_V2_MODEL_PLAN_DISTANCE;
  const name = form.name.trim();
  const country = Object.keys(COUNTRY_NAMES).find((code) => COUNTRY_NAMES[code] === form.country) ?? form.country;
  return {
    input: { country, date, distance: label, distanceValue: meters, elevationProfile, name, city: form.city.trim() },
    goal: {
      meters,
      usesV2,
      answers: {
        raceName: name,
        raceDate: date,
        distanceGoal: convertRaceDistanceToKilometers({ customRaceDistanceUnit, distanceValue: meters }),
        distanceGoalUnit: customRaceDistanceUnit,
        terrain: elevationProfile,
      },
    },
  };
}
