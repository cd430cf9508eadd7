import type { EquipmentType, GradeType } from '@/api/enums';

export const strengthV2 = {
  equipmentTypes: {
    BAND: 'Stretch Band',
    BARBELL: 'Barbell',
    BENCH: 'Bench',
    BOX: 'Box',
    BW: 'Bodyweight',
    DB: 'Dumbbell',
    KB: 'Kettlebell',
    MACHINE: 'Machine',
    PUB: 'Pull-Up Bar',
    STEP: 'Step',
    SWISSBALL: 'Swiss Ball',
  } satisfies Record<EquipmentType, string>,
  strengthPart: {
    warmUp: 'Warm-up',
    part: (number: string) => `Part ${number}`,
    superset: 'Superset',
    sets: (count: number) => `${count}X`,
    cardHeading: {
      instructionSet: (restSeconds: number) =>
        `Perform 1 set of each exercise in turn with ${restSeconds} second${restSeconds === 1 ? '' : 's'} rest after each set`,
      equipmentRequired: {
        label: 'Equipment required: ',
        noEquipment: 'None',
      },
    },
    gradeUnits: (type: GradeType, isPerSide = false) =>
      ` ${type === 'REPS' ? 'reps' : 'secs'}${isPerSide ? ' (each side)' : ''}`,
  },
};
