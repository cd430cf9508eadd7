import Svg, { Path, Rect } from 'react-native-svg';

import { stem, strides, word } from './paths';

const round = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

interface LogoProps {
  width?: number;
  color?: string;
}

/** The app's name, 76 by 24 unless scaled. */
export function Logo({ width = 76, color = '#161616' }: LogoProps) {
  return (
    <Svg width={width} height={(width * 24) / 76} viewBox="0 0 76 24" role="img" aria-label="Kelvo">
      <Path d={word} stroke={color} strokeWidth={4} {...round} />
    </Svg>
  );
}

/** The app icon. Its frame rounds the corners. */
export function LogoTile({ size = 32 }: { size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100" aria-hidden>
      <Rect width={100} height={100} fill="#161616" />
      <Path d={stem} stroke="#30D1B9" strokeWidth={15} {...round} />
      <Path d={strides} stroke="#F07561" strokeWidth={15} {...round} />
    </Svg>
  );
}
