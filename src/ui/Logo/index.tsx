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

interface LogoTileProps {
  size?: number;
  background?: string;
  stemColor?: string;
  stridesColor?: string;
}

/** The app icon; its colours make the alternative icons. Its frame rounds the corners. */
export function LogoTile({
  size = 32,
  background = '#161616',
  stemColor = '#30D1B9',
  stridesColor = '#F07561',
}: LogoTileProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100" aria-hidden>
      <Rect width={100} height={100} fill={background} />
      <Path d={stem} stroke={stemColor} strokeWidth={15} {...round} />
      <Path d={strides} stroke={stridesColor} strokeWidth={15} {...round} />
    </Svg>
  );
}
