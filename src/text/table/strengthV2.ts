import type { GradeType } from '@/api/enums';

import { EQUIPMENT_NAMES } from '../constants/equipment';

export const strengthV2 = {
  equipmentTypes: EQUIPMENT_NAMES,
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
