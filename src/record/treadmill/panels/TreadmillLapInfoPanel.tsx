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

import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import { RecordLapLabel } from './RecordLapLabel';
import { speedText } from './speedText';

interface UnitProps {
  distanceUnits: UnitOfMeasurementV2;
}

const texts = strings.recordTreadmillActivity;

/** How the lap stands, in the form that suits its step. Each figure reads its own value, and so redraws alone. */
export function TreadmillLapInfoPanel({ distanceUnits, testID }: UnitProps & { testID?: string }) {
  const { type, isSmart, isWarmupStep } = useRecordTreadmillActivity((recorder) => ({
    type: recorder.lapDurationType,
    isSmart: !!recorder.device,
    isWarmupStep: recorder.flatSteps[recorder.currentStepIndex]?.intensity === Intensity.Warmup,
  }));
  const isSmallScreen = useIsSmallScreen();

  return (
    <View testID={testID} style={[styles.panel, isSmallScreen && styles.tight]}>
      {type === DurationType.Distance && (
        <>
          <LapDistance
            of="lapRemainingDistance"
            labelText={isSmart ? texts.nextLap : texts.nextLapEstimated}
            distanceUnits={distanceUnits}
          />
          <View style={styles.row}>
            <LapTime />
            <LapSpeed labelText={isSmart ? texts.avgLapSpeed : texts.avgLapSpeedEst} distanceUnits={distanceUnits} />
          </View>
        </>
      )}
      {type === DurationType.Time && <RemainingTime />}
      {type === DurationType.Open && (
        <>
          <LapDistance of="lapDistance" labelText={texts.lapDistance} distanceUnits={distanceUnits} />
          {!isWarmupStep && <LapTime />}
        </>
      )}
    </View>
  );
}

interface LapDistanceProps extends UnitProps {
  of: 'lapDistance' | 'lapRemainingDistance';
  labelText: string;
}

/** Changes together with the lap's time: figures that change out of step are hard to read at a run. */
function LapDistance({ of, labelText, distanceUnits }: LapDistanceProps) {
  const now = useRecordTreadmillActivity((recorder) => ({
    time: convertMsToDigitDisplay(recorder.lapMovingTime),
    value: formatLapDistance(recorder[of], distanceUnits).value,
  }));
  const [shown, setShown] = useState(now);
  if (shown.time !== now.time) setShown(now);
  return (
    <RecordLapLabel
      size="lg"
      labelValue={shown.value}
      unit={RECORD_UNIT_MAP_SHORT[distanceUnits]}
      labelText={labelText}
    />
  );
}

function LapTime() {
  const time = useRecordTreadmillActivity(({ lapMovingTime }) => convertMsToDigitDisplay(lapMovingTime));
  return <RecordLapLabel size="sm" labelValue={time} labelText={texts.lapTime} />;
}

function LapSpeed({ labelText, distanceUnits }: UnitProps & { labelText: string }) {
  const speed = useRecordTreadmillActivity(({ avgLapSpeed }) =>
    avgLapSpeed ? speedText(avgLapSpeed, distanceUnits) : '',
  );
  const unit = RECORD_SPEED_UNIT_MAP_SHORT[distanceUnits];
  return !!speed && <RecordLapLabel size="sm" labelValue={speed} unit={unit} labelText={labelText} />;
}

function RemainingTime() {
  const time = useRecordTreadmillActivity(({ lapRemainingTime }) =>
    lapRemainingTime === null ? NO_TIME_STRING : convertMsToDigitDisplay(lapRemainingTime),
  );
  return <RecordLapLabel size="lg" labelValue={time} labelText={texts.nextLap} />;
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1, justifyContent: 'center', gap: SPACING.s12, paddingVertical: SPACING.s4 },
  tight: { gap: 0 },
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
});
