import { type CalendarDay, dayOf, startOfDay } from '@/services/calendarDay';
import { AppDateTimePicker } from '@/ui/AppDateTimePicker';
import type { AppDateTimePickerProps } from '@/ui/AppDateTimePicker/types';

interface DayFieldProps extends Omit<
  AppDateTimePickerProps,
  'date' | 'onChangeDate' | 'minDate' | 'maxDate' | 'useUTC'
> {
  day: CalendarDay | undefined;
  onChangeDay: (day: CalendarDay) => void;
  min: CalendarDay;
  max?: CalendarDay;
}

/** A date field that takes and gives calendar days, so that no time zone comes between what is seen and sent. */
export function DayField({ day, onChangeDay, min, max, ...field }: DayFieldProps) {
  return (
    <AppDateTimePicker
      {...field}
      date={day && startOfDay(day)}
      minDate={startOfDay(min)}
      maxDate={max && startOfDay(max)}
      onChangeDate={(date) => onChangeDay(dayOf(date))}
    />
  );
}
