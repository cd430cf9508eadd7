import { useScrollToTop } from '@react-navigation/native';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useDeferredValue, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import type { PlanData, PlanOrder, PlanWeek } from '@/running/plan/data/usePlan';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { SPACING } from '@/ui/theme';

import { describePlan } from './describePlan';
import { type Navigation, PlanWeeksHeader } from './PlanWeeksHeader';
import { useOpenWeek } from './useOpenWeek';
import { WeekItem } from './WeekItem';

interface PlanWeeksProps {
  order: PlanOrder;
  user: PlanData['userProfile'];
  navigation: Navigation;
  isAtTop: SharedValue<boolean>;
  onLocked: (week: PlanWeek) => void;
}

/** The whole plan: what it is about, then a card for each week. */
export function PlanWeeks({ order, user, navigation, isAtTop, onLocked }: PlanWeeksProps) {
  const plan = describePlan(order);
  const [activeWeekIndex, setActiveWeekIndex] = useActiveWeekIndex(plan.activeWeekIndex);
  const openWeek = useOpenWeek(navigation);
  const list = useRef<FlashListRef<PlanWeek>>(null);
  useScrollToTop(list);
  // What stands above the weeks fills most of a window, so the first picture doesn't wait for them.
  const hasRendered = useHasRendered();
  // A ticked week is painted first; the header and the frame around the current week follow.
  const headerOrder = useDeferredValue(order);
  const framedIndex = useDeferredValue(activeWeekIndex);

  return (
    <FlashList
      ref={list}
      data={hasRendered ? plan.weeks : null}
      drawDistance={NEAR}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <WeekItem
          week={item}
          planId={order.planId}
          isActive={item.weekIndex === framedIndex + 1}
          setActiveWeekIndex={setActiveWeekIndex}
          navigation={navigation}
          userLimits={user?.limits}
          unitOfMeasurement={user?.unitOfMeasurementV2}
          planLengthWeeks={plan.weeks.length}
          onOpen={openWeek}
          onLocked={onLocked}
        />
      )}
      ListHeaderComponent={
        <PlanWeeksHeader
          order={headerOrder}
          uom={user?.unitOfMeasurementV2}
          navigation={navigation}
          onOpenWeek={openWeek}
        />
      }
      onScroll={({ nativeEvent }) => isAtTop.set(nativeEvent.contentOffset.y <= SEPARATOR_FROM)}
      contentContainerStyle={styles.content}
    />
  );
}

/** The server's, which a week just ticked off may run ahead of. */
function useActiveWeekIndex(fromServer: number) {
  const [ahead, setAhead] = useState<number>();
  const [lastFromServer, setLastFromServer] = useState(fromServer);
  if (lastFromServer !== fromServer) {
    setLastFromServer(fromServer);
    setAhead(undefined);
  }
  return [ahead ?? fromServer, setAhead] as const;
}

const SEPARATOR_FROM = SPACING.s16;

/** About one card is drawn ahead of the window; every card that stands costs time whenever the plan changes. */
const NEAR = 250;

const styles = StyleSheet.create({
  // Cards bring eight more points for their shadow.
  content: { paddingHorizontal: SPACING.s8, paddingBottom: SPACING.s24 },
});
