import { StyleSheet, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';

import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

export function FiveStars({ color }: { color: string }) {
  return (
    <View style={styles.stars}>
      {[1, 2, 3, 4, 5].map((star) => (
        <Icon key={star} name="starFilled" size={20} color={color} />
      ))}
    </View>
  );
}

const LEAF = 'M0 0c-5-4-5-11 0-17 5 6 5 13 0 17z';

/** Where pairs of leaves sit on the branch, and the angle at which it runs there. */
const BUDS = [
  [34, 88, -52],
  [24, 76, -30],
  [18, 61, -12],
  [17, 46, 4],
  [20, 31, 18],
] as const;

export function Laurel({ side, color }: { side: 'left' | 'right'; color: string }) {
  return (
    <Svg width={48} height={100} viewBox="0 0 48 100" aria-hidden>
      <G fill={color} transform={side === 'right' ? 'translate(48 0) scale(-1 1)' : undefined}>
        <Path d="M45 95C20 84 10 52 24 21" fill="none" stroke={color} strokeWidth={1.5} strokeLinecap="round" />
        <Path d={LEAF} transform="translate(24 21) rotate(26)" />
        {BUDS.flatMap(([x, y, angle]) =>
          [-42, 42].map((turn) => (
            <Path key={`${y} ${turn}`} d={LEAF} transform={`translate(${x} ${y}) rotate(${angle + turn})`} />
          )),
        )}
      </G>
    </Svg>
  );
}

const styles = StyleSheet.create({ stars: { flexDirection: 'row', gap: SPACING.s2 } });
