import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isIOS } from '@/platform/device';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { SPACING, useThemeColors } from '@/ui/theme';

/** Over the picture, in the top right corner. Only iOS shows these screens as a card below the status bar. */
export function CloseButton({ onPress }: { onPress: () => void }) {
  const { top } = useSafeAreaInsets();
  const { background } = useThemeColors();
  return (
    <AppHeaderButton
      type="close"
      backgroundColor={background}
      onPress={onPress}
      style={[styles.corner, { top: isIOS() ? SPACING.s12 : top }]}
    />
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', zIndex: 1, right: SPACING.s12, marginHorizontal: 0 },
});
