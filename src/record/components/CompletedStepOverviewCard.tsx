import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationKeyframes } from 'react-native-reanimated';

import { DurationType, Intensity, type UnitOfMeasurementV2 } from '@/api/enums';
import type { ActivityLap } from '@/running/recording/model';
import { type FlattenedStep, stepDistanceInMeters, stepIsOpenStepCountdown } from '@/running/workout/steps';
import { strings } from '@/text';
import {
  convertMsToDigitDisplay,
  convertSpeedToMilesOrKilometersPerHour,
  convertSpeedToPace,
  formatDistance,
  RECORD_SPEED_UNIT_MAP_SHORT,
  RECORD_UNIT_MAP_SHORT,
} from '@/text/units';
import { AppText } from '@/ui/AppText';
import { randomPhrase } from '@/ui/feedback';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { TextMarquee } from '@/ui/TextMarquee';
import { COLORS_V2, hexWithOpacity, makeStyles, SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';

import { RecordMetric } from './RecordMetric';
import { completedStepTestIDs } from './testIDs';
import { CARD_FADE } from './useLapAnnouncement';
import { useWholeScreen } from './useWholeScreen';

interface CompletedStepOverviewCardProps {
  step?: FlattenedStep;
  lap?: ActivityLap;
  distanceUnits?: UnitOfMeasurementV2;
  /** In place of the pace. */
  displaySpeed?: boolean;
  isWorkoutCompleted?: boolean;
  /** In the middle of a dimmed screen, not at the top. */
  useFullScreen?: boolean;
  /** Fades it out; `useLapAnnouncement` says when. */
  isLeaving?: boolean;
}

/**
 * Tells how the step just run went. Presses pass through it: the runner can pause or lap while it shows. It is no live
 * region: the voice cue says the same, and a screen reader would talk over it.
 */
export function CompletedStepOverviewCard({
  step,
  lap,
  distanceUnits = 'KILOMETERS',
  displaySpeed,
  isWorkoutCompleted,
  useFullScreen: isFullScreen,
  isLeaving,
}: CompletedStepOverviewCardProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const wholeScreen = useWholeScreen();
  const isReduced = useReducedMotion();
  const [praise] = useState(() => randomPhrase(strings.feedback.phrases));
  if (!step?.intensity || step.intensity === Intensity.Rest || stepIsOpenStepCountdown(step)) return null;

  const texts = strings.recordTreadmillActivity.completedStepOverview;
  const unit = RECORD_UNIT_MAP_SHORT[distanceUnits];
  const distance = shownDistance(step, lap);
  const speed = lap?.averageSpeed;
  const play = (animationName: CSSAnimationKeyframes) => !isReduced && { animationName, ...TIMING };

  return (
    <View testID={completedStepTestIDs.container} style={[styles.layer, isFullScreen && styles.centred]}>
      {isFullScreen && <Animated.View style={[wholeScreen, styles.backdrop, play(isLeaving ? FADE_OUT : FADE_IN)]} />}
      <Animated.View style={[styles.card, play(isLeaving ? RISE_OUT : RISE_IN)]}>
        <AppText
          type="labelLg"
          color={isWorkoutCompleted ? colors.burntSienna : colors.codBlack}
          numberOfLines={1}
          style={styles.heading}
        >
          {step.repInfo || (isWorkoutCompleted ? texts.workoutComplete : texts.completedStep)}
        </AppText>
        <TextMarquee
          type="titleLg"
          color={isWorkoutCompleted ? colors.codBlack : colors.forestGreen}
          allowFontScaling={false}
        >
          {isWorkoutCompleted ? praise : step.description || '-'}
        </TextMarquee>
        <View style={styles.figures}>
          <RecordMetric
            label={texts.lapDistance}
            text={distance ? formatDistance(distance, distanceUnits).value : '0'}
            unit={unit}
            style={styles.figure}
          />
          <RecordMetric
            label={texts.lapTime}
            text={lap ? convertMsToDigitDisplay(lap.movingTime) : '-'}
            style={styles.figure}
          />
          {displaySpeed ? (
            <RecordMetric
              label={texts.averageSpeed}
              text={speed ? convertSpeedToMilesOrKilometersPerHour(speed, distanceUnits).toFixed(1) : '-'}
              unit={RECORD_SPEED_UNIT_MAP_SHORT[distanceUnits]}
              style={styles.figure}
            />
          ) : (
            <RecordMetric
              label={texts.averagePace}
              text={speed ? convertSpeedToPace({ speed, toUnit: distanceUnits }) : '-'}
              unit={`/${unit}`}
              style={styles.figure}
            />
          )}
        </View>
      </Animated.View>
    </View>
  );
}

const CLOSE_ENOUGH_METERS = 20;

/** A repeat of 400 m that closed a few strides late still reads 400 m. */
function shownDistance(step: FlattenedStep, lap?: ActivityLap): number | undefined {
  if (!lap || step.durationType !== DurationType.Distance || !step.durationValue) return lap?.distance;
  const planned = stepDistanceInMeters(step);
  return Math.abs(lap.distance - planned) <= CLOSE_ENOUGH_METERS ? planned : lap.distance;
}

const TIMING = {
  animationDelay: CARD_FADE.delay,
  animationDuration: CARD_FADE.duration,
  animationFillMode: 'both',
} as const;
const FADE_IN = { from: { opacity: 0 } };
const FADE_OUT = { to: { opacity: 0 } };
const RISE_IN = { from: { opacity: 0, transform: [{ translateY: SPACING.s24 }] } };
const RISE_OUT = { to: { opacity: 0, transform: [{ translateY: -SPACING.s24 }] } };

const useStyles = makeStyles((colors) => ({
  layer: { ...StyleSheet.absoluteFill, zIndex: Z_INDEX.front, paddingTop: SPACING.s8, pointerEvents: 'none' },
  centred: { justifyContent: 'center' },
  backdrop: { backgroundColor: hexWithOpacity(COLORS_V2.primary.codBlack, 0.3) },
  card: {
    marginHorizontal: SPACING.s16,
    paddingVertical: SPACING.s16,
    paddingHorizontal: SPACING.s8,
    borderWidth: 2,
    borderRadius: SPACING.s16,
    borderColor: colors.burntSienna,
    backgroundColor: colors.lightOverlay,
  },
  heading: { textAlign: 'center', textTransform: 'uppercase', letterSpacing: 1 },
  figures: { flexDirection: 'row', marginTop: SPACING.s16 },
  figure: { flex: 1 },
}));
