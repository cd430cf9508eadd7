import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type BaseAnimationBuilder,
  SlideInLeft,
  SlideInRight,
  SlideOutLeft,
  SlideOutRight,
} from 'react-native-reanimated';

import { Intensity, type UnitOfMeasurementV2 } from '@/api/enums';
import { ActivityStatus } from '@/running/recording/model';
import { stepIsOpenStep, stepIsTimeStep } from '@/running/workout/steps';
import { ANIMATION_DELAY, ANIMATION_DURATION } from '@/ui/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { makeStyles } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

import { ActivityControlCenter } from '../../components/ActivityControlCenter';
import { CompletedStepOverviewCard } from '../../components/CompletedStepOverviewCard';
import { RecordActivityInlineBanners } from '../../components/RecordActivityInlineBanners';
import { RecordActivityPopupBanners } from '../../components/RecordActivityPopupBanners';
import { useLapAnnouncement } from '../../components/useLapAnnouncement';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import { RecordTreadmillActivityTargets } from '../panels/RecordTreadmillActivityTargets';
import { RestTimer } from '../panels/RestTimer';
import { TreadmillActivityLaps } from '../panels/TreadmillActivityLaps';
import { TreadmillConnectedIndicator } from '../panels/TreadmillConnectedIndicator';
import { TreadmillLapInfoPanel } from '../panels/TreadmillLapInfoPanel';
import { recordTreadmillHomeScreenTestIDs as testIDs } from '../testIDs';

interface TreadmillLiveViewProps {
  unit: UnitOfMeasurementV2;
  showLaps: boolean;
  /** A modal lies over the screen. */
  isCovered: boolean;
}

/** The screen below its header once the run has started: the panels, what lies over them, and the two buttons. */
export function TreadmillLiveView({ unit, showLaps, isCovered }: TreadmillLiveViewProps) {
  const styles = useStyles();
  const { status, step, lapIndex, isInclinePrepared, pause, resume, lap, stop } = useRecordTreadmillActivity(
    (recorder) => ({
      status: recorder.activityStatus,
      step: recorder.flatSteps[recorder.currentStepIndex],
      lapIndex: recorder.currentStepIndex,
      isInclinePrepared: recorder.isInclinePrepared,
      pause: recorder.pause,
      resume: recorder.resume,
      lap: recorder.lap,
      stop: recorder.stop,
    }),
  );
  const isPaused = status === ActivityStatus.PAUSED;
  // There the banner of a pause takes its room from the lap's figures, not from the belt's.
  const isSmallScreen = useIsSmallScreen();
  const isResting = step?.intensity === Intensity.Rest;
  // A rest over a distance, or one that the runner ends, has no seconds to count.
  const isTimedRest = isResting && stepIsTimeStep(step);

  return (
    <>
      <View style={styles.content}>
        <RecordActivityPopupBanners
          canDisplay={!isPaused}
          isOpenStep={stepIsOpenStep(step)}
          isWarmup={step?.intensity === Intensity.Warmup}
          isInclinePrepared={isInclinePrepared}
        />
        <View style={[styles.banners, !isSmallScreen && styles.afloat]}>
          <RecordActivityInlineBanners
            isPaused={isPaused}
            isAutoPaused={false}
            isWaitingForStart={false}
            disableOverlap
          />
        </View>
        <View style={styles.panels}>
          {showLaps ? (
            <Sliding key="laps" side="left">
              <TreadmillActivityLaps distanceUnits={unit} />
            </Sliding>
          ) : isTimedRest ? (
            <Sliding key="rest" side="right">
              <RestTimer unit={unit} testID={testIDs.restTimer} />
              <TreadmillConnectedIndicator />
            </Sliding>
          ) : (
            <Sliding key="lap" side="right">
              <TreadmillLapInfoPanel distanceUnits={unit} testID={testIDs.lapInfoPanel} />
              <TreadmillConnectedIndicator />
              {!isResting && <RecordTreadmillActivityTargets distanceUnits={unit} isCovered={isCovered} />}
            </Sliding>
          )}
          {isPaused && <View style={[StyleSheet.absoluteFill, styles.pausedOverlay]} />}
        </View>
        <CompletedStep unit={unit} />
      </View>
      <ActivityControlCenter
        size="large"
        activityStatus={status}
        lapIndex={lapIndex}
        isCovered={isCovered}
        isOpenStep={stepIsOpenStep(step)}
        disableResume={status === ActivityStatus.FINISHED}
        onPressPause={() => void pause()}
        onPressResume={() => void resume()}
        onPressNextLap={() => lap()}
        onPressFinish={() => void stop()}
      />
    </>
  );
}

const timed = (slide: typeof BaseAnimationBuilder) =>
  slide.delay(ANIMATION_DELAY.dly100).duration(ANIMATION_DURATION.dur500);

const SLIDES = {
  left: { entering: timed(SlideInLeft), exiting: timed(SlideOutLeft) },
  right: { entering: timed(SlideInRight), exiting: timed(SlideOutRight) },
};

function Sliding({ side, children }: { side: keyof typeof SLIDES; children: ReactNode }) {
  const isReduced = useReducedMotion();
  return (
    <Animated.View {...(!isReduced && SLIDES[side])} style={StyleSheet.absoluteFill}>
      {children}
    </Animated.View>
  );
}

function CompletedStep({ unit }: { unit: UnitOfMeasurementV2 }) {
  const { lapCount, ...completed } = useRecordTreadmillActivity(({ laps, flatSteps, currentStepIndex }) => ({
    lapCount: laps.length,
    lap: laps[currentStepIndex - 1],
    step: flatSteps[currentStepIndex - 1],
    isWorkoutCompleted: currentStepIndex === flatSteps.length,
  }));
  const { isShown, isLeaving } = useLapAnnouncement(lapCount);
  return (
    isShown && <CompletedStepOverviewCard {...completed} distanceUnits={unit} isLeaving={isLeaving} displaySpeed />
  );
}

const useStyles = makeStyles((colors) => ({
  content: { flex: 1, zIndex: 0, overflow: 'hidden' },
  pausedOverlay: { backgroundColor: colors.white, opacity: 0.5 },
  panels: { flex: 1 },
  banners: { zIndex: 1, pointerEvents: 'none' },
  afloat: { position: 'absolute', top: 0, left: 0, right: 0 },
}));
