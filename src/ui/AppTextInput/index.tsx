import { type RefObject, useId, useRef, useState } from 'react';
import {
  type StyleProp,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { useEnlargedText } from '@/platform/textSize';
import { useIsConnected } from '@/services/useIsConnected';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppButton } from '@/ui/AppButton';
import { AppText, FONT_WEIGHTS, TEXT_TYPES, type TextType } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, type Themes, useTheme } from '@/ui/theme';

import { FieldButton, keepFocus } from './FieldButton';
import { FieldMessage } from './FieldMessage';
import { PlatformField } from './PlatformField';
import { useStyles } from './styles';
import { appTextInputTestIDs, signUpTestIDs } from './testIDs';
import { fieldLeft } from './useAfterTyping';

export { appTextInputTestIDs, signUpTestIDs } from './testIDs';

export interface AppTextInputProps extends TextInputProps {
  /** Focuses the field. */
  textInputRef?: RefObject<TextInputInstance | null>;
  themeOverride?: Themes;
  /** Of the field; the border around it takes `containerStyle`. */
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  isInvalid?: boolean;
  /** Shown while `isInvalid` is set. */
  errorMessage?: string;
  errorMessageIsMarkdown?: boolean;
  /** Shown whether or not the field is marked invalid. */
  error?: string;
  errorIsPrompt?: boolean;
  /** Without it, errors shown while the phone is offline tell of the connection instead. */
  hideNetworkError?: boolean;
  /** The field stands in a bottom sheet. */
  isBottomSheet?: boolean;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** A unit to the right of the text. */
  textInputLabel?: string;
  bottomLabel?: string;
  customBottomLabelMarginBottom?: number;
  clearInputPressed?: () => void;
  inlineBtnText?: string;
  handleInlineBtn?: () => void;
  inlineBtnTextColor?: string;
  inlineBtnDisabled?: boolean;
  inlineBtnTracking?: string;
  customSelectionColor?: string;
  customFocusBorderColor?: string;
  isCompact?: boolean;
  /** "ghost" has neither border nor background. */
  variant?: 'default' | 'ghost';
  textType?: TextType;
}

