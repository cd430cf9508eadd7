import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useDeferredValue, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import { Intensity } from '@/api/enums';
import { GPS_ACCURACY } from '@/running/recording/location';
import { getRunDayFromActivityRecord } from '@/running/recording/metadata';
import { ActivityStatus } from '@/running/recording/model';
import { checkIsOldAndroidDevice } from '@/running/recording/phone';
import { stepIsOpenStep } from '@/running/workout/steps';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { strings } from '@/text';
import { BasicTextBottomSheet } from '@/ui/BasicTextBottomSheet';

import { HEADER_OVERLAP } from '../components/header/RecordActivityHeaderV2';
import { RecordActivityInlineBanners } from '../components/RecordActivityInlineBanners';
import { RecordActivityPopupBanners } from '../components/RecordActivityPopupBanners';
import { mendLocation } from '../location/mendLocation';
import { useRecordActivitySelector } from '../RecordActivityProvider';

interface RODBannersProps {
  isTrackIntervals: boolean;
  onPressCreateWorkout(): void;
  onClearWorkout(): void;
  onLayout(event: LayoutChangeEvent): void;
}

/** All that hangs under the outdoor header, with the sheets that explain its warnings. */
export function RODBanners({ isTrackIntervals, onPressCreateWorkout, onClearWorkout, onLayout }: RODBannersProps) {
  const { status, isRestored, gpsEnabled, knownLoss, isAutoPaused, isWeak, step, day } = useRecordActivitySelector(
    (recorder) => ({
      status: recorder.activityStatus,
      isRestored: recorder.isRestored,
      // Until the recorder is back, nothing is known of the GPS.
      gpsEnabled: recorder.gpsEnabled || !recorder.isRestored,
      knownLoss: recorder.locationLoss,
      isAutoPaused: recorder.isAutoPaused,
      isWeak: recorder.currentGpsAccuracy === GPS_ACCURACY.LOW,
      step: recorder.flatSteps[recorder.currentStepIndex],
      day: getRunDayFromActivityRecord(recorder.activity),
    }),
  );
  const isPaused = status === ActivityStatus.PAUSED;
  // The banner of a pause hangs from the figures, which are laid out a moment later. Until then it would cover them.
  const hasRoom = useDeferredValue(isPaused);
  const hasInstantWorkouts = useFeatureFlags().evaluate({ flag: FeatureFlag.INSTANT_WORKOUTS });
  const [isOldAndroid] = useState(checkIsOldAndroidDevice);
  const gpsSheet = useRef<BottomSheetModal>(null);
  const trackSheet = useRef<BottomSheetModal>(null);
  const explainGps = () => gpsSheet.current?.present();

  const texts = strings.recordActivity;
  const loss = knownLoss ?? (gpsEnabled ? null : 'off');
  const isBeforeStart = isRestored && status === ActivityStatus.INACTIVE;
  // Its "Clear" throws away whatever the recorder holds.
  const chip = isBeforeStart && hasInstantWorkouts && { onPressCreateWorkout, onClearWorkout };

  return (
    <View onLayout={onLayout} style={styles.stack}>
      <View style={styles.underHeader}>
        <RecordActivityInlineBanners
          isPaused={isPaused && hasRoom}
          isAutoPaused={isAutoPaused}
          isWaitingForStart={status === ActivityStatus.WAITING_START}
          locationLoss={loss}
          onPressLocation={loss === 'weak' ? explainGps : loss ? () => void mendLocation(loss) : undefined}
        />
      </View>
      <RecordActivityPopupBanners
        {...chip}
        canDisplay={isBeforeStart}
        isOpenStep={stepIsOpenStep(step)}
        isWarmup={step?.intensity === Intensity.Warmup}
        isOldAndroid={isOldAndroid}
        isTrackIntervals={isTrackIntervals}
        isGpsEnabled={gpsEnabled}
        isLowGpsAccuracy={isWeak}
        handlePoorGpsAccuracyIconPress={explainGps}
        handleTrackIntervalsIconPress={() => trackSheet.current?.present()}
        runType={day?.runType}
        runTitle={day?.runTitle}
      />
      <BasicTextBottomSheet
        bottomSheetModalRef={gpsSheet}
        title={isOldAndroid ? texts.oldAndroidTitle : texts.poorGpsTitle}
        text={isOldAndroid ? texts.oldAndroidDescription : texts.poorGpsDescription}
        dismissText={texts.warningDismissButton}
      />
      <BasicTextBottomSheet
        bottomSheetModalRef={trackSheet}
        title={texts.trackIntervalWarningTitle}
        text={texts.trackIntervalWarningDescription}
        dismissText={texts.warningDismissButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { pointerEvents: 'box-none' },
  underHeader: { minHeight: HEADER_OVERLAP },
});
