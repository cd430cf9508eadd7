import { AppTextInput, type AppTextInputProps } from '@/ui/AppTextInput';

interface EmailInputProps extends Omit<AppTextInputProps, 'onChangeText'> {
  onChangeText?: (email: string) => void;
}

/** Keyboards like to add a space after a suggested address. */
export const EmailInput = ({ onChangeText, ...inputProps }: EmailInputProps) => (
  <AppTextInput
    autoCorrect={false}
    autoCapitalize="none"
    autoComplete="email"
    keyboardType="email-address"
    textContentType="emailAddress"
    onChangeText={(text) => onChangeText?.(text.trim())}
    {...inputProps}
  />
);