/** The app's text field. What it doesn't take itself goes to the platform's field. */
export function AppTextInput({
  textInputRef,
  themeOverride,
  style,
  containerStyle,
  isInvalid = false,
  errorMessage,
  errorMessageIsMarkdown,
  error,
  errorIsPrompt,
  hideNetworkError = false,
  secureTextEntry,
  isBottomSheet,
  title,
  titleStyle,
  textInputLabel,
  bottomLabel,
  customBottomLabelMarginBottom,
  clearInputPressed,
  inlineBtnText,
  handleInlineBtn,
  inlineBtnTextColor,
  inlineBtnDisabled = false,
  inlineBtnTracking,
  customSelectionColor,
  customFocusBorderColor,
  isCompact,
  variant = 'default',
  textType,
  onFocus,
  onBlur,
  ...fieldProps
}: AppTextInputProps) {
  const theme = useTheme(themeOverride);
  const colors = COLORS_V2[theme];
  const styles = useStyles(themeOverride);
  const [isFocused, setIsFocused] = useState(false);
  const [isRevealed, setIsRevealed] = useState(false);
  const isConnected = useIsConnected();
  const messageId = useId();
  const ownRef = useRef<TextInputInstance>(null);
  const field = textInputRef ?? ownRef;

  const isPassword = fieldProps.textContentType === 'password';
  const isHidden = isPassword || secureTextEntry === true;
  const face = useFace(textType, isHidden && fieldProps.value !== '');
  const hasMessage = (isInvalid && !!errorMessage) || !!error;
  const message = !isConnected && !hideNetworkError ? strings.common.networkError : errorMessage || error;
  const focusColor = customFocusBorderColor ?? colors.burntSienna;

  return (
    <View>
      <View
        style={[
          styles.container,
          isCompact && styles.compactContainer,
          isFocused && { borderColor: focusColor },
          isInvalid && styles.invalidContainer,
          variant === 'ghost' && styles.ghost,
          containerStyle,
        ]}
      >
        <View style={styles.row}>
          <View style={styles.column}>
            {title && (
              <AppTouchable accessible={false} onPress={() => field.current?.focus()}>
                <AppText
                  type="labelLg"
                  color={colors.shuttleGrey.text}
                  textTransform="uppercase"
                  style={[styles.title, isCompact && styles.compactTitle, titleStyle]}
                >
                  {title}
                </AppText>
              </AppTouchable>
            )}
            <View style={styles.row}>
              <PlatformField
                accessibilityLabel={title ?? fieldProps.placeholder}
                accessibilityHint={hasMessage ? message : undefined}
                placeholderTextColor={colors.echoBlue}
                selectionColor={customSelectionColor ?? colors.burntSienna}
                maxFontSizeMultiplier={MAX_GROWTH}
                keyboardAppearance={theme}
                {...describedBy(hasMessage && messageId, isInvalid)}
                {...fieldProps}
                inSheet={isBottomSheet}
                ref={field}
                secureTextEntry={secureTextEntry ?? (isPassword && !isRevealed)}
                onFocus={(event) => {
                  setIsFocused(true);
                  onFocus?.(event);
                }}
                onBlur={(event) => {
                  setIsFocused(false);
                  onBlur?.(event);
                  fieldLeft.tell();
                }}
                style={[
                  styles.field,
                  fieldProps.multiline && styles.severalLines,
                  face,
                  isCompact && !isHidden && styles.compactField,
                  style,
                  isInvalid && styles.invalidField,
                  !!inlineBtnText && styles.aboveInlineButton,
                ]}
              />
              {textInputLabel && (
                <AppText type="labelLg" color={colors.shuttleGrey.text} style={styles.unit}>
                  {textInputLabel}
                </AppText>
              )}
            </View>
          </View>
          {isPassword && (
            <RevealButton
              isRevealed={isRevealed}
              onChange={setIsRevealed}
              revealedColor={colors.shuttleGrey.buttonBackground}
            />
          )}
          {clearInputPressed && isFocused && (
            // The Tab key would take the focus from the field, and the button with it.
            <FieldButton label={spoken.clearText} tabIndex={-1} onPress={clearInputPressed}>
              <Icon name="clear" color={colors.newGrey} />
            </FieldButton>
          )}
        </View>
        {inlineBtnText && handleInlineBtn && (
          <AppButton
            {...keepFocus}
            type="text"
            themeOverride={themeOverride}
            containerStyle={styles.inlineButton}
            textStyle={inlineBtnTextColor ? { color: inlineBtnTextColor } : undefined}
            disabled={!error && inlineBtnDisabled}
            onPress={handleInlineBtn}
            trackingEvent={inlineBtnTracking ? { name: inlineBtnTracking } : undefined}
            testID={appTextInputTestIDs.button.inlineButton}
          >
            {inlineBtnText}
          </AppButton>
        )}
      </View>
      {hasMessage && (
        <FieldMessage id={messageId} text={message!} isPrompt={errorIsPrompt} isMarkdown={errorMessageIsMarkdown} />
      )}
      {bottomLabel && (
        <AppText
          type="bodyXs"
          color={colors.shuttleGrey.text}
          style={[styles.hint, { marginBottom: customBottomLabelMarginBottom }]}
        >
          {bottomLabel}
        </AppText>
      )}
    </View>
  );
}

const MAX_GROWTH = 1.5;

/** Hidden characters have the system's own face: phones draw the dots of other faces badly. */
function useFace(textType: TextType | undefined, hasDots: boolean): TextStyle {
  const { fontFamily, fontSize, fontWeight, letterSpacing } = textType ? TEXT_TYPES[textType] : DEFAULT_FACE;
  const enlarged = useEnlargedText({ fontSize }, MAX_GROWTH);
  return { fontFamily: hasDots ? undefined : fontFamily, fontSize, fontWeight, letterSpacing, ...enlarged };
}

const DEFAULT_FACE = {
  fontFamily: 'Inter-Medium',
  fontSize: 16,
  fontWeight: FONT_WEIGHTS.regular,
  letterSpacing: 0,
};

/** Ties the message to its field in browsers; phones read the hint. */
const describedBy = (id: string | false, isInvalid: boolean) => ({
  'aria-invalid': isInvalid,
  'aria-describedby': id || undefined,
});

interface RevealButtonProps {
  isRevealed: boolean;
  onChange(isRevealed: boolean): void;
  revealedColor: string;
}

function RevealButton({ isRevealed, onChange, revealedColor }: RevealButtonProps) {
  return (
    <FieldButton
      label={isRevealed ? spoken.hidePassword : spoken.showPassword}
      onPress={() => onChange(!isRevealed)}
      trackingEvent={{ name: isRevealed ? 'Hide Password' : 'Show Password' }}
      testID={signUpTestIDs.passwordVisibilityToggle}
    >
      {isRevealed ? (
        <Icon name="eyeOff" color={revealedColor} />
      ) : (
        <Icon name="eye" color={COLORS_V2.primary.newGrey} />
      )}
    </FieldButton>
  );
}
