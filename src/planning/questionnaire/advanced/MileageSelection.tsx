/*
 * Lays out a distance question: title, error, and a slider with its value written beside it. The
 * slider's scale and the accepted bounds are separate ranges, so the runner can move past the
 * bounds and read why that distance doesn't fit. The value belongs to the parent, which gets each
 * change through the setter and decides whether it may be submitted.
 */
import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { AppSlider } from '@/ui/AppSlider';
import { AppText } from '@/ui/AppText';
import { Cell } from '@/ui/Cell';
import { SPACING } from '@/ui/theme';

import type { Range } from '../dates/days';
import { mileageText } from './mileage';

export interface MileageSelectionProps {
  footerButtonsHeight: number;
  uom: UnitOfMeasurementV2;
  /** In kilometres, as the bounds. */
  value: number;
  /**
   * Gets kilometres from the slider even when miles are shown; only the text is converted.
   */
  setValue: (kilometres: number) => void;
  /** The slider goes beyond them, and warns there. */
  bounds: Range<number>;
  error?: unknown;
}

interface MileageQuestion {
  texts: Record<'title' | 'subtitle' | 'tooHigh' | 'tooLow', string>;
  label: string;
  /**
   * The ends of the slider, in kilometres like the bounds.
   */
  scale: Range<number>;
}

/** The body of both questions about how far the runner runs. */
export function MileageSelection({
  texts,
  label,
  scale,
  footerButtonsHeight,
  uom,
  value,
  setValue,
  bounds,
  error,
}: MileageQuestion & MileageSelectionProps) {
  // The bounds themselves are fine: with 5 to 20, both 5 and 20 give no warning, 4 is too low and
  // 21 too high. The warning only informs; it doesn't stop the slider.
  const warning = value > bounds.max ? texts.tooHigh : value < bounds.min ? texts.tooLow : undefined;
  // Used for the visible text and for the spoken one, where a warning is added after it, so that
  // both name the same rounded distance.
  const shown = mileageText(value, uom);
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight} error={error}>
      <OnboardingTitle title={texts.title} subtitle={texts.subtitle} />
      <ErrorMessage error={error} />
      <Cell labelTop={label} labelBottom={warning} alertType={warning ? 'warning' : undefined}>
        <View style={styles.row}>
          <AppSlider
            {...scale}
            value={value}
            onChange={setValue}
            aria-label={label}
            aria-valuetext={warning ? `${shown}. ${warning}` : shown}
            style={styles.slider}
          />
          <AppText type="bodyMd" textAlign="right" style={styles.value}>
            {shown}
          </AppText>
        </View>
      </Cell>
    </QuestionBody>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s8 },
  slider: { flex: 1 },
  // Room for three digits, so that the scale doesn't change under the finger.
  value: { minWidth: SPACING.s64 },
});
