import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';

import { clock } from '@/platform/clock';
import { SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { FieldFrame } from './FieldFrame';
import { isTappedDay } from './isTappedDay';
import { PressableDate } from './PressableDate';
import type { AppDateTimePickerProps } from './types';

/** A date field. iOS draws its calendar into it. */
export function AppDateTimePicker({
  date,
  onChangeDate,
  placeholder,
  minDate,
  maxDate,
  useUTC,
  forceOpen,
  forceClose,
  onShowIosPicker,
  onHideIosPicker,
  ...frame
}: AppDateTimePickerProps) {
  const theme = useTheme();
  const { burntSienna } = useThemeColors();
  const [isShown, setIsShown] = useState(false);
  const [wasClosed, setWasClosed] = useState(forceClose);
  if (forceClose !== wasClosed) {
    setWasClosed(forceClose);
    if (forceClose) setIsShown(false);
  }

  const toggle = () => {
    setIsShown(!isShown);
    if (isShown) onHideIosPicker?.();
    else onShowIosPicker?.();
  };

  const isOpen = isShown || forceOpen;
  const now = new Date(clock.now());
  const earliest = minDate ?? now;
  // A calendar without a day within its limits opens on the first one.
  const value = new Date(Math.max(Number(date ?? now), Number(earliest)));
  return (
    <FieldFrame {...frame}>
      <PressableDate date={date} placeholder={placeholder} useUTC={useUTC} isOpen={isOpen} onPress={toggle} />
      {isOpen && (
        <DateTimePicker
          mode="date"
          display="inline"
          value={value}
          minimumDate={earliest}
          maximumDate={maxDate}
          timeZoneName={useUTC ? 'UTC' : undefined}
          accentColor={burntSienna}
          themeVariant={theme}
          onValueChange={(_, chosen) => {
            if (isTappedDay(value, chosen, { minDate: earliest, maxDate, useUTC })) setIsShown(false);
            onChangeDate(chosen);
          }}
          style={{ margin: SPACING.s8 }}
        />
      )}
    </FieldFrame>
  );
}
