import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { TrackingEvent } from '@/services/analytics';
import { spoken } from '@/text/spoken';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';

export const CHEVRON_TOUCHABLE_SIZE = 40;
export const FLATLIST_HEADER_SPACING_TOP = SPACING.s4;
export const FLATLIST_HEADER_HEIGHT = CHEVRON_TOUCHABLE_SIZE + FLATLIST_HEADER_SPACING_TOP;

interface AppHorizontalFlatListProps {
  /** Pages side by side, each of which begins with an `AppHorizontalFlatListHeaderWrapper`. */
  renderFlatList: ReactNode;
  /** Called at the ends too: the caller decides whether to move. */
  onPressLeftIcon: () => void;
  onPressRightIcon: () => void;
}

/** Frames a pager: chevrons over its top corners, and a line under the pages' titles. */
export const AppHorizontalFlatList = memo(function AppHorizontalFlatList({
  renderFlatList,
  onPressLeftIcon,
  onPressRightIcon,
}: AppHorizontalFlatListProps) {
  const color = useThemeColors().shuttleGrey.text;
  return (
    <View style={styles.frame}>
      <ChevronTouchable
        aria-label={spoken.previous}
        icon={<Icon name="chevronLeft" color={color} />}
        onPress={onPressLeftIcon}
        trackingEvent={{ name: 'Previous Week Chevron Pressed' }}
        style={[styles.chevron, { left: 0 }]}
      />
      <ChevronTouchable
        aria-label={spoken.next}
        icon={<Icon name="chevronRight" color={color} />}
        onPress={onPressRightIcon}
        trackingEvent={{ name: 'Next Week Chevron Pressed' }}
        style={[styles.chevron, { right: 0 }]}
      />
      <ScrollSeparator style={styles.line} />
      {renderFlatList}
    </View>
  );
});

/** A page's title, between the chevrons. */
export const AppHorizontalFlatListHeaderWrapper = ({ children }: { children: ReactNode }) => (
  <View style={horizontalFlatListStyles.headerWrapper}>{children}</View>
);

interface ChevronTouchableProps {
  'aria-label': string;
  icon: ReactNode;
  onPress: () => void;
  trackingEvent?: TrackingEvent;
  disabled?: boolean;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

export function ChevronTouchable({ icon, size = SPACING.s44, style, ...touchable }: ChevronTouchableProps) {
  return (
    <View style={style}>
      <AppTouchable {...touchable} style={[styles.square, { width: size, height: size }]}>
        {icon}
      </AppTouchable>
    </View>
  );
}

export const horizontalFlatListStyles = StyleSheet.create({
  headerWrapper: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: FLATLIST_HEADER_SPACING_TOP,
    minHeight: CHEVRON_TOUCHABLE_SIZE,
  },
});

const styles = StyleSheet.create({
  frame: { flex: 1 },
  chevron: { position: 'absolute', top: FLATLIST_HEADER_SPACING_TOP, zIndex: Z_INDEX.front },
  line: { position: 'absolute', top: FLATLIST_HEADER_HEIGHT, left: 0, right: 0, zIndex: Z_INDEX.front },
  square: { alignItems: 'center', justifyContent: 'center', borderRadius: SPACING.s12 },
});
