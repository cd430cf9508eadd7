import type { IconDrawing } from './types';

export const equipment = {
  bodyweight: {
    line: 'M12 8.5v6M5 11c4.5-2 9.5-2 14 0M8.5 21.5l3.5-7 3.5 7',
    solid: 'M12 2a2.2 2.2 0 110 4.4A2.2 2.2 0 0112 2z',
  },
  band: { line: 'M2 4.5h6M16 4.5h6M5 5c-1.5 19 15.5 19 14 0' },
  barbell: { line: 'M1.5 12h21M5 5v14M8.3 8v8M19 5v14M15.7 8v8' },
  kettlebell: {
    line: 'M8.5 10.3L7.3 6.2C6.8 4.4 7.8 3 9.6 3h4.8c1.8 0 2.8 1.4 2.3 3.2l-1.2 4.1M12 9a6 6 0 110 12 6 6 0 010-12z',
  },
  pullUpBar: { line: 'M3.5 21.5V5M20.5 21.5V5M1.5 5h21M9 3v6M15 3v6' },
  plyoBox: { line: 'M12 3l8 4.5v9L12 21l-8-4.5v-9zM4 7.5l8 4.5 8-4.5M12 12v9' },
  swissBall: { line: 'M12 3a9 9 0 110 18 9 9 0 010-18zM4 8.5c4.5 2 11.5 2 16 0M4 15.5c4.5-2 11.5-2 16 0' },
  gymEquipment: { line: 'M2.5 9.5h19V13h-19zM6 13v6.5M18 13v6.5M3.5 19.5h5M15.5 19.5h5' },
} satisfies Record<string, IconDrawing>;
