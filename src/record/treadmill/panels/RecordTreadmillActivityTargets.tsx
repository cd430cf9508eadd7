import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { ActivityStatus } from '@/running/recording/model';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { formatSpeed, METERS_PER_SECOND_MAP, RECORD_SPEED_UNIT_MAP_SHORT } from '@/text/units';
import { SPACING, useThemeColors } from '@/ui/theme';

import { DeviceCapabilities } from '../../ble/protocol';
import { useBLE } from '../../BLEProvider';
import { useIsInFront } from '../../components/useIsInFront';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import { LARGE_SPEED_ADJUSTMENT, MAX_INCLINE, SPEED_ADJUSTMENT } from '../engine/control';
import { formatTreadmillIncline, formatTreadmillSpeed, toKmh } from '../engine/units';
import { speedText } from './speedText';
import { TargetRow } from './TargetRow';

const texts = strings.recordTreadmillActivity;

/** While a button is held: 0.5 km/h and 0.5 % a second. */
const SPEED_STEP_MS = 200;
const INCLINE_STEP_MS = 1000;

interface TargetsProps {
  distanceUnits: UnitOfMeasurementV2;
  /** A modal lies over the screen. */
  isCovered: boolean;
}

/** Speed and incline. On a plain treadmill the buttons change the estimate; a machine that is only read gets none. */
export function RecordTreadmillActivityTargets({ distanceUnits, isCovered }: TargetsProps) {
  const isSmart = useRecordTreadmillActivity(({ device }) => !!device);
  const obeys = useBLE(({ deviceData }) => deviceData?.capabilities === DeviceCapabilities.ALL);
  const step = useRecordTreadmillActivity(({ activityStatus, currentStepIndex }) =>
    activityStatus === ActivityStatus.ACTIVE ? `step ${currentStepIndex}` : undefined,
  );
  const isSeen = [useIsFocused(), useIsInFront(), !isCovered].every(Boolean);
  const moment = isSeen ? step : undefined;
  return (
    <View style={styles.rows}>
      <SpeedRow unit={distanceUnits} isSmart={isSmart} hasButtons={!isSmart || obeys} moment={moment} />
      {isSmart && obeys && <InclineRow moment={moment} />}
    </View>
  );
}

interface SpeedRowProps {
  unit: UnitOfMeasurementV2;
  isSmart: boolean;
  hasButtons: boolean;
  moment?: string;
}

function SpeedRow({ unit, isSmart, hasButtons, moment }: SpeedRowProps) {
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
  // A tap on it may raise an estimate, but never speeds a belt up.
  const canReset = hasStep && hasButtons && !!target && isOffTarget && (!isSmart || (kmh ?? 0) > toKmh(target));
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
      onReset={canReset ? () => void reconfigureStep(false) : undefined}
      adjustment={
        hasButtons
          ? {
              labels: spoken.beltSpeed,
              // A belt that still stands at its slowest may be on its way to a sprint.
              canDecrease: isSmart || assumed >= SPEED_ADJUSTMENT * METERS_PER_SECOND_MAP[unit],
              canIncrease: !isAt(range?.max),
              stepMs: SPEED_STEP_MS,
              largeDecrease: LARGE_SPEED_ADJUSTMENT,
              moment,
              adjust: (increase, amount) => adjust('SPEED', increase, amount),
            }
          : undefined
      }
    />
  );
}

function InclineRow({ moment }: { moment?: string }) {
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
  const isOffTarget = hasData && target !== null && incline !== Math.round(target);

  return (
    <TargetRow
      color={burntSienna}
      value={String(formatTreadmillIncline(incline ?? 0))}
      caption={texts.inclineTarget(isOffTarget && target ? String(formatTreadmillIncline(Math.round(target))) : null)}
      hasSmallCaption
      onReset={isOffTarget ? () => void reconfigureStep(true) : undefined}
      adjustment={{
        labels: spoken.beltIncline,
        // Some machines report a flat deck all along.
        canDecrease: true,
        canIncrease: incline !== MAX_INCLINE,
        stepMs: INCLINE_STEP_MS,
        moment,
        adjust: (increase, amount) => adjust('INCLINE', increase, amount),
      }}
    />
  );
}

const styles = StyleSheet.create({ rows: { gap: SPACING.s8, paddingHorizontal: SPACING.s16 } });
