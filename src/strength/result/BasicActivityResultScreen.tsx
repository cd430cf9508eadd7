import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetStravaTokenQuery } from '@/api';
import { clock } from '@/platform/clock';
import { openActivitiesHome } from '@/running/activity/openActivitiesHome';
import { DiscardWorkout } from '@/running/saving/DiscardWorkout';
import { SaveActivityButton } from '@/running/saving/SaveActivityButton';
import { SyncToApplications } from '@/running/saving/SyncToApplications';
import { useSaveInputs } from '@/running/saving/useSaveInputs';
import { useScrollToFocusedField } from '@/running/saving/useScrollToFocusedField';
import { useSyncChoices } from '@/running/saving/useSyncChoices';
import { WorkoutResultSaveInputs } from '@/running/saving/WorkoutResultSaveInputs';
import { getWorkoutColor, getWorkoutTitle } from '@/running/workout/display';
import { returnToDay } from '@/running/workout/returnToDay';
import { useBackKey } from '@/services/hooks/useBackKey';
import type { ROUTE_MOBILITY_PILATES_RESULT, ROUTE_STRENGTH_RESULT, RouteParams } from '@/services/routes';
import { formatSessionTime } from '@/text/dates';
import { AppScreen } from '@/ui/AppScreen';
import { DynamicHeaderScreen } from '@/ui/DynamicHeaderScreen';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';
import { useIsKeyboardVisible } from '@/ui/useIsKeyboardVisible';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { Fact } from '../Fact';
import { closeSession } from '../session/openSession';
import { BasicActivityCompactHeader, BasicActivityHeaderCard } from './BasicActivityHeader';
import { findKeptSession, useSaveSession } from './useSaveSession';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_STRENGTH_RESULT | typeof ROUTE_MOBILITY_PILATES_RESULT>;

/** Where a strength, mobility or pilates session ends: it is named, described, and saved or discarded. */
export function BasicActivityResultScreen({ navigation, route: { params: session } }: Props) {
  const { workoutType, day } = session;
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const isKeyboardVisible = useIsKeyboardVisible();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const [labelHeight, onLayoutLabel] = useMeasuredHeight();
  const scrollRef = useRef<ScrollViewInstance>(null);
  const scrollToField = useScrollToFocusedField(scrollRef);

  const [finishedAt] = useState(() => new Date(session.finishedAt ?? clock.now()));
  const { data } = useGetStravaTokenQuery();
  const sync = useSyncChoices(workoutType, !!data?.userProfile?.stravaToken);
  const [kept] = useState(() => findKeptSession(session)?.input);
  const { texts, ...inputs } = useSaveInputs(
    kept ?? {
      name: getWorkoutTitle(day),
      description: day.mobilityDescription ?? day.pilatesDescription ?? day.strengthDescription,
    },
  );
  const { isSaving, save, discard } = useSaveSession(session, texts);
  useBackKey(isSaving ? undefined : navigation.goBack);

  function leave(dayId: string, activityId?: string) {
    closeSession();
    if (dayId) returnToDay(navigation, dayId, activityId);
    else openActivitiesHome(navigation);
  }

  async function saveSession() {
    const place = await save(sync);
    if (place) leave(place.dayId, place.activityId);
  }

  function discardSession() {
    discard();
    leave(day.id);
  }

  const color = getWorkoutColor(day);
  return (
    <AppScreen keyboardAware scrollView>
      <DynamicHeaderScreen
        scrollRef={scrollRef}
        headerColor={color}
        fadeToColor={background}
        headerContentHeight={labelHeight}
        compactHeader={<BasicActivityCompactHeader />}
        expandedHeader={
          <BasicActivityHeaderCard
            workoutType={workoutType}
            backgroundColor={color}
            iconSize={14}
            onLayoutText={onLayoutLabel}
          />
        }
        scrollContentStyle={{
          paddingBottom: isKeyboardVisible ? bottom : (footerButtonsHeight || bottom) + SPACING.s16,
        }}
      >
        <View style={styles.content}>
          <View style={styles.facts}>
            <Fact icon="calendar" text={formatSessionTime(finishedAt)} />
            <Fact icon="stopwatch" text={day.durationFormatted} />
          </View>
          <WorkoutResultSaveInputs {...inputs} handleMultilineFocus={scrollToField} />
          <ScrollSeparator style={styles.divider} />
          <SyncToApplications iconSize={SPACING.s20} {...sync} />
          <DiscardWorkout activityType={workoutType} disabled={isSaving} onDiscard={discardSession} />
        </View>
      </DynamicHeaderScreen>
      <FooterButtons
        shadow
        noInset={isKeyboardVisible}
        onLayout={onLayoutFooterButtons}
        row1={
          <SaveActivityButton
            activityType={workoutType}
            disabled={!texts.name}
            loading={isSaving}
            onPress={saveSession}
          />
        }
      />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: SPACING.s16 },
  facts: { gap: SPACING.s8, marginBottom: SPACING.s20 },
  divider: { marginBottom: SPACING.s20 },
});
