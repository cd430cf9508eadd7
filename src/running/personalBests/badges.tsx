import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import type { EstimatedRaceTimeTypeV2, PbType } from '@/api/enums';
import { AppText } from '@/ui/AppText';
import { BADGE_SIZES, type BadgeSize, COLORS_V2 } from '@/ui/theme';

import { ESTIMATED_RACE_TIME_PB_MAP, PB_COLORS_MAP, PB_LABEL_MAP } from './tables';

/** What stands on a distance's badge. */
export const badgeText = (type: PbType): string => (type === 'MILE' ? '1MI' : PB_LABEL_MAP[type]);

/** The distance's badge; nothing for a distance that this version of the app doesn't know. */
export const PB_ICON_MAP = (type: PbType, size: BadgeSize): ReactElement | null =>
  type in PB_LABEL_MAP ? <DistanceBadge type={type} side={BADGE_SIZES[size]} /> : null;

export const ESTIMATED_RACE_TIME_ICON_MAP = (type: EstimatedRaceTimeTypeV2, size: BadgeSize): ReactElement | null =>
  PB_ICON_MAP(ESTIMATED_RACE_TIME_PB_MAP[type], size);

function DistanceBadge({ type, side }: { type: PbType; side: number }) {
  const label = badgeText(type);
  const fontSize = (side * LABEL_SHARE) / Math.max(label.length, SHORTEST_LABEL);
  return (
    <View role="img" aria-label={label} style={[styles.badge, { width: side, height: side }]}>
      <Svg width={side} height={side} viewBox="0 0 100 100" style={StyleSheet.absoluteFill}>
        <Path d={SEAL} fill={PB_COLORS_MAP[type]} />
        <Circle cx={50} cy={50} r={38} fill="none" stroke={COLORS_V2.primary.white} strokeWidth={2.5} />
      </Svg>
      <AppText
        allowFontScaling={false}
        type="labelBoldSm"
        color={COLORS_V2.primary.white}
        style={{ fontSize, lineHeight: fontSize * 1.2 }}
      >
        {label}
      </AppText>
    </View>
  );
}

/** Long labels are set smaller, so that all fill the ring. */
const LABEL_SHARE = 0.95;
const SHORTEST_LABEL = 3;

/** The edge of a seal: sixteen flat bumps. */
const SEAL = Array.from({ length: 17 }, (_, i) => {
  const angle = (i * Math.PI) / 8;
  const point = `${(50 + 45 * Math.sin(angle)).toFixed(1)} ${(50 - 45 * Math.cos(angle)).toFixed(1)}`;
  return i === 0 ? `M${point}` : `A11 11 0 0 1 ${point}`;
}).join('');

const styles = StyleSheet.create({ badge: { alignItems: 'center', justifyContent: 'center' } });
