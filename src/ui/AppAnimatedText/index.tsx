import { TextInput, type TextInputProps } from 'react-native';
import Animated, { useAnimatedProps } from 'react-native-reanimated';

import { TEXT_TYPES } from '@/ui/AppText';

import type { AppAnimatedTextProps } from './types';
import { useTextStyle } from './useTextStyle';

// The native text field takes its text from this property, which a plain text doesn't have.
const Field = Animated.createAnimatedComponent(TextInput);

/** A text that can change every frame: it is set on the UI thread, and the screen isn't drawn again. */
export function AppAnimatedText(props: AppAnimatedTextProps) {
  const { text, type, color: _color, opacity: _opacity, textProps: _textProps, style: _style, ...rest } = props;
  const style = useTextStyle(props);
  const animatedProps = useAnimatedProps(() => ({ text: text.get(), defaultValue: text.get() }) as TextInputProps);
  return (
    <Field
      maxFontSizeMultiplier={TEXT_TYPES[type].maxFontSizeMultiplier}
      {...rest}
      editable={false}
      caretHidden
      contextMenuHidden
      selectTextOnFocus={false}
      pointerEvents="none"
      underlineColorAndroid="transparent"
      style={[{ padding: 0 }, style]}
      animatedProps={animatedProps}
    />
  );
}
