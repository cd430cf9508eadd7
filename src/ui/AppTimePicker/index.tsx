import { useEffect, useEffectEvent, useState } from 'react';

import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { getNumberString } from '@/text/numbers';
import { spoken } from '@/text/spoken';
import { PickerColumn } from '@/ui/PickerColumn';
import { numberOptions, PickerRow, PickerSeparator } from '@/ui/PickerColumn/PickerRow';

import { lastChoices, type ParsedTime, type TimeBounds, timeLimits, toAllowedTime } from './raceTime';

interface AppTimePickerProps {
  /** The time to start from. */
  parsedTime?: Partial<ParsedTime>;
  /** Told the shown time from the start, and each time it changes. */
  onChange?: (hour: number, minute: number, second: number) => void;
  /** A race distance limits the hours. */
  type?: EstimatedRaceTimeTypeV2;
  /** In seconds; goes before `type`. */
  bounds?: TimeBounds;
  color?: string;
}

export const appTimePickerTestIDs = { hourId: 'hour-picker', minuteId: 'minute-picker', secondId: 'second-picker' };

/** A duration in hours, minutes and seconds. It never shows or reports one outside its limits. */
export function AppTimePicker({ parsedTime, onChange, type, bounds, color }: AppTimePickerProps) {
  const { hour, minute, second, firstHour, last, setChosen } = useAllowedTime(parsedTime, timeLimits(bounds, type));

  const report = useEffectEvent(() => onChange?.(hour, minute, second));
  useEffect(() => report(), [hour, minute, second]);

  const choose = (part: Partial<ParsedTime>) => setChosen({ hour, minute, second, ...part });
  return (
    <PickerRow>
      <PickerColumn
        label={spoken.hours}
        testID={appTimePickerTestIDs.hourId}
        value={hour}
        options={numberOptions(firstHour, last.hour)}
        onChange={(value) => choose({ hour: value })}
        color={color}
      />
      <PickerSeparator>:</PickerSeparator>
      <PickerColumn
        label={spoken.minutes}
        testID={appTimePickerTestIDs.minuteId}
        value={minute}
        options={numberOptions(0, last.minute, getNumberString)}
        onChange={(value) => choose({ minute: value })}
        color={color}
      />
      <PickerSeparator>:</PickerSeparator>
      <PickerColumn
        label={spoken.seconds}
        testID={appTimePickerTestIDs.secondId}
        value={second}
        options={numberOptions(0, last.second, getNumberString)}
        onChange={(value) => choose({ second: value })}
        color={color}
      />
    </PickerRow>
  );
}

/** What the runner has chosen, moved within the limits, and what else they allow. */
function useAllowedTime(start: Partial<ParsedTime> | undefined, limits: TimeBounds) {
  const [chosen, setChosen] = useState<ParsedTime>(() => ({ hour: 0, minute: 0, second: 0, ...start }));
  const time = toAllowedTime(chosen, limits);
  return { ...time, firstHour: Math.floor(limits.min / 3600), last: lastChoices(time, limits), setChosen };
}
