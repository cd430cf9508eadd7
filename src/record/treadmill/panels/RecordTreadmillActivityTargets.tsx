import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { formatSpeed, METERS_PER_SECOND_MAP, RECORD_SPEED_UNIT_MAP_SHORT } from '@/text/units';
import { SPACING, useThemeColors } from '@/ui/theme';

import { DeviceCapabilities } from '../../ble/protocol';
import { useBLE } from '../../BLEProvider';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import { LARGE_INCLINE_ADJUSTMENT, LARGE_SPEED_ADJUSTMENT, MAX_INCLINE, SPEED_ADJUSTMENT } from '../engine/control';
import { formatTreadmillIncline, formatTreadmillSpeed } from '../engine/units';
import { speedText } from './speedText';
import { TargetRow } from './TargetRow';

const texts = strings.recordTreadmillActivity;

/** Speed and incline. On a plain treadmill the buttons change the estimate; a machine that is only read gets none. */
export function RecordTreadmillActivityTargets({ distanceUnits }: { distanceUnits: UnitOfMeasurementV2 }) {
  const isSmart = useRecordTreadmillActivity(({ device }) => !!device);
  const obeys = useBLE(({ deviceData }) => deviceData?.capabilities === DeviceCapabilities.ALL);
  return (
    <View style={styles.rows}>
      <SpeedRow unit={distanceUnits} isSmart={isSmart} hasButtons={!isSmart || obeys} />
      {isSmart && obeys && <InclineRow />}
    </View>
  );
}

function SpeedRow({ unit, isSmart, hasButtons }: { unit: UnitOfMeasurementV2; isSmart: boolean; hasButtons: boolean }) {
  const { neptune } = useThemeColors();
  const { hasStep, assumed, target, adjust, reconfigureStep } = useRecordTreadmillActivity((recorder) => ({
    hasStep: recorder.currentStepIndex < recorder.flatSteps.length,
    assumed: isSmart ? 0 : recorder.currentPace,
    target: recorder.paceTarget,
    adjust: recorder.adjustDeviceSetting,
    reconfigureStep: recorder.reconfigureStep,
  }));
  const { reported, range } = useBLE(({ deviceData }) =>
    isSmart ? { reported: deviceData?.data?.speed, range: deviceData?.speedRange } : {},
  );

  const kmh = reported === undefined ? undefined : formatTreadmillSpeed(reported);
  // Tenths that were added and taken away again miss the target by a hair.
  const isOffTarget =
    kmh === undefined ? Math.abs(target - assumed) > 1e-6 : speedText(target, 'KILOMETERS') !== kmh.toFixed(1);
  const isAt = (limit: number | undefined) => !!kmh && kmh === limit;

  return (
    <TargetRow
      color={neptune}
      value={reported === undefined ? speedText(assumed, unit) : formatTreadmillSpeed(reported, unit).toFixed(1)}
      unit={RECORD_SPEED_UNIT_MAP_SHORT[unit]}
      caption={
        hasStep ? texts.speedTarget(isOffTarget && target ? formatSpeed(target, unit) : null) : texts.currentSpeed
      }
      hasSmallCaption={isSmart}
      onReset={() => void reconfigureStep(false)}
      adjustment={
        hasButtons
          ? {
              labels: spoken.beltSpeed,
              canDecrease: isSmart ? !isAt(range?.min) : assumed >= SPEED_ADJUSTMENT * METERS_PER_SECOND_MAP[unit],
              canIncrease: !isAt(range?.max),
              largeAmount: LARGE_SPEED_ADJUSTMENT,
              adjust: (increase, amount) => void adjust('SPEED', increase, amount),
            }
          : undefined
      }
    />
  );
}

function InclineRow() {
  const { burntSienna } = useThemeColors();
  const { target, adjust, reconfigureStep } = useRecordTreadmillActivity((recorder) => ({
    target: recorder.inclineTarget,
    adjust: recorder.adjustDeviceSetting,
    reconfigureStep: recorder.reconfigureStep,
  }));
  const { hasData, incline } = useBLE(({ deviceData }) => ({
    hasData: !!deviceData?.data,
    incline: deviceData?.data?.inclination,
  }));
  // A machine is told whole tenths.
  const missed = hasData && target && incline !== Math.round(target) ? Math.round(target) : undefined;

  return (
    <TargetRow
      color={burntSienna}
      value={String(formatTreadmillIncline(incline ?? 0))}
      caption={texts.inclineTarget(missed ? String(formatTreadmillIncline(missed)) : null)}
      hasSmallCaption
      onReset={() => void reconfigureStep(true)}
      adjustment={{
        labels: spoken.beltIncline,
        canDecrease: incline !== 0,
        canIncrease: incline !== MAX_INCLINE,
        largeAmount: LARGE_INCLINE_ADJUSTMENT,
        adjust: (increase, amount) => void adjust('INCLINE', increase, amount),
      }}
    />
  );
}

const styles = StyleSheet.create({ rows: { gap: SPACING.s8, paddingHorizontal: SPACING.s16 } });
