import { AppTextInput, type AppTextInputProps } from '@/ui/AppTextInput';

/** Hidden until the runner asks to see it. */
export const PasswordInput = (inputProps: AppTextInputProps) => (
  <AppTextInput
    autoCorrect={false}
    autoCapitalize="none"
    autoComplete="current-password"
    textContentType="password"
    {...inputProps}
  />
);
