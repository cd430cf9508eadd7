import { useIsFocused, useScrollToTop } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { FlashListRef } from '@shopify/flash-list';
import { type ComponentRef, useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { RecordOption } from '@/running/recording/model';
import { openRecorder } from '@/running/recording/openRecorder';
import { reopenRecording } from '@/running/recording/reopenRecording';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { PERFORMANCE } from '@/services/links';
import { navigateTo } from '@/services/navigation';
import { type ROUTE_ACTIVITIES_HOME, ROUTE_ACTIVITIES_UNSYNCED, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { AppTabView } from '@/ui/AppTabView';
import { NOTIFICATION_SOUND } from '@/ui/feedback';
import { LoadedContent } from '@/ui/LoadedContent';

import { ActivitiesPerformanceTab } from '../performance/ActivitiesPerformanceTab';
import { UnsyncedWorkoutCard } from '../unsynced/UnsyncedWorkoutCard';
import { GarminReconnectPrompt } from './GarminReconnectPrompt';
import { ActivitiesHomeScreenSkeleton } from './list/ActivitiesListEmptyComponent';
import { ActivitiesWorkoutsTab } from './list/ActivitiesWorkoutsTab';
import type { Row } from './list/rows';
import { NoActivitiesScreen } from './NoActivitiesScreen';
import { activitiesHomeTestIDs as testIDs } from './testIDs';
import { useArrivals } from './useArrivals';
import { HistoryContext, useHistory } from './useHistory';

const ActivitiesTabs = { Workouts: 0, Performance: 1 };

/** The runner's history on two pages: the activities by month, and what they add up to. */
export function ActivitiesHomeScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACTIVITIES_HOME>) {
  const history = useHistory();
  const { performanceData, isLoading, unit, refetchList, refetchSummaries } = history;
  const { showPendingActivity, unsyncedCard, uploadKeptWorkouts } = useArrivals(history);
  const hasRendered = useHasRendered();
  const isFocused = useIsFocused();

  const listRef = useRef<FlashListRef<Row>>(null);
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  useScrollToTop(listRef);
  useScrollToTop(scrollRef);
  useEffect(() => {
    if (isFocused) listRef.current?.prepareForLayoutAnimationRender();
  }, [isFocused]);

  const refresh = () => {
    uploadKeptWorkouts();
    void refetchSummaries();
    return refetchList();
  };

  const isDeeplinking = isFocused && params?.activitiesTab === PERFORMANCE;
  const forgetLink = () => isDeeplinking && navigation.setParams({ activitiesTab: undefined });

  const card = unsyncedCard && (
    <UnsyncedWorkoutCard
      {...unsyncedCard}
      onPress={() =>
        unsyncedCard.awaitsSave ? reopenRecording(navigation) : navigateTo(navigation, ROUTE_ACTIVITIES_UNSYNCED)
      }
    />
  );

  const workouts = {
    tabBarItem: {
      title: strings.activitiesHomeScreen.workouts,
      onPressTabWhenActive: () => listRef.current?.scrollToOffset({ offset: 0, animated: true }),
    },
    component: (
      <View testID={testIDs.workoutsTab} style={styles.fill}>
        {card}
        <ActivitiesWorkoutsTab
          navigation={navigation}
          listRef={listRef}
          showPendingActivity={showPendingActivity}
          onRefresh={refresh}
        />
      </View>
    ),
  };
  const performance = {
    tabBarItem: {
      title: strings.activitiesHomeScreen.performance,
      onPressTabWhenActive: () => scrollRef.current?.scrollTo({ y: 0, animated: true }),
    },
    component: (
      <ActivitiesPerformanceTab
        navigation={navigation}
        scrollRef={scrollRef}
        summaryData={performanceData}
        unit={unit}
      />
    ),
  };

  // Weeks that aren't counted, or not yet, may hold some.
  const hasActivities =
    !!performanceData &&
    (!performanceData.getPreviousWeeklySummaries?.every(({ activityCount }) => activityCount === 0) ||
      !!history.list.activities?.length);
  const content = hasActivities ? (
    <View testID={testIDs.activitiesTabView} style={styles.fill}>
      <AppTabView
        tabs={[workouts, performance]}
        initialTab={isDeeplinking ? ActivitiesTabs.Performance : ActivitiesTabs.Workouts}
        isDeeplinking={isDeeplinking}
        setIsDeeplinking={forgetLink}
      />
    </View>
  ) : (
    <>
      {/* Without a signal too, the runner sees that the run is safe. */}
      {card}
      <LoadedContent
        data={performanceData}
        loading={isLoading}
        onPressRefresh={refresh}
        placeholder={<ActivitiesHomeScreenSkeleton />}
      >
        {() => (
          <NoActivitiesScreen
            onPressRecord={() => openRecorder(navigation, RecordOption.OUTDOOR, {}, NOTIFICATION_SOUND)}
          />
        )}
      </LoadedContent>
    </>
  );

  return (
    <HistoryContext value={history}>
      <AppScreen isFocusAware>
        {hasRendered && content}
        <GarminReconnectPrompt profile={history.profile} now={history.now} />
      </AppScreen>
    </HistoryContext>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
