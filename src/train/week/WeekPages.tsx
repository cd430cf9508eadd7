import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isAndroid } from '@/platform/device';
import type { PlanData, PlanOrder, PlanWeek } from '@/running/plan/data/usePlan';
import type { RecordOption } from '@/running/recording/model';
import { openRecorder } from '@/running/recording/openRecorder';
import { SelectRunTypeModal } from '@/running/workout/SelectRunTypeModal';
import { useRunTypeChoice } from '@/running/workout/useRunTypeChoice';
import { AppHorizontalFlatList, AppHorizontalFlatListHeaderWrapper } from '@/ui/AppHorizontalFlatList';
import { useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Pager, type PagerHandle } from '@/ui/Pager';
import { SPACING } from '@/ui/theme';

import { LockedModal } from '../plan/lockedWeek/LockedModal';
import { useLockedWeek } from '../plan/lockedWeek/useLockedWeek';
import { useSkipToWeek } from '../plan/lockedWeek/useSkipToWeek';
import { useWeekUpdate } from '../plan/weekCard/useWeekUpdate';
import { CongratulationsWeekDetailScreen } from './CongratulationsWeekDetailScreen';
import { pageOfWeek, pagesOf } from './pages';
import { SkipToWeekModal } from './SkipToWeekModal';
import { TrainWeekDropDownMenu } from './TrainWeekDropDownMenu';
import { WeekDetailItem } from './WeekDetailItem';
import { WeekFooter } from './WeekFooter';
import type { WeekNavigation } from './weekLinks';

interface WeekPagesProps {
  navigation: WeekNavigation;
  user: PlanData['userProfile'];
  order: PlanOrder;
  plan: NonNullable<PlanOrder['plan']>;
  /** Counted from 1; the current week unless given. */
  requestedWeek?: number;
}

/** One page for each week of the plan, and what can be done with a whole week. */
export function WeekPages({ navigation, user, order, plan, requestedWeek }: WeekPagesProps) {
  const { width } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const { pages, currentWeekPage, openingPage } = pagesOf(plan, requestedWeek);
  const activeWeekIndex = plan.activeWeekIndex ?? 0;
  const { pager, page, onSwiped, goTo } = useCurrentPage(openingPage, pages.length);

  const { onWeekLocked, whenViewable, lockedModal } = useLockedWeek();
  const updateWeek = useWeekUpdate();
  const { skipToWeek, isSkipping } = useSkipToWeek();
  const [weekToSkipTo, setWeekToSkipTo] = useState<string>();
  const record = (option: RecordOption) => openRecorder(navigation, option);
  const runType = useRunTypeChoice(record);

  /** The runner will come back to it, and not to a week that was noted before. */
  const jumpTo = (index: number) => {
    navigation.setParams({ weekIndex: index + 1 });
    goTo(index, false);
  };

  const currentWeek = plan.weeks?.[activeWeekIndex];
  const lockedCurrentWeek = currentWeek?.lockedV3?.isLocked ? currentWeek : undefined;
  const goToCurrentWeek = () => {
    if (lockedCurrentWeek) return onWeekLocked(lockedCurrentWeek);
    // Without a noted week the runner comes back to the current one, whichever that is by then.
    navigation.setParams({ weekIndex: undefined });
    goTo(currentWeekPage, !isAndroid());
  };

  const completeWeek = (week: PlanWeek) => !week.lockedV3?.isLocked && updateWeek(week);
  const unskipWeek = (week: PlanWeek) => (week.lockedV3?.isLocked ? onWeekLocked(week) : updateWeek(week));

  const skip = async () => {
    const reached = weekToSkipTo ? await skipToWeek(weekToSkipTo) : undefined;
    if (reached !== undefined) jumpTo(pageOfWeek(pages, reached + 1));
    setWeekToSkipTo(undefined);
  };

  const renderPage = (index: number) => {
    const week = pages[index]!;
    return (
      <>
        <AppHorizontalFlatListHeaderWrapper>
          <TrainWeekDropDownMenu
            week={week}
            viewableWeeks={pages}
            onChangeWeek={jumpTo}
            paddingBottom={footerButtonsHeight}
          />
        </AppHorizontalFlatListHeaderWrapper>
        <ScrollView key={week.id} contentContainerStyle={{ paddingBottom: footerButtonsHeight }}>
          {'days' in week ? (
            <WeekDetailItem
              week={week}
              activeWeekIndex={activeWeekIndex}
              userLimits={user?.limits}
              planId={order.planId}
              planLength={order.planV2?.planLength}
              name={user?.name}
              unitOfMeasurement={user?.unitOfMeasurementV2}
              navigation={navigation}
              skipLoading={isSkipping}
              whenViewable={whenViewable}
              onWeekLocked={onWeekLocked}
              onPressSkipToWeek={setWeekToSkipTo}
              onPressUnskipWeek={unskipWeek}
              onPressCompleteWeek={completeWeek}
            />
          ) : (
            <CongratulationsWeekDetailScreen navigation={navigation} order={order} name={user?.name ?? ''} />
          )}
        </ScrollView>
        <WeekFooter
          isElsewhere={currentWeekPage >= 0 && index !== currentWeekPage}
          onGoToCurrentWeek={goToCurrentWeek}
          onPressRecord={runType.ask}
          onReturnToRecording={record}
          onLayout={onLayoutFooterButtons}
        />
      </>
    );
  };

  return (
    <>
      <AppHorizontalFlatList
        onPressLeftIcon={() => goTo(page - 1, true)}
        onPressRightIcon={() => goTo(page + 1, true)}
        renderFlatList={
          <Pager
            ref={pager}
            count={pages.length}
            width={width}
            page={page}
            onSwiped={onSwiped}
            renderPage={renderPage}
          />
        }
      />
      <LockedModal {...lockedModal} activeWeekIndex={activeWeekIndex} />
      <SkipToWeekModal
        isOpen={!!weekToSkipTo}
        weekIndex={page + 1}
        isSkipping={isSkipping}
        onConfirm={skip}
        onClose={() => setWeekToSkipTo(undefined)}
      />
      <SelectRunTypeModal {...runType.dialog} bottomOffset={footerButtonsHeight + SPACING.s24 + insets.bottom} />
    </>
  );
}

/** The page in sight. It is the opening page again whenever the screen comes to the front, or that page changes. */
function useCurrentPage(openingPage: number, count: number) {
  const pager = useRef<PagerHandle>(null);
  const [page, setPage] = useState(openingPage);
  /** While the pages glide there by themselves. */
  const destination = useRef<number>(undefined);

  const opening = useIsFocused() ? `${openingPage} of ${count}` : undefined;
  const [lastOpening, setLastOpening] = useState(opening);
  if (opening !== lastOpening) {
    setLastOpening(opening);
    if (opening) setPage(openingPage);
  }
  useEffect(() => {
    if (opening && destination.current !== openingPage) pager.current?.scrollToPage(openingPage, false);
    destination.current = undefined;
  }, [opening, openingPage]);

  const goTo = (index: number, shouldAnimate: boolean) => {
    if (index < 0 || index >= count) return;
    setPage(index);
    destination.current = shouldAnimate ? index : undefined;
    pager.current?.scrollToPage(index, shouldAnimate);
  };

  const onSwiped = (index: number) => {
    setPage(index);
    destination.current = undefined;
  };

  return { pager, page, onSwiped, goTo };
}
