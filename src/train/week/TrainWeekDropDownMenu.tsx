import { memo, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { isCongratsWeek } from '@/running/plan/rules/weeks';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SPRING_CONFIG } from '@/ui/motion';
import { PopupMenu } from '@/ui/PopupMenu';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import type { WeekPage } from './pages';

interface TrainWeekDropDownMenuProps {
  /** The one that is shown. */
  week: WeekPage;
  viewableWeeks: readonly WeekPage[];
  /** Told the chosen week's place among them. */
  onChangeWeek: (index: number) => void;
  /** Kept free under the list. */
  paddingBottom?: number;
  showTotalWeeks?: boolean;
}

const { weekTitle, planCompleteTitle } = strings.trainWeekDetailScreen;

const titleOf = (week: WeekPage) => (isCongratsWeek(week) ? planCompleteTitle : weekTitle(week.weekIndex ?? 0));

/** A week's title, which opens a list of the other weeks. */
export const TrainWeekDropDownMenu = memo(function TrainWeekDropDownMenu({
  week,
  viewableWeeks,
  onChangeWeek,
  paddingBottom,
  showTotalWeeks = false,
}: TrainWeekDropDownMenuProps) {
  const { green, codBlack } = useThemeColors();
  const anchor = useRef<HostInstance>(null);
  /** Unset until the first press: most pages' lists are never opened. */
  const [isOpen, setIsOpen] = useState<boolean>();
  const rotation = useSharedValue(0);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotateX: `${rotation.get()}deg` }] }));

  const show = (opens: boolean) => {
    setIsOpen(opens);
    rotation.set(withSpring(opens ? -180 : 0, SPRING_CONFIG));
  };

  const colorOf = (shown: WeekPage) => (isCongratsWeek(shown) ? green : codBlack);
  const entryOf = (other: WeekPage, index: number) => ({
    key: other.id,
    text: titleOf(other),
    color: colorOf(other),
    onPress: () => onChangeWeek(index),
  });

  return (
    <View ref={anchor} collapsable={false}>
      <AppTouchable aria-expanded={!!isOpen} hitSlop={HIT_SLOP.s12} onPress={() => show(true)} style={styles.trigger}>
        <AppText type="titleSm" color={colorOf(week)} maxFontSizeMultiplier={1.3}>
          {titleOf(week) + (showTotalWeeks && !isCongratsWeek(week) ? `/${viewableWeeks.length}` : '')}
        </AppText>
        <Animated.View style={turned}>
          <Icon name="chevronDown" size={SPACING.s12} color={colorOf(week)} />
        </Animated.View>
      </AppTouchable>
      {isOpen !== undefined && (
        <PopupMenu
          isOpen={isOpen}
          onClose={() => show(false)}
          anchor={anchor}
          label={spoken.weeks}
          paddingBottom={paddingBottom}
          entries={viewableWeeks.map(entryOf).filter(({ key }) => key !== week.id)}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({ trigger: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 } });
