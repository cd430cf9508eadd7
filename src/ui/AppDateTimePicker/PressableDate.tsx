import { formatAppDateString, formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { useThemeColors } from '@/ui/theme';

import { FieldRow } from './FieldFrame';
import type { AppDateTimePickerProps } from './types';

interface PressableDateProps extends Pick<AppDateTimePickerProps, 'date' | 'placeholder' | 'useUTC'> {
  isOpen?: boolean;
  onPress: () => void;
}

/** Shows the chosen day, or until there is one the field's name as a prompt. */
export function PressableDate({ date, placeholder, useUTC, isOpen, onPress }: PressableDateProps) {
  const colors = useThemeColors();
  const write = useUTC ? formatAppDateTimeStringUTC : formatAppDateString;
  return (
    <AppTouchable onPress={onPress} aria-expanded={isOpen}>
      <FieldRow label={date && placeholder}>
        <AppText type="bodyMd" color={date ? colors.codBlack : colors.shuttleGrey.text}>
          {date ? write(date, LocalisedDateStyle.LONG) : (placeholder ?? '–')}
        </AppText>
      </FieldRow>
    </AppTouchable>
  );
}
