import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import Animated, {
  type DerivedValue,
  Extrapolation,
  interpolate,
  runOnJS,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';

import { AppText, type TextType } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

export interface AppTabBarItem {
  title: string;
  /** Its title is grey and it has no page. */
  disabled?: boolean;
  iconRight?: { icon: ComponentType<{ size?: number; color?: string }>; size: number };
  onPressTabWhenActive?: () => void;
}

interface AppTabBarProps {
  tabBarItems: AppTabBarItem[];
  onTabBarItemPressed: (index: number, isActive: boolean) => void;
  /** Width of a page. */
  tabWidth: number;
  /** How far the pages are scrolled; a shared value moves the bar without redrawing it. */
  currentOffset: SharedValue<number> | number;
  backgroundColor?: string;
  customTextType?: TextType;
}

/** The titles over pages that lie side by side. Colours and underline follow the pages. */
export function AppTabBar({
  tabBarItems,
  onTabBarItemPressed,
  tabWidth,
  currentOffset,
  backgroundColor,
  customTextType = 'titleSm',
}: AppTabBarProps) {
  const styles = useStyles();
  const places = tabBarItems.flatMap((item, index) => (item.disabled ? [] : [index]));
  const place = useDerivedValue(() => {
    if (typeof currentOffset === 'number') return withTiming(placeOf(currentOffset / tabWidth, places));
    return placeOf(currentOffset.get() / tabWidth, places);
  });
  const openIndex = useOpenIndex(place);
  const underline = useAnimatedStyle(() => ({ transform: [{ translateX: `${place.get() * 100}%` }] }));

  return (
    <View role="tablist" style={[styles.bar, { backgroundColor }]}>
      {tabBarItems.map((item, index) => (
        <AppTouchable
          key={item.title}
          role="tab"
          aria-selected={index === openIndex}
          disabled={item.disabled}
          haptic="selection"
          onPress={() => onTabBarItemPressed(index, Math.abs(place.get() - index) < SAME_PLACE)}
          style={styles.item}
        >
          <TabTitle item={item} index={index} place={place} textType={customTextType} />
        </AppTouchable>
      ))}
      <Animated.View style={[styles.underline, { width: `${100 / tabBarItems.length}%` }, underline]} />
    </View>
  );
}

/** Screens with fractional pixels never stop exactly on a page. */
const SAME_PLACE = 0.02;

/** Where in the bar the given page stands: disabled tabs have a title but no page. */
function placeOf(page: number, places: number[]) {
  'worklet';
  if (places.length < 2) return places[0] ?? 0;
  return interpolate(page, [...places.keys()], places, Extrapolation.CLAMP);
}

/** Redraws its user only when another tab has come to the front. */
function useOpenIndex(place: DerivedValue<number>) {
  const [openIndex, setOpenIndex] = useState(() => Math.round(place.get()));
  useAnimatedReaction(
    () => Math.round(place.get()),
    (index, last) => {
      if (index !== last) runOnJS(setOpenIndex)(index);
    },
  );
  return openIndex;
}

interface TabTitleProps {
  item: AppTabBarItem;
  index: number;
  place: DerivedValue<number>;
  textType: TextType;
}

/** The accented title takes the plain one's place as its page arrives. */
function TabTitle({ item, index, place, textType }: TabTitleProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const plain = useAnimatedStyle(() => ({ opacity: item.disabled ? 1 : Math.min(1, Math.abs(place.get() - index)) }));
  const accent = useAnimatedStyle(() => ({ opacity: Math.max(0, 1 - Math.abs(place.get() - index)) }));
  const draw = (color: string) => {
    const Icon = item.iconRight?.icon;
    return (
      <>
        <AppText type={textType} color={color} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.shrinks}>
          {item.title}
        </AppText>
        {Icon && <Icon size={item.iconRight?.size} color={color} />}
      </>
    );
  };
  return (
    <>
      <Animated.View style={[styles.title, plain]}>
        {draw(item.disabled ? colors.newGrey : colors.codBlack)}
      </Animated.View>
      {!item.disabled && (
        <Animated.View aria-hidden style={[styles.title, styles.accent, accent]}>
          {draw(colors.burntSienna)}
        </Animated.View>
      )}
    </>
  );
}

const useStyles = makeStyles((colors) => ({
  bar: { flexDirection: 'row' },
  item: { flex: 1 },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s8,
    paddingVertical: SPACING.s12,
  },
  accent: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, pointerEvents: 'none' },
  shrinks: { flexShrink: 1 },
  underline: { position: 'absolute', bottom: 0, left: 0, height: 2, backgroundColor: colors.burntSienna },
}));
