import { View } from 'react-native';

import { RunType, StrengthType } from '@/api/enums';
import type { GalleryEntry } from '@/ui/gallery/types';

import { WorkoutIcon } from '.';

const run = RunType.LongRun;
const strengthType = StrengthType.Legs;

export default {
  about: 'What a planned day holds, in the colours of its workouts.',
  samples: {
    'One to four kinds, then none': () => (
      <View style={{ flexDirection: 'row' }}>
        {(['small', 'large'] as const).map((size) => (
          <View key={size} style={{ flexDirection: 'row' }}>
            <WorkoutIcon size={size} runType={run} />
            <WorkoutIcon size={size} runType={run} strengthType={strengthType} />
            <WorkoutIcon size={size} runType={run} strengthType={strengthType} mobility />
            <WorkoutIcon size={size} runType={run} strengthType={strengthType} mobility pilates />
            <WorkoutIcon size={size} />
          </View>
        ))}
      </View>
    ),
    'Race, done, skipped': () => (
      <View style={{ flexDirection: 'row' }}>
        {(['small', 'large'] as const).map((size) => (
          <View key={size} style={{ flexDirection: 'row' }}>
            <WorkoutIcon size={size} runType={RunType.Race} />
            <WorkoutIcon size={size} runType={run} completed />
            <WorkoutIcon size={size} runType={run} strengthType={strengthType} skipped />
          </View>
        ))}
      </View>
    ),
    'Every run type': () => (
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        {Object.values(RunType).map((type) => (
          <WorkoutIcon key={type} size="large" runType={type} />
        ))}
      </View>
    ),
  },
} satisfies GalleryEntry;
