import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DurationType, Intensity, type UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import {
  convertMsToDigitDisplay,
  formatLapDistance,
  NO_TIME_STRING,
  RECORD_SPEED_UNIT_MAP_SHORT,
  RECORD_UNIT_MAP_SHORT,
} from '@/text/units';
import { SPACING } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import { RecordLapLabel } from './RecordLapLabel';
import { speedText } from './speedText';

interface UnitProps {
  distanceUnits: UnitOfMeasurementV2;
}

interface SizeProps {
  size: 'xs' | 'sm' | 'lg';
}

/** Of a label with its caption. */
const LINE_HEIGHT = { xs: 40, sm: 52, md: 92, lg: 126 };

const texts = strings.recordTreadmillActivity;

/** How the lap stands, in the form that suits its step. Each figure reads its own value, and so redraws alone. */
export function TreadmillLapInfoPanel({ distanceUnits, testID }: UnitProps & { testID?: string }) {
  const { type, isSmart, isWarmupStep } = useRecordTreadmillActivity((recorder) => ({
    type: recorder.lapDurationType,
    isSmart: !!recorder.device,
    isWarmupStep: recorder.flatSteps[recorder.currentStepIndex]?.intensity === Intensity.Warmup,
  }));
  const isSmallScreen = useIsSmallScreen();
  const [height, onLayout] = useMeasuredHeight();
  // On a short screen the figures give way, never the buttons that slow the belt.
  const hasTwoLines = type !== DurationType.Time && !(type === DurationType.Open && isWarmupStep);
  const needed = (isSmallScreen ? LINE_HEIGHT.md : LINE_HEIGHT.lg) + (hasTwoLines ? LINE_HEIGHT.sm : 0);
  const isCramped = height > 0 && height < needed;
  // Large texts above it leave less room still.
  const smallSize = isCramped && height < LINE_HEIGHT.sm ? 'xs' : 'sm';
  const hasRoom = !height || height >= LINE_HEIGHT.xs;
  const size = isCramped ? smallSize : 'lg';
  const timeAndSpeed = (
    <>
      <LapTime size={smallSize} />
      <LapSpeed
        size={smallSize}
        labelText={isSmart ? texts.avgLapSpeed : texts.avgLapSpeedEst}
        distanceUnits={distanceUnits}
      />
    </>
  );

  return (
    <View
      testID={testID}
      onLayout={onLayout}
      style={[styles.panel, isSmallScreen && styles.tight, isCramped && styles.oneLine]}
    >
      {hasRoom && type === DurationType.Distance && (
        <>
          <LapDistance
            of="lapRemainingDistance"
            size={size}
            labelText={isSmart ? texts.nextLap : texts.nextLapEstimated}
            distanceUnits={distanceUnits}
          />
          {isCramped ? timeAndSpeed : <View style={styles.row}>{timeAndSpeed}</View>}
        </>
      )}
      {hasRoom && type === DurationType.Time && <RemainingTime size={size} />}
      {hasRoom && type === DurationType.Open && (
        <>
          <LapDistance of="lapDistance" size={size} labelText={texts.lapDistance} distanceUnits={distanceUnits} />
          {!isWarmupStep && <LapTime size={smallSize} />}
        </>
      )}
    </View>
  );
}

interface LapDistanceProps extends UnitProps, SizeProps {
  of: 'lapDistance' | 'lapRemainingDistance';
  labelText: string;
}

/** Changes together with the lap's time: figures that change out of step are hard to read at a run. */
function LapDistance({ of, size, labelText, distanceUnits }: LapDistanceProps) {
  const now = useRecordTreadmillActivity((recorder) => ({
    time: convertMsToDigitDisplay(recorder.lapMovingTime),
    value: formatLapDistance(recorder[of], distanceUnits).value,
  }));
  const [shown, setShown] = useState(now);
  if (shown.time !== now.time) setShown(now);
  return (
    <RecordLapLabel
      size={size}
      labelValue={shown.value}
      unit={RECORD_UNIT_MAP_SHORT[distanceUnits]}
      labelText={labelText}
    />
  );
}

function LapTime({ size }: SizeProps) {
  const time = useRecordTreadmillActivity(({ lapMovingTime }) => convertMsToDigitDisplay(lapMovingTime));
  return <RecordLapLabel size={size} labelValue={time} labelText={texts.lapTime} />;
}

function LapSpeed({ size, labelText, distanceUnits }: UnitProps & SizeProps & { labelText: string }) {
  const speed = useRecordTreadmillActivity(({ avgLapSpeed }) =>
    avgLapSpeed ? speedText(avgLapSpeed, distanceUnits) : '',
  );
  const unit = RECORD_SPEED_UNIT_MAP_SHORT[distanceUnits];
  return !!speed && <RecordLapLabel size={size} labelValue={speed} unit={unit} labelText={labelText} />;
}

function RemainingTime({ size }: SizeProps) {
  const time = useRecordTreadmillActivity(({ lapRemainingTime }) =>
    lapRemainingTime === null ? NO_TIME_STRING : convertMsToDigitDisplay(lapRemainingTime),
  );
  return <RecordLapLabel size={size} labelValue={time} labelText={texts.nextLap} />;
}

const styles = StyleSheet.create({
  panel: { flex: 1, justifyContent: 'center', gap: SPACING.s12, overflow: 'hidden' },
  tight: { gap: 0 },
  oneLine: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    paddingHorizontal: SPACING.s16,
  },
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
});
