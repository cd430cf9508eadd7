import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

import { clock } from '@/platform/clock';

import { FieldFrame } from './FieldFrame';
import { PressableDate } from './PressableDate';
import type { AppDateTimePickerProps } from './types';

/** A date field. Android asks for the day in a dialog. */
export function AppDateTimePicker({
  date,
  onChangeDate,
  placeholder,
  minDate,
  maxDate,
  useUTC,
  startsOnYear,
  ...frame
}: AppDateTimePickerProps) {
  const open = () => {
    const now = new Date(clock.now());
    DateTimePickerAndroid.open({
      mode: 'date',
      value: date ?? now,
      minimumDate: minDate ?? now,
      maximumDate: maxDate,
      timeZoneName: useUTC ? 'UTC' : undefined,
      startOnYearSelection: startsOnYear,
      onValueChange: (_, chosen) => onChangeDate(chosen),
    });
  };
  return (
    <FieldFrame {...frame}>
      <PressableDate date={date} placeholder={placeholder} useUTC={useUTC} onPress={open} />
    </FieldFrame>
  );
}
