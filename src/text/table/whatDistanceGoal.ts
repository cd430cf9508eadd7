import type { UnitOfMeasurementV2 } from '@/api/enums';

import { roundToDecimalPlace } from '../numbers';
import { RECORD_UNIT_MAP_SHORT } from '../units';

export const whatDistanceGoal = {
  title: 'Choose run a distance goal',
  subtitle: 'Choose the distance you would like to train towards',
  continueBtn: 'Continue',
  customDistanceInfo: (min: number, max: number, unit: UnitOfMeasurementV2) =>
    [min, max].map((distance) => `${roundToDecimalPlace(distance, 1)}${RECORD_UNIT_MAP_SHORT[unit]}`).join(' - '),
  options: {
    fiveK: '5k',
    tenK: '10k',
    tenMile: '10 mile',
    halfMarathon: 'Half Marathon',
    fullMarathon: 'Marathon',
    ultra: 'Ultra',
    custom: 'Custom',
  },
  inputs: {
    customDistance: 'Custom Distance',
    customDistanceUnit: 'Units',
  },
};
