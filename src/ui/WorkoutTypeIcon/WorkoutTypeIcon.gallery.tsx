import { View } from 'react-native';

import { ActivityType, RunType } from '@/api/enums';
import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING, useThemeColors } from '@/ui/theme';

import { WorkoutTypeIcon } from '.';

const row = { flexDirection: 'row', flexWrap: 'wrap', gap: SPACING.s12 } as const;
const { EasyRun, Intervals, Tempo, Hills, Race } = RunType;

function Icons() {
  const { codBlack } = useThemeColors();
  return (
    <View style={row}>
      {[EasyRun, Intervals, Tempo, Hills, Race].map((type) => (
        <WorkoutTypeIcon key={type} runType={type} width={24} fill={codBlack} />
      ))}
      {Object.values(ActivityType).map((type) => (
        <WorkoutTypeIcon key={type} activityType={type} width={24} fill={codBlack} />
      ))}
    </View>
  );
}

const Tiles = () => (
  <View style={row}>
    {Object.values(RunType).map((type) => (
      <WorkoutTypeIcon key={type} tiled runType={type} width={32} height={32} tileBorderRadius={8} />
    ))}
  </View>
);

export default {
  about: 'Stands for a kind of workout wherever one is named.',
  samples: { Icons, Tiles },
} satisfies GalleryEntry;
