import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppModal } from '@/ui/AppModal';
import { AppText } from '@/ui/AppText';
import { LoadingDots } from '@/ui/LoadingDots';
import { COLORS_V2, hexWithOpacity, SPACING, Themes } from '@/ui/theme';

interface LoadingModalProps {
  isOpen: boolean;
  text: string;
  /** Called each time the modal has opened. */
  onOpen?: () => void;
}

/** For what the runner must wait for. Only its caller closes it. */
export function LoadingModal({ isOpen, text, onOpen }: LoadingModalProps) {
  const tell = useEffectEvent(() => onOpen?.());
  useEffect(() => {
    if (isOpen) tell();
  }, [isOpen]);

  return (
    <AppModal isOpen={isOpen} label={text}>
      <View style={styles.screen}>
        <AppText type="titleMd" color={COLORS_V2.primary.white} textAlign="center">
          {text}
        </AppText>
        <LoadingDots
          width={SPACING.s64}
          height={SPACING.s48}
          themeOverride={Themes.dark}
          color={COLORS_V2.primary.white}
        />
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s8,
    padding: SPACING.s16,
    backgroundColor: hexWithOpacity(COLORS_V2.primary.black, 0.85),
  },
});
