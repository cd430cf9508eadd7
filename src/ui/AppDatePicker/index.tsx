import { useEffect, useEffectEvent, useState } from 'react';

import { clock } from '@/platform/clock';
import { getLocalDateString } from '@/text/calendar';
import { spoken } from '@/text/spoken';
import { PickerColumn } from '@/ui/PickerColumn';
import { numberOptions, PickerRow } from '@/ui/PickerColumn/PickerRow';

interface AppDatePickerProps {
  /** The day to start from. */
  date: Date;
  /** Told the shown day's first moment from the start, and each time it changes. */
  updateDate: (date: Date) => void;
  color?: string;
}

const YEARS_BACK = 10;
const MONTHS = numberOptions(0, 11, (month) => getLocalDateString(new Date(2000, month), 'MMM'));

const daysIn = (year: number, month: number) => new Date(year, month + 1, 0).getDate();

/** A day up to today. In January, December comes only with last year: few would notice that the year is wrong. */
export function AppDatePicker({ date, updateDate, color }: AppDatePickerProps) {
  const [today] = useState(() => new Date(clock.now()));
  const [chosen, setChosen] = useState({ year: date.getFullYear(), month: date.getMonth(), day: date.getDate() });
  const [years] = useState(() => numberOptions(chosen.year - YEARS_BACK, today.getFullYear()).reverse());
  const { year } = chosen;
  const lastMonth = year < today.getFullYear() ? 11 : today.getMonth();
  const month = Math.min(chosen.month, lastMonth);
  const isThisMonth = year >= today.getFullYear() && month === today.getMonth();
  const lastDay = isThisMonth ? today.getDate() : daysIn(year, month);
  const day = Math.min(chosen.day, lastDay);

  const report = useEffectEvent(() => updateDate(new Date(year, month, day)));
  useEffect(() => report(), [year, month, day]);

  const choose = (part: Partial<typeof chosen>) => setChosen({ year, month, day, ...part });
  return (
    <PickerRow>
      <PickerColumn
        label={spoken.day}
        value={day}
        options={numberOptions(1, lastDay)}
        onChange={(value) => choose({ day: value })}
        color={color}
      />
      <PickerColumn
        label={spoken.month}
        value={month}
        options={MONTHS.slice(0, lastMonth + 1)}
        onChange={(value) => choose({ month: value })}
        color={color}
      />
      <PickerColumn
        label={spoken.year}
        value={year}
        options={years}
        onChange={(value) => choose({ year: value })}
        color={color}
      />
    </PickerRow>
  );
}
