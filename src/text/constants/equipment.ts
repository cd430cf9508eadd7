import type { EquipmentType } from '@/api/enums';

/** All there is, in the order in which a runner is asked for it. */
export const EQUIPMENT_NAMES: Readonly<Record<EquipmentType, string>> = {
  BAND: 'Stretch Band',
  BARBELL: 'Barbell',
  BOX: 'Box',
  BENCH: 'Bench',
  BW: 'Bodyweight',
  DB: 'Dumbbell',
  KB: 'Kettlebell',
  MACHINE: 'Machine',
  PUB: 'Pull-Up Bar',
  STEP: 'Step',
  SWISSBALL: 'Swiss Ball',
};
