import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/services/navigation';
import {
  keepRecord,
  ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS,
  type ROUTE_INSTANT_WORKOUTS_RECOMMENDATIONS,
  type RouteParams,
} from '@/services/routes';
import { SPACING } from '@/ui/theme';

import type { Recommendation } from './recommendation';
import { RecommendationCard, RecommendationCardSkeleton } from './RecommendationCard';

interface RecommendationListProps {
  /** Placeholders stand in until they are there. */
  recommendations?: readonly Recommendation[];
  /** Passed on to the recommendation that is opened. */
  params: RouteParams[typeof ROUTE_INSTANT_WORKOUTS_RECOMMENDATIONS];
}

export function RecommendationList({ recommendations, params }: RecommendationListProps) {
  const navigation = useNavigation();
  const open = (recommendation: Recommendation) =>
    navigateTo(navigation, ROUTE_INSTANT_WORKOUTS_RECOMMENDATION_DETAILS, {
      ...params,
      recommendationKey: keepRecord(recommendation),
    });

  return (
    <View style={styles.list}>
      {recommendations
        ? recommendations.map((each) => <RecommendationCard key={each.id} recommendation={each} onPress={open} />)
        : [1, 2, 3].map((place) => <RecommendationCardSkeleton key={place} />)}
    </View>
  );
}

// The cards bring eight more points for their shadows.
const styles = StyleSheet.create({ list: { marginHorizontal: SPACING.s8 } });
