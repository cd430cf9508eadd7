import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

import { ActivityType, useGetRunWorkoutRecommendationsQuery } from '@/api';
import { getActivityTypeColor } from '@/running/activity/kinds';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import {
  keepRecord,
  type ROUTE_INSTANT_WORKOUTS_RECOMMENDATIONS,
  ROUTE_INSTANT_WORKOUTS_SEE_MORE_RECOMMENDATIONS,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import { GradientPage } from '../GradientPage';
import { ErrorPage } from '../PlainPage';
import { instantWorkoutsTestIDs } from '../testIDs';
import type { Recommendation } from './recommendation';
import { RecommendationList } from './RecommendationList';

const BEST = 3;

/** The workouts that suit the goal best. */
export function WorkoutRecommendationScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_INSTANT_WORKOUTS_RECOMMENDATIONS>) {
  const { data, loading, refetch } = useGetRunWorkoutRecommendationsQuery({
    variables: { input: params.query },
    fetchPolicy: 'network-only',
    notifyOnNetworkStatusChange: true,
    onError: (error) => logger.info('Could not load recommendations', error),
  });
  const answered = data?.getRunWorkoutRecommendations;
  const recommendations = answered?.length ? answered : undefined;
  const texts = strings.instantWorkouts.recommendationsScreen;
  const testIDs = instantWorkoutsTestIDs.list;

  if (!recommendations && !loading) return <ErrorPage onPressRefresh={refetch} />;

  const seeMore = (all: Recommendation[]) =>
    navigateTo(navigation, ROUTE_INSTANT_WORKOUTS_SEE_MORE_RECOMMENDATIONS, {
      ...params,
      recommendationsKey: keepRecord(all),
    });

  return (
    <GradientPage
      testID={testIDs.screen}
      color={getActivityTypeColor({ activityType: ActivityType.Run, runType: params.query.runType })}
      title={texts.title}
      subtitle={texts.subtitle}
    >
      <RecommendationList recommendations={recommendations?.slice(0, BEST)} params={params} />
      {recommendations && (
        <View style={styles.more}>
          <ScrollSeparator />
          <AppButton type="secondary" testID={testIDs.seeMore} onPress={() => seeMore(recommendations)}>
            {texts.seeMore}
          </AppButton>
        </View>
      )}
    </GradientPage>
  );
}

const styles = StyleSheet.create({ more: { gap: SPACING.s16, marginHorizontal: SPACING.s16, marginTop: SPACING.s8 } });
