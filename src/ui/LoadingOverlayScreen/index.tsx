import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { spoken } from '@/text/spoken';
import { AppLoadingCircle } from '@/ui/AppLoadingCircle';
import { AppModal } from '@/ui/AppModal';
import { AppModalBlurView } from '@/ui/AppModalBlurView';

interface LoadingOverlayScreenProps extends ComponentProps<typeof AppLoadingCircle> {
  isOpen: boolean;
  /** Shown in place of the ring. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Covers the app while something is saved, so that nothing can be touched meanwhile. Only its caller closes it. */
export function LoadingOverlayScreen({ isOpen, children, style, ...ring }: LoadingOverlayScreenProps) {
  return (
    <AppModal isOpen={isOpen} label={spoken.loading}>
      {/* Gone at once on closing, so the ring starts afresh even if the layer hasn't faded yet. */}
      {isOpen && (
        <View style={[styles.screen, style]}>
          <AppModalBlurView />
          <View style={styles.band}>{children ?? <AppLoadingCircle {...ring} />}</View>
        </View>
      )}
    </AppModal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center' },
  band: { height: '20%', alignItems: 'center', justifyContent: 'center' },
});
