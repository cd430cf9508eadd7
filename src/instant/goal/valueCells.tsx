import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { type ComponentProps, useRef } from 'react';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { getTimeStringFromSeconds } from '@/text/time';
import { convertMeters, metersPerUnit, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppDistancePicker } from '@/ui/AppDistancePicker';
import { AppText } from '@/ui/AppText';
import { DurationSheet, PickerSheet } from '@/ui/PickerSheet';

import { instantWorkoutsTestIDs } from '../testIDs';
import { AppTouchableCell } from './cardParts';
import type { Bounds } from './rules';

interface DistanceCellProps {
  meters: number;
  uom: UnitOfMeasurementV2;
  /** In kilometres. */
  bounds: Bounds;
  onDone: (meters: number) => void;
}

/** A distance, and the picker that opens on it. */
export function DistanceCell({ meters, uom, bounds, onDone }: DistanceCellProps) {
  const sheet = useRef<BottomSheetModal>(null);
  const title = strings.instantWorkouts.configureGoalScreen.targetDistance;
  return (
    <>
      <AppTouchableCell
        testID={instantWorkoutsTestIDs.goal.distance}
        accessibilityHint={title}
        onPress={() => sheet.current?.present()}
      >
        <AppText type="titleXl">{convertMeters(meters, uom)}</AppText>
        <AppText type="titleLg"> {RECORD_UNIT_MAP_SHORT[uom].toUpperCase()}</AppText>
      </AppTouchableCell>
      <PickerSheet sheetRef={sheet} title={title} onDone={(_, shown) => onDone(shown)}>
        {(report) => (
          <AppDistancePicker
            distance={meters / metersPerUnit(uom)}
            unit={uom}
            bounds={bounds}
            updateDistance={report}
          />
        )}
      </PickerSheet>
    </>
  );
}

interface TimeCellProps extends Pick<ComponentProps<typeof DurationSheet>, 'title' | 'seconds' | 'bounds' | 'type'> {
  /** Where it isn't read as a plain time. */
  text?: string;
  testID?: string;
  onDone: (seconds: number) => void;
}

/** A time or a pace, and the picker that opens on it. */
export function TimeCell({ text, testID, onDone, ...picker }: TimeCellProps) {
  const sheet = useRef<BottomSheetModal>(null);
  return (
    <>
      <AppTouchableCell testID={testID} accessibilityHint={picker.title} onPress={() => sheet.current?.present()}>
        <AppText type="titleXl">{text ?? getTimeStringFromSeconds(picker.seconds)}</AppText>
      </AppTouchableCell>
      <DurationSheet {...picker} sheetRef={sheet} onDone={(_, shown) => onDone(shown)} />
    </>
  );
}
