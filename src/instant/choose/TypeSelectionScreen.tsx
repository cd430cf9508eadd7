import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActivityType, RunType } from '@/api/enums';
import {
  ActivityTypeButton,
  getActivityTypeCardSize,
  isValidRunType,
  runsPredicate,
} from '@/running/activity/ActivityTypeButton';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_INSTANT_WORKOUTS_RUN_GOAL,
  type ROUTE_INSTANT_WORKOUTS_TYPE,
  ROUTE_TRAIN_WEEK_EDIT,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

import { instantWorkoutsTestIDs } from '../testIDs';
import { TourButton } from '../tour/TourButton';
import { TodaysWorkouts } from './TodaysWorkouts';

const RUN_TYPES = Object.values(RunType).filter(isValidRunType).sort(runsPredicate);

/** The first step: one of today's runs for the recorder beneath, or the type of a new workout. */
export function TypeSelectionScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_INSTANT_WORKOUTS_TYPE>) {
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const { flexBasis, gap } = getActivityTypeCardSize({ screenWidth: width, horizontalPadding: SPACING.s16, insets });
  const texts = strings.instantWorkouts.typeSelectionScreen;
  const testIDs = instantWorkoutsTestIDs.type;

  const selectWorkoutType = (workoutType: RunType) =>
    navigateTo(navigation, ROUTE_INSTANT_WORKOUTS_RUN_GOAL, {
      ...params,
      activityType: params.activityType ?? ActivityType.Run,
      workoutType,
    });

  return (
    <AppScreen testID={testIDs.screen}>
      <AppHeader headerRight="closeStack" screenPresentationType="modal" />
      <View style={styles.title}>
        <AppText type="titleLg" role="heading">
          {texts.title}
        </AppText>
        <TourButton />
      </View>
      <ScrollView contentContainerStyle={{ paddingBottom: insets.bottom + SPACING.s16 }}>
        {params.launchScreen !== ROUTE_TRAIN_WEEK_EDIT && <TodaysWorkouts launchScreen={params.launchScreen} />}
        <AppText type="titleSm" role="heading" style={styles.heading}>
          {texts.workout}
        </AppText>
        <View style={[styles.tiles, { gap }]}>
          {RUN_TYPES.map((runType) => (
            <ActivityTypeButton
              key={runType}
              activityType={ActivityType.Run}
              runType={runType}
              flexBasis={flexBasis}
              testId={testIDs.tiles[runType]}
              onPress={() => selectWorkoutType(runType)}
            />
          ))}
        </View>
      </ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  heading: { margin: SPACING.s16, marginBottom: SPACING.s12 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: SPACING.s16 },
});
