import Svg, { Path } from 'react-native-svg';

import { COLORS_V2, useThemeColors } from '@/ui/theme';

const { neptune, burntSienna, white } = COLORS_V2.primary;
const SIDE = 160;

/** A running shoe, ready to go. */
export function ShoePicture() {
  const { codBlack, newGrey } = useThemeColors();
  const lines = { fill: 'none', strokeWidth: 4, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Svg width={SIDE} height={SIDE} viewBox="0 0 160 160" aria-hidden>
      <Path d="M4 70h18M0 86h14M6 102h10" stroke={newGrey} {...lines} />
      <Path
        d="M24 108V62c0-6 7-9 11-4 8 10 20 10 27-3 3-6 10-8 15-3l27 27c6 6 14 9 23 10 15 2 23 9 24 19Z"
        fill={neptune}
      />
      <Path d="M58 108c4-17 13-30 27-40l10 10c-12 7-20 17-23 30Z" fill={burntSienna} />
      <Path d="M82 66l-9 8M92 75l-9 8M102 84l-9 8" stroke={white} {...lines} />
      <Path d="M116 87c-7 5-10 12-10 21h45c-1-10-9-17-24-19-4 0-8-1-11-2Z" fill={codBlack} opacity={0.18} />
      <Path d="M20 106h132c2 0 4 2 4 4 0 9-7 15-17 15H34c-10 0-18-7-18-15 0-2 2-4 4-4Z" fill={codBlack} />
      <Path d="M30 115h112" stroke={burntSienna} {...lines} />
    </Svg>
  );
}
