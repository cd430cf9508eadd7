import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SpeedUomV2 } from '@/api/enums';
import { ChatBubble, getCoachScreenParams } from '@/running/coaches';
import { isCopyAllowed } from '@/running/workout/description/copy';
import { RunWorkoutDescriptionContainer } from '@/running/workout/description/RunWorkoutDescriptionContainer';
import { DescriptionTitle } from '@/running/workout/description/WorkoutDescriptionHeader';
import { trainDayDetailScreenTestIDs } from '@/running/workout/testIDs';
import { navigateTo } from '@/services/navigation';
import { ROUTE_MEET_COACH, ROUTE_WORKOUT_STACK } from '@/services/routes';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { copyText } from '@/ui/copyText';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import { type DescribedDay, textsOf, textToCopy, variantsDiffer } from './describeDay';
import { orderSupportsV2Descriptions } from './engineVersion';
import { RunWorkoutDescriptionSkeleton } from './RunWorkoutDescriptionSkeleton';

const COPY_EVENT = { name: 'Copy Workout Pressed' };

/** What there is to do, outdoors or on the treadmill, and what the coach says to it. */
export function DayDescription({ workout, isLoading }: { workout: DescribedDay; isLoading: boolean }) {
  const navigation = useNavigation();
  const [speedType, setSpeedType] = useState<SpeedUomV2>(SpeedUomV2.Outdoor);
  const { day, run, order, lock, isRaceDay } = workout;
  const { description, comment, steps } = textsOf(day, speedType);
  const isStrength = day.__typename === 'DayStrength';
  const coach = isStrength ? undefined : day.coach;

  const copy = isCopyAllowed(lock) ? () => void copyText(textToCopy(workout, description)) : undefined;

  const onPressMeetCoach = () => {
    const params = coach && getCoachScreenParams(coach);
    if (params?.image && params.imageSquare)
      navigateTo(navigation, ROUTE_WORKOUT_STACK, { screen: ROUTE_MEET_COACH, params });
  };

  return (
    <>
      <View testID={trainDayDetailScreenTestIDs.description}>
        <DescriptionTitle
          onPressCopy={steps && copy}
          copyEvent={COPY_EVENT}
          choice={run && variantsDiffer(run) ? { speedType, setSpeedType } : undefined}
        />
        {steps ? (
          <RunWorkoutDescriptionContainer steps={steps} workoutType={run?.runType} />
        ) : run && isLoading && orderSupportsV2Descriptions(order?.engineVersion) ? (
          <RunWorkoutDescriptionSkeleton />
        ) : (
          <PlainDescription text={description} hasMoreDetails={isStrength && !!description} onPress={copy} />
        )}
      </View>
      {!!comment && (
        <View style={styles.comment}>
          <ChatBubble
            overrideShowFull
            text={comment}
            coach={coach}
            parseText={isRaceDay}
            weeklyArticle={run?.article}
            onPressMeetCoach={onPressMeetCoach}
          />
        </View>
      )}
    </>
  );
}

interface PlainDescriptionProps {
  text: string;
  hasMoreDetails: boolean;
  /** Copies it, where that is allowed. */
  onPress?: () => void;
}

function PlainDescription({ text, hasMoreDetails, onPress }: PlainDescriptionProps) {
  const { shuttleGrey } = useThemeColors();
  const paragraphs = (
    <View style={styles.paragraphs}>
      <AppText type="bodyMd">{text}</AppText>
      {hasMoreDetails && (
        <AppText type="bodySm" color={shuttleGrey.text}>
          {strings.trainDayDetailScreen.strengthMoreDetails}
        </AppText>
      )}
    </View>
  );
  return onPress ? (
    <AppTouchable accessibilityHint={spoken.copy} onPress={onPress} trackingEvent={COPY_EVENT} style={styles.plain}>
      {paragraphs}
      <Icon name="copy" color={shuttleGrey.text} />
    </AppTouchable>
  ) : (
    <View style={styles.plain}>{paragraphs}</View>
  );
}

const styles = StyleSheet.create({
  plain: { flexDirection: 'row', gap: SPACING.s12, marginHorizontal: SPACING.s16, marginBottom: SPACING.s12 },
  paragraphs: { flex: 1 },
  comment: { marginHorizontal: SPACING.s16, marginTop: SPACING.s12 },
});
