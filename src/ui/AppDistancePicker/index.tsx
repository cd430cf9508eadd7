import { useEffect, useEffectEvent, useState } from 'react';

import { UnitOfMeasurementV2 } from '@/api/enums';
import { spoken } from '@/text/spoken';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { PickerColumn } from '@/ui/PickerColumn';
import { numberOptions, PickerRow, PickerSeparator } from '@/ui/PickerColumn/PickerRow';

import { type DistanceBounds, toAllowedDistance, toMeters, wholeUnits } from './distance';

interface AppDistancePickerProps {
  /** To start from, in `unit`. */
  distance: number;
  unit: UnitOfMeasurementV2;
  /** Told the shown distance in metres from the start, and each time it changes. */
  updateDistance: (meters: number) => void;
  /** Lets the runner change the unit. */
  updateUom?: (unit: UnitOfMeasurementV2) => void;
  color?: string;
  /** In kilometres. */
  bounds?: DistanceBounds;
}

const UNITS = [UnitOfMeasurementV2.Kilometers, UnitOfMeasurementV2.Miles].map((unit) => ({
  value: unit,
  label: RECORD_UNIT_MAP_SHORT[unit],
}));

/** A distance in whole units and tenths. It never shows or reports one outside its bounds. */
export function AppDistancePicker({
  distance,
  unit,
  updateDistance,
  updateUom,
  color,
  bounds = {},
}: AppDistancePickerProps) {
  const [chosen, setChosen] = useState({ tenths: Math.round(distance * 10), unit });
  const shown = toAllowedDistance(chosen, bounds, unit);
  const whole = Math.floor(shown.tenths / 10);
  const tenth = shown.tenths % 10;
  const { first, last } = wholeUnits(bounds, unit);
  const meters = toMeters(shown);

  const reportDistance = useEffectEvent(() => updateDistance(meters));
  useEffect(() => reportDistance(), [meters]);
  const reportUnit = useEffectEvent(() => updateUom?.(shown.unit));
  useEffect(() => reportUnit(), [shown.unit]);

  return (
    <PickerRow>
      <PickerColumn
        label={spoken.distance}
        value={whole}
        options={numberOptions(first, last)}
        onChange={(value) => setChosen({ ...shown, tenths: value * 10 + tenth })}
        color={color}
      />
      <PickerSeparator>.</PickerSeparator>
      <PickerColumn
        label={spoken.tenths}
        value={tenth}
        options={numberOptions(0, whole === last ? 0 : 9)}
        onChange={(value) => setChosen({ ...shown, tenths: whole * 10 + value })}
        color={color}
      />
      {updateUom && (
        <PickerColumn
          label={spoken.unit}
          value={shown.unit}
          options={UNITS}
          onChange={(value) => setChosen({ ...shown, unit: value })}
          color={color}
        />
      )}
    </PickerRow>
  );
}
