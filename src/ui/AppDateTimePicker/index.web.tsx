import { useEffect, useRef, useState } from 'react';

import { clock } from '@/platform/clock';
import { useEnlargedText } from '@/platform/textSize';
import { TEXT_TYPES } from '@/ui/AppText';
import { SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { FieldFrame, FieldRow } from './FieldFrame';
import { fromInputText, toInputText } from './inputDate';
import type { AppDateTimePickerProps } from './types';

/** Cuts off the browser's own calendar button, which the field's icon replaces. */
const BUTTON_WIDTH = SPACING.s32;

/** A date field. The browser's own can be typed into and opens its calendar at a click. */
export function AppDateTimePicker({
  date,
  onChangeDate,
  placeholder,
  minDate,
  maxDate,
  useUTC,
  ...frame
}: AppDateTimePickerProps) {
  const colors = useThemeColors();
  const theme = useTheme();
  const { bodyMd } = TEXT_TYPES;
  const { fontSize, lineHeight } = useEnlargedText(bodyMd, bodyMd.maxFontSizeMultiplier) ?? bodyMd;
  const input = useRef<HTMLInputElement>(null);
  const [isFocused, setIsFocused] = useState(false);
  const now = new Date(clock.now());
  const min = toInputText(minDate ?? now, useUTC);
  const max = maxDate && toInputText(maxDate, useUTC);
  const text = date ? toInputText(date, useUTC) : '';

  // Not a controlled field: while a year is typed, it goes through days that can't be chosen.
  useEffect(() => {
    if (input.current && input.current.value !== text) input.current.value = text;
  }, [text]);

  return (
    <FieldFrame {...frame} isFocused={isFocused}>
      <label onClick={() => input.current?.showPicker?.()} style={{ cursor: 'pointer' }}>
        <FieldRow label={placeholder}>
          <span style={{ display: 'block', overflow: 'hidden' }}>
            <input
              ref={input}
              type="date"
              defaultValue={text}
              min={min}
              max={max}
              onChange={({ target: { value } }) => {
                if (value && value >= min && !(max && value > max)) {
                  onChangeDate(fromInputText(value, date ?? now, useUTC));
                }
              }}
              onFocus={() => setIsFocused(true)}
              onBlur={({ target }) => {
                target.value = text;
                setIsFocused(false);
              }}
              style={{
                width: `calc(100% + ${BUTTON_WIDTH}px)`,
                padding: 0,
                border: 'none',
                outline: 'none',
                background: 'none',
                color: date ? colors.codBlack : colors.shuttleGrey.text,
                colorScheme: theme,
                fontFamily: bodyMd.fontFamily,
                fontSize,
                lineHeight: `${lineHeight}px`,
              }}
            />
          </span>
        </FieldRow>
      </label>
    </FieldFrame>
  );
}
