import Svg, { Circle, Path } from 'react-native-svg';

import { COLORS_V2, SPACING } from '@/ui/theme';

const FRAME = { width: SPACING.s48, height: SPACING.s48, viewBox: '0 0 48 48', 'aria-hidden': true };
const STRIPE_HEIGHT = 10;

/** Stripes of rank, one above the other. */
export function LevelIcon({ stripes, color }: { stripes: number; color: string }) {
  const top = 21 - (stripes * STRIPE_HEIGHT) / 2;
  const path = Array.from(
    { length: stripes },
    (_, index) => `M24 ${top + index * STRIPE_HEIGHT}l14 9v6l-14-9-14 9v-6z`,
  );
  return (
    <Svg {...FRAME}>
      <Path d={path.join('')} fill={color} stroke={color} strokeLinejoin="round" />
    </Svg>
  );
}

/** A medal, in its own colours. */
export function EliteIcon() {
  return (
    <Svg {...FRAME}>
      <Path d="M10 3h9l9 17-8 4z" fill={COLORS_V2.primary.burntSienna} />
      <Path d="M38 3h-9l-9 17 8 4z" fill={COLORS_V2.primary.neptune} />
      <Circle cx={24} cy={31} r={14} fill={COLORS_V2.secondary.yellow} />
      <Path
        d="M24 22l2.6 5.8 6.3.6-4.7 4.2 1.4 6.2-5.6-3.2-5.6 3.2 1.4-6.2-4.7-4.2 6.3-.6z"
        fill={COLORS_V2.primary.white}
      />
    </Svg>
  );
}
