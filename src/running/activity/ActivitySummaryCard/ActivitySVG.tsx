import { StyleSheet, View } from 'react-native';

import type { ActivityType } from '@/api/enums';
import { Path, Svg } from '@/ui/Icon/elements';
import { COLORS_V2, SPACING } from '@/ui/theme';
import { WorkoutTypeIcon } from '@/ui/WorkoutTypeIcon';

import { isDrawableRoute, SVG_VIEW_BOX } from '../routeDrawing';

interface ActivitySVGProps {
  routeSVG?: string | null;
  activityType?: ActivityType | null;
  color: string;
}

const SIDE = SPACING.s40;
const MARGIN = 50;
const VIEW_BOX = `${-MARGIN} ${-MARGIN} ${SVG_VIEW_BOX + 2 * MARGIN} ${SVG_VIEW_BOX + 2 * MARGIN}`;
const { white } = COLORS_V2.primary;

/** A tile with the activity's route, north up, or else the icon of its kind. */
export function ActivitySVG({ routeSVG, activityType, color }: ActivitySVGProps) {
  const hasRoute = isDrawableRoute(routeSVG);
  return (
    <View style={[styles.tile, hasRoute && styles.turned, { backgroundColor: color }]}>
      {hasRoute ? (
        <Svg width={SIDE} height={SIDE} viewBox={VIEW_BOX} fill="none" aria-hidden>
          <Path d={`M${routeSVG}`} stroke={white} strokeWidth={40} strokeLinecap="round" strokeLinejoin="round" />
        </Svg>
      ) : (
        <WorkoutTypeIcon activityType={activityType} fill={white} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: SIDE, height: SIDE, borderRadius: SPACING.s6, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '-90deg' }] },
});
