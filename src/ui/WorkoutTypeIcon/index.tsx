import { type StyleProp, View, type ViewStyle } from 'react-native';

import { ActivityType, RunType } from '@/api/enums';
import { Icon, type IconName } from '@/ui/Icon';
import { hexWithOpacity } from '@/ui/theme';
import { WORKOUT_COLOR_MAP } from '@/ui/theme/workoutColors';

interface WorkoutTypeIconProps {
  activityType?: ActivityType | null;
  /** Decides the icon when given. */
  runType?: RunType | null;
  /** Of the icon, or of the tile around it. */
  width?: number;
  height?: number;
  fill?: string;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
  /** Puts the icon on a tile in the run type's colour. */
  tiled?: boolean;
  iconWidth?: number;
  tileBorderRadius?: number;
}

/** Run types that aren't here share the general icon. */
const ICONS: Partial<Record<RunType | ActivityType, IconName>> = {
  [ActivityType.Mobility]: 'mobility',
  [ActivityType.Pilates]: 'pilates',
  [ActivityType.Strength]: 'strength',
  [RunType.EasyRun]: 'run',
  [RunType.LongRun]: 'run',
  [RunType.Intervals]: 'intervals',
  [RunType.TaperIntervals]: 'intervals',
  [RunType.TimeTrial]: 'intervals',
  [RunType.Tempo]: 'tempo',
  [RunType.Hills]: 'hills',
  [RunType.Race]: 'race',
};

const CENTRED: ViewStyle = { alignItems: 'center', justifyContent: 'center' };

/** Stands for a kind of workout wherever one is named. */
export function WorkoutTypeIcon({
  activityType,
  runType,
  width,
  height,
  fill,
  opacity,
  style,
  tiled,
  iconWidth = 16,
  tileBorderRadius = 0,
}: WorkoutTypeIconProps) {
  if (tiled && runType) {
    const color = WORKOUT_COLOR_MAP(runType);
    const backgroundColor = hexWithOpacity(color, 0.3);
    return (
      <View style={[CENTRED, { width, height, borderRadius: tileBorderRadius, backgroundColor }]}>
        <Icon name={ICONS[runType] ?? 'run'} size={iconWidth} color={color} />
      </View>
    );
  }
  const key = runType ?? activityType;
  const general = activityType === ActivityType.IndoorRun ? 'indoorRun' : 'run';
  return (
    <View style={style}>
      <Icon
        name={(key && ICONS[key]) ?? general}
        size={width ?? height}
        color={fill && opacity !== undefined ? hexWithOpacity(fill, opacity) : fill}
      />
    </View>
  );
}
