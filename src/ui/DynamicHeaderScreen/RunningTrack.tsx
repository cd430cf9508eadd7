import Svg, { Rect } from 'react-native-svg';

import { useThemeColors } from '@/ui/theme';

const LANES = [0, 1, 2, 3, 4, 5, 6];
const LANE_WIDTH = 9;

/** The lines of a stadium's lanes, filling their parent. */
export function RunningTrack() {
  const { codBlack } = useThemeColors();
  return (
    <Svg width="100%" height="100%" viewBox="0 0 320 200" preserveAspectRatio="xMidYMid slice" aria-hidden>
      {LANES.map((lane) => {
        const inset = 6 + lane * LANE_WIDTH;
        return (
          <Rect
            key={lane}
            x={inset}
            y={inset}
            width={320 - 2 * inset}
            height={200 - 2 * inset}
            rx={100 - inset}
            fill="none"
            stroke={codBlack}
            strokeOpacity={0.14}
            strokeWidth={1.2}
          />
        );
      })}
    </Svg>
  );
}
