import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { findRecord, type ROUTE_INSTANT_WORKOUTS_SEE_MORE_RECOMMENDATIONS, type RouteParams } from '@/services/routes';
import { strings } from '@/text';

import { ErrorPage, PlainPage } from '../PlainPage';
import { RecommendationList } from './RecommendationList';

export function SeeMoreRecommendationsScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_INSTANT_WORKOUTS_SEE_MORE_RECOMMENDATIONS>) {
  const recommendations = findRecord(params.recommendationsKey);
  if (!recommendations) return <ErrorPage />;
  return (
    <PlainPage title={strings.instantWorkouts.recommendationsScreen.title}>
      <RecommendationList recommendations={recommendations} params={params} />
    </PlainPage>
  );
}
