import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { openActivitiesHome } from '@/running/activity/openActivitiesHome';
import { tellIfGone } from '@/running/recording/finishedWorkout';
import { isActiveDay } from '@/running/workout/day';
import { trainDayDetailScreenTestIDs } from '@/running/workout/testIDs';
import { navigationGoBackDeepLink } from '@/services/navigation';
import type { ROUTE_TRAIN_DAY_DETAIL, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppScreen } from '@/ui/AppScreen';
import { LoadFailed } from '@/ui/LoadedContent';
import { LoadingDots } from '@/ui/LoadingDots';
import { SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';

import { DayAlerts, useDayAlerts } from './DayAlerts';
import type { DescribedDay } from './describeDay';
import { PlannedWorkout } from './PlannedWorkout';
import { StartFooter } from './StartFooter';
import type { FullPlanDay } from './usePlanDay';
import { usePlannedDay } from './usePlannedDay';

/** One day of the plan. */
export function TrainDayDetailScreen({
  navigation,
  route,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_TRAIN_DAY_DETAIL>) {
  // A link may name no day at all.
  const { dayId = '', newActivityId } = route.params ?? {};
  const { whiteBackground } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const { described, upload, isGone, loading, refetch } = usePlannedDay({
    dayId,
    newActivityId,
    onNewActivity: () => navigation.setParams({ newActivityId: undefined }),
  });
  const goBack = () => navigationGoBackDeepLink(navigation);

  // The plan was ended elsewhere while its runner was out. What they have saved stands in the history.
  const isSavedWithoutDay = isGone && !!newActivityId;
  const showInHistory = useEffectEvent(() => {
    tellIfGone(dayId, '');
    openActivitiesHome(navigation);
  });
  useEffect(() => {
    if (isSavedWithoutDay) showInHistory();
  }, [isSavedWithoutDay]);

  return (
    <AppScreen
      keyboardAware
      scrollView
      keyboardBehaviourPosition
      customBackgroundColor={whiteBackground}
      testID={trainDayDetailScreenTestIDs.screen}
    >
      {described && isWorkout(described) ? (
        <PlannedWorkout
          key={dayId}
          workout={described}
          isLoading={loading}
          upload={upload}
          newActivityId={newActivityId}
          onPressBack={goBack}
        />
      ) : (
        <>
          <View style={[styles.back, { top }]}>
            <AppHeaderButton type="back" onPress={goBack} />
          </View>
          {described ? (
            <RestDay described={described} />
          ) : loading || isSavedWithoutDay ? (
            <View style={styles.centre}>
              <LoadingDots />
            </View>
          ) : isGone ? (
            <AppErrorScreen customBackgroundColor={whiteBackground} title={strings.trainDayDetailScreen.gone} />
          ) : (
            <LoadFailed customBackgroundColor={whiteBackground} onPressRefresh={refetch} />
          )}
        </>
      )}
    </AppScreen>
  );
}

const isWorkout = (described: DescribedDay<FullPlanDay>): described is DescribedDay => isActiveDay(described.day);

function RestDay({ described }: { described: DescribedDay<FullPlanDay> }) {
  const { explainDisabled, alerts } = useDayAlerts(described);
  return (
    <>
      <StartFooter described={described} onDisabledPress={explainDisabled} />
      <DayAlerts {...alerts} />
    </>
  );
}

const styles = StyleSheet.create({
  back: { position: 'absolute', left: SPACING.s16, zIndex: Z_INDEX.front },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
