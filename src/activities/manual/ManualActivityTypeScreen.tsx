import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActivityType, RunType, useGetPlanIdQuery } from '@/api';
import {
  ActivityButton,
  ActivityTypeButton,
  getActivityTypeCardSize,
  runsPredicate,
} from '@/running/activity/ActivityTypeButton';
import { isC25KPlan } from '@/running/plan/rules/planIds';
import { navigateTo } from '@/services/navigation';
import { ROUTE_MANUAL_ACTIVITY_DETAILS, type ROUTE_MANUAL_ACTIVITY_TYPE, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { useManualActivityContextSelector } from '../ManualActivityProvider';
import { ActivityTypeFixedHeader } from './ActivityTypeFixedHeader';
import { otherTileTestIDs, runTileTestIDs } from './testIDs';

const NOT_BY_HAND: readonly RunType[] = [RunType.BrickRun, RunType.Rest, RunType.FreeRun, RunType.TimeTrial];
const RUN_TYPES = Object.values(RunType)
  .filter((runType) => !NOT_BY_HAND.includes(runType))
  .sort(runsPredicate);
const OTHER_TYPES = [ActivityType.Strength, ActivityType.Pilates, ActivityType.Mobility] as const;

/** The first step of entering an activity by hand: what it was. */
export function ManualActivityTypeScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_MANUAL_ACTIVITY_TYPE>) {
  const { white } = useThemeColors();
  const insets = useSafeAreaInsets();
  const screenWidth = useWindowDimensions().width;
  const setActivity = useManualActivityContextSelector((manual) => manual.setActivity);
  const walksToo = isC25KPlan(useGetPlanIdQuery().data?.getActiveOrderV2?.planId);

  const { title, subtitle, custom: customTitle } = strings.createManualActivity.activityTypeScreen;
  const { flexBasis, gap } = getActivityTypeCardSize({ screenWidth, horizontalPadding: SPACING.s16, insets });

  const choose = (activityType: ActivityType, runType?: RunType, custom?: boolean) => {
    setActivity((activity) => ({ ...activity, activityType, runType, custom }));
    navigateTo(navigation, ROUTE_MANUAL_ACTIVITY_DETAILS);
  };

  return (
    <AppScreen style={[styles.screen, { paddingTop: insets.top }]}>
      <ActivityTypeFixedHeader flowProgress={1} onClose={() => navigation.goBack()} />
      <AppText type="titleLg" role="heading" textAlign="center" style={styles.title}>
        {title}
      </AppText>
      <AppText type="bodySm" textAlign="center" style={styles.subtitle}>
        {subtitle}
      </AppText>
      <ScrollView contentContainerStyle={{ paddingBottom: insets.bottom + SPACING.s16 }}>
        <View style={[styles.grid, { gap }]}>
          {RUN_TYPES.filter((runType) => walksToo || runType !== RunType.WalkRun).map((runType) => (
            <ActivityTypeButton
              key={runType}
              activityType={ActivityType.Run}
              runType={runType}
              flexBasis={flexBasis}
              testId={runTileTestIDs[runType]}
              onPress={() => choose(ActivityType.Run, runType)}
            />
          ))}
          <ActivityButton
            title={customTitle}
            backgroundColor={COLORS_V2.secondary.customActivity}
            icon={(look) => <Icon name="sliders" {...look} />}
            flexBasis={flexBasis}
            testId={otherTileTestIDs.custom}
            onPress={() => choose(ActivityType.Run, undefined, true)}
          />
        </View>
        <ScrollSeparator lineColor={white} style={styles.divider} />
        <View style={[styles.grid, { gap }]}>
          {OTHER_TYPES.map((activityType) => (
            <ActivityTypeButton
              key={activityType}
              activityType={activityType}
              flexBasis={flexBasis}
              testId={otherTileTestIDs[activityType]}
              onPress={() => choose(activityType)}
            />
          ))}
        </View>
      </ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  screen: { marginHorizontal: SPACING.s16 },
  title: { marginTop: SPACING.s16 },
  subtitle: { marginTop: SPACING.s16, marginBottom: SPACING.s24 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  divider: { marginVertical: SPACING.s24 },
});
