import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, { FadeInRight } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetUserTrophiesQuery } from '@/api';
import { TrophyType } from '@/api/enums';
import { getTrophiesForTrophyType, type Trophy } from '@/running/trophies/trophies';
import { UserTrophiesList } from '@/running/trophies/UserTrophiesList';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { CardWithTitleLayout } from '@/ui/CardWithTitleLayout';
import { LoadedContent } from '@/ui/LoadedContent';
import { ANIMATION_DELAY } from '@/ui/motion';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { ScrollSeparator, updateSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

const { allTrophies, trophyTypeTitles: titles } = strings.userTrophiesScreen;

const SECTIONS: [title: string, type: TrophyType][] = [
  [titles.planRuns, TrophyType.PlanRuns],
  [titles.planStrength, TrophyType.PlanStrength],
  [titles.planMobility, TrophyType.PlanMobility],
  [titles.planPilates, TrophyType.PlanPilates],
  [titles.totalDistance, TrophyType.TotalDistance],
  [titles.maxDistance, TrophyType.MaxDistance],
  [titles.completedPlans, TrophyType.CompletedPlans],
];

const OF_CLASSES: readonly TrophyType[] = [TrophyType.PlanMobility, TrophyType.PlanPilates];
const SEPARATOR_FROM = 16;

/** All trophies there are, earned or not, by what they are given for. */
export function UserTrophiesScreen() {
  const { bottom } = useSafeAreaInsets();
  const { evaluate } = useFeatureFlags();
  const { data, loading, refetch } = useGetUserTrophiesQuery({
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
  });
  const [hidesSeparator, setHidesSeparator] = useState(true);
  const hasClasses = evaluate({ flag: FeatureFlag.MOBILITY_PILATES });
  const sections = SECTIONS.filter(([, type]) => hasClasses || !OF_CLASSES.includes(type));

  return (
    <AppScreen>
      <ScrollSeparator hide={hidesSeparator} />
      <LoadedContent data={data?.getUserTrophies} loading={loading} onPressRefresh={refetch}>
        {(trophies) => (
          <ScrollView
            scrollEventThrottle={SCROLL_EVENT_THROTTLE}
            onScroll={({ nativeEvent }) =>
              updateSeparator(hidesSeparator, setHidesSeparator, nativeEvent.contentOffset.y, SEPARATOR_FROM)
            }
            contentContainerStyle={[styles.content, { paddingBottom: Math.max(SPACING.s32, bottom + SPACING.s16) }]}
          >
            <Animated.View entering={FadeInRight.delay(ANIMATION_DELAY.dly50)} style={styles.heading}>
              <AppText type="titleMd" role="heading">
                {allTrophies}
              </AppText>
            </Animated.View>
            {sections.map(([title, type], index) => (
              <Fragment key={type}>
                {index > 0 && <ScrollSeparator style={styles.line} />}
                <TrophySection title={title} trophyType={type} userTrophies={trophies} />
              </Fragment>
            ))}
          </ScrollView>
        )}
      </LoadedContent>
    </AppScreen>
  );
}

interface TrophySectionProps {
  title: string;
  trophyType: TrophyType;
  userTrophies?: readonly Trophy[] | null;
}

function TrophySection({ title, trophyType, userTrophies }: TrophySectionProps) {
  const trophies = getTrophiesForTrophyType(trophyType, userTrophies);
  if (!trophies) return null;
  return (
    <CardWithTitleLayout headerText={title}>
      <UserTrophiesList trophies={trophies} />
    </CardWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: SPACING.s8 },
  heading: { marginVertical: SPACING.s24, marginHorizontal: SPACING.s8 },
  line: { marginVertical: SPACING.s24 },
});
