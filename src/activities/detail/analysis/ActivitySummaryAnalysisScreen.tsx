import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActivityType, useGetExtraActivityDataQuery } from '@/api';
import { MapButton } from '@/running/map/MapButton';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { findRecord, type ROUTE_ACTIVITY_ANALYSIS, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { LoadedContent } from '@/ui/LoadedContent';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { ScrollSeparator, updateSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';

import { summaryChartMetrics } from '../charts/chartSeries';
import { ActivitySummaryAnalysisChart } from './ActivitySummaryAnalysisChart';
import { analysisCards } from './analysisCards';

/** What a watch measured beside pace and height, a chart for each. */
export function ActivitySummaryAnalysisScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACTIVITY_ANALYSIS>) {
  const { activityId, unit, summaryKey } = params;
  const { codBlack } = useThemeColors();
  const insets = useSafeAreaInsets();
  const hasRendered = useHasRendered();
  const [isAtTop, setIsAtTop] = useState(true);
  // Kept, since the record is forgotten while the screen slides out.
  const [summary] = useState(() => findRecord(summaryKey));
  const mergeDuplicates = useFeatureFlags().evaluate({ flag: FeatureFlag.MERGE_DUPLICATE_ACTIVITIES });
  const { data, loading, refetch } = useGetExtraActivityDataQuery({
    variables: { id: activityId, mergeDuplicates },
    notifyOnNetworkStatusChange: true,
  });

  const activity = data?.getActivity;
  const streams = activity?.streams;
  const isIndoor = activity?.type === ActivityType.IndoorRun;
  const cards = useMemo(
    () => analysisCards(streams, summaryChartMetrics(summary, unit), { unit, textColor: codBlack, isIndoor }),
    [streams, summary, unit, codBlack, isIndoor],
  );

  return (
    <AppScreen>
      <View style={[styles.header, { paddingTop: insets.top + SPACING.s8 }]}>
        <MapButton icon={<Icon name="back" />} accessibilityLabel={spoken.back} onPress={() => navigation.goBack()} />
        <AppText type="titleSm" role="heading" textAlign="center" style={styles.title}>
          {strings.activitySummaryAnalysis.title}
        </AppText>
        <View style={styles.counterweight} />
      </View>
      <ScrollSeparator hide={isAtTop} />
      <LoadedContent data={activity} loading={loading} onPressRefresh={() => refetch().catch(() => {})}>
        {() =>
          hasRendered && (
            <FlatList
              data={cards}
              renderItem={({ item, index }) => <ActivitySummaryAnalysisChart item={item} index={index} />}
              removeClippedSubviews
              scrollEventThrottle={SCROLL_EVENT_THROTTLE}
              onScroll={({ nativeEvent }) =>
                updateSeparator(isAtTop, setIsAtTop, nativeEvent.contentOffset.y, SPACING.s16)
              }
              contentContainerStyle={{ paddingHorizontal: SPACING.s8, paddingBottom: insets.bottom }}
            />
          )
        }
      </LoadedContent>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s12 },
  title: { flex: 1, marginHorizontal: SPACING.s10 },
  counterweight: { width: SPACING.s40 },
});
