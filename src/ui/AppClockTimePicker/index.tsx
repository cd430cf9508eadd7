import { useEffect, useEffectEvent, useState } from 'react';

import { clock } from '@/platform/clock';
import { is12HourFormat } from '@/text/locale';
import { getNumberString } from '@/text/numbers';
import { spoken } from '@/text/spoken';
import { Meridium } from '@/text/time';
import { PickerColumn } from '@/ui/PickerColumn';
import { numberOptions, PickerRow, PickerSeparator } from '@/ui/PickerColumn/PickerRow';

interface AppClockTimePickerProps {
  time: Date;
  /** Told the shown time of day, on today's date, from the start and each time it changes. */
  updateTime: (time: Date) => void;
  color?: string;
}

export const appClockTimePickerTestIDs = { element: 'clock-time-picker' };

const STEP = 5;
const MINUTES_A_DAY = 24 * 60;
const HALVES = Object.values(Meridium).map((value) => ({ value, label: value }));

/** In minutes, up to the next step; the last minutes of a day belong to midnight. */
const toStep = (time: Date) => (Math.ceil((time.getHours() * 60 + time.getMinutes()) / STEP) * STEP) % MINUTES_A_DAY;

/** A time of day in steps of five minutes, on the clock that the runner's language uses. */
export function AppClockTimePicker({ time, updateTime, color }: AppClockTimePickerProps) {
  const given = toStep(time);
  const [lastGiven, setLastGiven] = useState(given);
  const [minutes, setMinutes] = useState(given);
  if (given !== lastGiven) {
    setLastGiven(given);
    setMinutes(given);
  }

  const report = useEffectEvent(() => {
    const today = new Date(clock.now());
    today.setHours(0, minutes, 0, 0);
    updateTime(today);
  });
  useEffect(() => report(), [minutes]);

  const hasHalves = is12HourFormat();
  const hour = Math.floor(minutes / 60);
  const minute = minutes % 60;
  const half = hour < 12 ? Meridium.AM : Meridium.PM;
  const chooseHour = (next: number) => setMinutes(next * 60 + minute);

  return (
    <PickerRow testID={appClockTimePickerTestIDs.element}>
      <PickerColumn
        label={spoken.hours}
        value={hasHalves ? hour % 12 || 12 : hour}
        options={hasHalves ? numberOptions(1, 12, getNumberString) : numberOptions(0, 23, getNumberString)}
        onChange={(value) => chooseHour(hasHalves ? (value % 12) + (half === Meridium.PM ? 12 : 0) : value)}
        color={color}
      />
      <PickerSeparator>:</PickerSeparator>
      <PickerColumn
        label={spoken.minutes}
        value={minute}
        options={numberOptions(0, 59, getNumberString, STEP)}
        onChange={(value) => setMinutes(hour * 60 + value)}
        color={color}
      />
      {hasHalves && (
        <PickerColumn
          label={spoken.halfOfDay}
          value={half}
          options={HALVES}
          onChange={(value) => chooseHour((hour % 12) + (value === Meridium.PM ? 12 : 0))}
          color={color}
        />
      )}
    </PickerRow>
  );
}
