import { View, type ViewStyle } from 'react-native';

import { MobilityPilates, RunType, type StrengthType, type StrengthTypeV2 } from '@/api/enums';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING, useTheme } from '@/ui/theme';
import { MOBILITY_PILATES_COLOR_MAP, STRENGTH_COLOR_MAP, WORKOUT_COLOR_MAP } from '@/ui/theme/workoutColors';

interface WorkoutIconProps {
  runType?: RunType | null;
  strengthType?: StrengthType | StrengthTypeV2 | null;
  pilates?: boolean;
  mobility?: boolean;
  completed?: boolean;
  skipped?: boolean;
  size?: 'small' | 'large';
}

/** Says at a glance what a planned day holds: one colour per kind of workout, and marks for a race, done and skipped. */
export function WorkoutIcon({ completed, skipped, size = 'small', ...day }: WorkoutIconProps) {
  const theme = useTheme();
  const colors = COLORS_V2[theme];
  const [first, ...others] = kindColors(day);
  const fill = skipped ? colors.newGrey : (first ?? colors.codBlack);
  const side = size === 'small' ? 18 : 24;
  const isRace = day.runType === RunType.Race && !completed;
  // A race that was skipped shows two.
  const markSize = isRace && skipped ? side / 2 : 14;

  return (
    <View
      style={{
        width: side,
        height: side,
        margin: 3,
        borderRadius: RADIUS,
        backgroundColor: fill,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <View style={[FRAME, { borderColor: theme === 'dark' ? COLORS_V2.primary.white : fill }]} />
      {!skipped &&
        others.map((color, i) => (
          <View key={i} style={[others.length === 1 ? LEFT_HALF : QUARTERS[i], { backgroundColor: color }]} />
        ))}
      {isRace && <Icon name="race" size={markSize} color={colors.white} />}
      {completed && <Icon name="check" size={markSize} color={colors.white} />}
      {skipped && <Icon name="skip" size={markSize} color={colors.white} />}
    </View>
  );
}

/** The run comes first: it keeps the right half or the bottom, later kinds fill up from the top left. */
function kindColors({ runType, strengthType, pilates, mobility }: WorkoutIconProps): string[] {
  return [
    runType && WORKOUT_COLOR_MAP(runType),
    strengthType && STRENGTH_COLOR_MAP(strengthType),
    pilates && MOBILITY_PILATES_COLOR_MAP(MobilityPilates.Pilates),
    mobility && MOBILITY_PILATES_COLOR_MAP(MobilityPilates.Mobility),
  ].filter((color) => typeof color === 'string' && color !== '') as string[];
}

const RADIUS = SPACING.s4;

const FRAME: ViewStyle = { position: 'absolute', inset: 0, borderWidth: 1, borderRadius: RADIUS };

const LEFT_HALF: ViewStyle = {
  position: 'absolute',
  left: 0,
  top: 0,
  width: '50%',
  height: '100%',
  borderTopLeftRadius: RADIUS,
  borderBottomLeftRadius: RADIUS,
};

const quarter = (corner: ViewStyle): ViewStyle => ({ position: 'absolute', width: '50%', height: '50%', ...corner });

const QUARTERS = [
  quarter({ left: 0, top: 0, borderTopLeftRadius: RADIUS }),
  quarter({ right: 0, top: 0, borderTopRightRadius: RADIUS }),
  quarter({ left: 0, bottom: 0, borderBottomLeftRadius: RADIUS }),
];
