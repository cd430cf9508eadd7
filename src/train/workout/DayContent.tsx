import { StyleSheet, View } from 'react-native';

import { Coach } from '@/api/enums';
import { supportChat } from '@/platform/supportChat';
import { getEquipementAvailableForWorkout } from '@/running/workout/equipment';
import { strings } from '@/text';
import { RACE_TOP_TIPS_ARTICLE_ID } from '@/text/constants/articles';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { InSight } from '@/ui/DynamicHeaderScreen';
import { ANIMATION_DELAY, ANIMATION_DURATION } from '@/ui/motion';
import { FadeInDown } from '@/ui/motion/FadeInDown';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import { DayActivities } from './DayActivities';
import { DayDescription } from './DayDescription';
import { DayNote } from './DayNote';
import type { DescribedDay } from './describeDay';
import { Introductions } from './Introductions';
import { TargetSwitch } from './TargetSwitch';
import type { UploadState } from './usePlannedDay';
import { useStartSession } from './useStartSession';
import { VideoThumbnail } from './VideoThumbnail';

interface DayContentProps {
  workout: DescribedDay;
  /** The plan is being brought up to date. */
  isLoading: boolean;
  upload?: UploadState;
  /** Has just been saved, and is shown to the runner once it is here. */
  newActivityId?: string;
  isLinking: boolean;
  canSkip: boolean;
}

const ENTRY = { duration: ANIMATION_DURATION.dur400, delay: ANIMATION_DELAY.dly100 };

/** All that follows the options of a day. */
export function DayContent({ workout, isLoading, upload, newActivityId, isLinking, canSkip }: DayContentProps) {
  const { day, run, runner, color, isLocked, isRaceDay } = workout;
  const startSession = useStartSession(day);
  const texts = strings.trainDayDetailScreen;
  const equipment = day.__typename === 'DayStrength' && getEquipementAvailableForWorkout(day.parts);

  return (
    <>
      {run && <TargetSwitch run={run} usualTarget={runner?.speedTarget} />}
      <FadeInDown {...ENTRY}>
        {!!equipment && (
          <View style={styles.block}>
            <AppText type="titleSm" role="heading">
              {texts.equipmentRequired}
            </AppText>
            <AppText type="bodyMd">{equipment}</AppText>
          </View>
        )}
        {isRaceDay && canSkip && (
          <AppButton
            type="secondary"
            onPress={() => void supportChat.openArticle(RACE_TOP_TIPS_ARTICLE_ID)}
            trackingEvent={{ name: 'Race Top Tips Pressed' }}
            containerStyle={styles.block}
          >
            {texts.raceTopTips}
          </AppButton>
        )}
        {/* A run that has just been saved is seen on its way here, and its result takes the same place. */}
        <InSight cue={newActivityId}>
          <DayActivities workout={workout} upload={upload} isLinking={isLinking} />
        </InSight>
      </FadeInDown>
      <FadeInDown {...ENTRY}>
        {(day.__typename === 'DayMobility' || day.__typename === 'DayPilates') && (
          <View style={styles.block}>
            <VideoThumbnail
              backgroundColor={color}
              aspectRatio={16 / 9}
              onPress={startSession}
              coach={day.coach ?? Coach.Zuvo}
              locked={isLocked}
            />
          </View>
        )}
        <DayDescription workout={workout} isLoading={isLoading} />
        <ScrollSeparator style={styles.separator} />
        <View style={styles.end}>
          <Introductions workout={workout} />
          <DayNote day={day} />
        </View>
      </FadeInDown>
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: SPACING.s8, marginHorizontal: SPACING.s16, marginBottom: SPACING.s8 },
  separator: { marginVertical: SPACING.s20 },
  end: { gap: SPACING.s12, marginHorizontal: SPACING.s16 },
});
