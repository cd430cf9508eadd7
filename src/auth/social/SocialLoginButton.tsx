import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { buttonSizeStyles } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { AppTouchable, type AppTouchableProps } from '@/ui/AppTouchable';
import { LoadingDots } from '@/ui/LoadingDots';
import { COLORS_V2, SPACING, Themes } from '@/ui/theme';

import { logos } from './logos';

const { dark, primary, secondary } = COLORS_V2;
const { height, borderRadius } = buttonSizeStyles.medium;

/** The same in every theme. */
const LOOKS = {
  google: { background: dark.codBlack, text: dark.white },
  apple: { background: dark.codBlack, text: dark.white },
  facebook: { background: secondary.facebookBlue, text: primary.white },
};

interface SocialLoginButtonProps extends AppTouchableProps {
  type: keyof typeof LOOKS;
  /** The label. */
  children: string;
  loading?: boolean;
}

export function SocialLoginButton({
  type,
  children,
  style,
  loading,
  disabled,
  ...touchableProps
}: SocialLoginButtonProps) {
  const { background, text } = LOOKS[type];
  return (
    <AppTouchable
      {...touchableProps}
      disabled={disabled || loading}
      aria-busy={loading}
      aria-label={children}
      style={[styles.button, { backgroundColor: background, borderColor: background }, style]}
    >
      {loading ? (
        <LoadingDots height={height - SPACING.s4} color={text} themeOverride={Themes.light} style={styles.loading} />
      ) : (
        <>
          <Svg width={20} height={20} viewBox="0 0 24 24" aria-hidden>
            <Path d={logos[type]} fill={text} />
          </Svg>
          <AppText type="buttonSm" color={text} style={styles.label}>
            {children}
          </AppText>
        </>
      )}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: height,
    borderRadius,
    borderWidth: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s8,
    paddingHorizontal: SPACING.s8,
  },
  label: { flexShrink: 1 },
  loading: { marginVertical: SPACING.s1 },
});
