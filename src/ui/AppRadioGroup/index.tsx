/*
 * Renders a list of options as rows that act as radio buttons or checkboxes, depending on whether
 * `value` is a single value or a list. Each row joins a button and a text inside one touchable,
 * within a cell that draws the card, border and warning. The group is controlled: a press reports
 * value and index, and the rows change only when the caller passes a new `value`. While loading,
 * placeholders take the place of the cells.
 */
import { View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';

import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Cell, cellPosition } from '@/ui/Cell';
import { ANIMATION_DURATION } from '@/ui/motion';
import { SPACING, type Themes, useTheme, useThemeColors } from '@/ui/theme';

import { OptionSkeleton } from './OptionSkeleton';
import { OptionText } from './OptionText';
import { RowButton } from './RowButton';
import type { AppRadioOption } from './types';

export { CheckedRadioButton, UncheckedRadioButton } from './RadioButtons';
export type { AppRadioOption } from './types';

interface AppRadioGroupProps<T> {
  /** A list makes the group take several answers. */
  value: T | T[] | undefined;
  /**
   * Gets the touched option even if it is already chosen; with several answers the caller has to
   * add or remove it.
   */
  setValue: (value: T, index: number) => void;
  options: AppRadioOption<T>[];
  /** First part of every row's event name. */
  trackingId: string;
  /** The very records of `options` that can't be chosen. */
  disabledOptions?: AppRadioOption<T>[];
  /** Follows the label of a disabled option. */
  disabledText?: string;
  buttonPosition?: 'left' | 'right';
  /**
   * Shown in the first row's cell and also used as the accessible name of the whole group.
   */
  labelTop?: string;
  labelBottom?: string;
  /** Joins the rows into one card; otherwise each is a card of its own. */
  stack?: boolean;
  /**
   * Shows one placeholder per option, so an empty `options` shows none.
   */
  loading?: boolean;
  /**
   * Draws boxes for a single answer too; the rows keep the radio role.
   */
  showCheckmark?: boolean;
  themeOverride?: Themes;
}

/**
 * One shared transition for the rows, which glide to their new place when the layout changes.
 */
const layout = LinearTransition.duration(ANIMATION_DURATION.dur300);

/** The standard way to pick one answer, or several, from a short list. */
export function AppRadioGroup<T>({
  value,
  setValue,
  options,
  trackingId,
  disabledOptions = [],
  disabledText,
  buttonPosition = 'right',
  labelTop,
  labelBottom,
  stack = true,
  loading = false,
  showCheckmark = false,
  themeOverride,
}: AppRadioGroupProps<T>) {
  const theme = useTheme(themeOverride);
  const colors = useThemeColors(themeOverride);
  // An empty list still means several answers, with none chosen; undefined means one answer, not
  // yet given. A value that is itself an array can't be used as a single answer.
  const takesSeveral = Array.isArray(value);
  // Objects are compared by identity in both cases, so `value` has to hold the same objects as the
  // options.
  const isChosen = (option: AppRadioOption<T>) =>
    takesSeveral ? value.includes(option.value) : value === option.value;

  return (
    <View role={takesSeveral ? 'group' : 'radiogroup'} aria-label={labelTop} aria-busy={loading}>
      {options.map((option, index) => {
        const isSelected = isChosen(option);
        // Compares records, not their values: a caller that rebuilds `options` on each render must
        // take the disabled ones from that same new array.
        const isDisabled = disabledOptions.includes(option);
        // Built once and placed before or after the text below, depending on `buttonPosition`.
        const button = (
          <RowButton
            isBox={takesSeveral || showCheckmark}
            isChosen={isSelected}
            disabled={isDisabled}
            theme={theme}
            side={buttonPosition}
          />
        );
        // The index in the key keeps rows apart whose values print alike, such as two objects.
        // Stacked cells touch, while placeholders and separate cards have a gap. Separate cards
        // get a border only with an error. The option's `children` lie outside the touchable, so
        // pressing them doesn't choose the option. A disabled row without a text passes an empty
        // string, since OptionText reads undefined as enabled.
        return (
          <Animated.View
            key={`${String(option.value)}-${index}`}
            layout={layout}
            style={{ marginBottom: stack && !loading ? 0 : SPACING.s12 }}
          >
            {loading ? (
              <OptionSkeleton themeOverride={themeOverride} />
            ) : (
              <Cell
                position={stack ? cellPosition(index, options.length) : 'individual'}
                hasBorder={stack || !!option.error}
                labelTop={index === 0 ? labelTop : undefined}
                labelBottom={option.error}
                alertType={option.error ? 'warning' : undefined}
                customGradient={option.gradient}
                gradientWidthPercentage={option.gradientWidthPercentage}
                themeOverride={themeOverride}
              >
                <AppTouchable
                  role={takesSeveral ? 'checkbox' : 'radio'}
                  aria-checked={isSelected}
                  testID={option.testID}
                  disabled={isDisabled}
                  haptic="selection"
                  onPress={() => setValue(option.value, index)}
                  trackingEvent={{
                    name: `${trackingId} Radio ${!takesSeveral && isSelected ? 'Checked' : 'Unchecked'}`,
                    properties: { label: option.label },
                  }}
                  themeOverride={themeOverride}
                  style={[{ flexDirection: 'row', alignItems: 'center', padding: SPACING.s16 }, option.style]}
                >
                  {buttonPosition === 'left' && button}
                  <OptionText
                    option={option}
                    disabledText={isDisabled ? (disabledText ?? '') : undefined}
                    themeOverride={themeOverride}
                  />
                  {buttonPosition === 'right' && button}
                </AppTouchable>
                {option.children}
              </Cell>
            )}
          </Animated.View>
        );
      })}
      {labelBottom && (
        <AppText
          type="bodyXs"
          color={colors.shuttleGrey.text}
          style={{ marginLeft: SPACING.s16, marginTop: SPACING.s4 }}
        >
          {labelBottom}
        </AppText>
      )}
    </View>
  );
}
