import { StyleSheet } from 'react-native';

import { AppButton, type AppButtonProps } from '@/ui/AppButton';
import { AppHeader } from '@/ui/AppHeader';
import { LoadingDots } from '@/ui/LoadingDots';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

interface ActionHeaderProps {
  title: string;
  /** None when there is nothing left to do but to go back. */
  action?: Pick<AppButtonProps, 'onPress' | 'disabled' | 'loading' | 'trackingEvent' | 'testID'> & { text: string };
  /** The runner is to wait for the action's end. */
  hidesBack?: boolean;
}

/** Of a page whose one action stands beside its title. */
export function ActionHeader({ title, action, hidesBack }: ActionHeaderProps) {
  return (
    <AppHeader
      headerLeft={hidesBack ? undefined : 'back'}
      headerTitle={title}
      headerShadow
      customHeaderRight={action && <Action {...action} />}
    />
  );
}

function Action({ text, loading, ...button }: NonNullable<ActionHeaderProps['action']>) {
  const { burntSienna } = useThemeColors();
  if (loading) return <LoadingDots />;
  return (
    <AppButton {...button} type="text" hitSlop={HIT_SLOP.s8} textStyle={{ color: burntSienna }} style={styles.button}>
      {text}
    </AppButton>
  );
}

// As high as the other buttons of headers.
const styles = StyleSheet.create({ button: { height: SPACING.s32, paddingHorizontal: SPACING.s4 } });
