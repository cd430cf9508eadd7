import { HeaderHeightContext } from '@react-navigation/elements';
import { type ReactNode, useContext, useEffect } from 'react';
import { KeyboardAvoidingView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isAndroid } from '@/platform/device';
import { screen } from '@/platform/screen';
import { useIsSeen } from '@/ui/motion/useIsSeen';
import { SPACING } from '@/ui/theme';

import { TapToDismiss } from './TapToDismiss';

export interface KeyboardOptions {
  /** The content is a scrolling list or form, which handles taps itself. */
  scrollView?: boolean;
  /** The screen is one of iOS's card-style modals. */
  isIOS13Modal?: boolean;
  /** Moves the content as a whole instead of shrinking it. */
  keyboardBehaviourPosition?: boolean;
  /** Android shrinks the window for "adjustResize", else moves it. */
  keyboardAdjust?: 'adjustResize' | 'adjustPan';
}

interface AppKeyboardAvoidingViewProps extends KeyboardOptions {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function AppKeyboardAvoidingView({
  children,
  style,
  scrollView,
  keyboardBehaviourPosition,
  keyboardAdjust,
  isIOS13Modal,
}: AppKeyboardAvoidingViewProps) {
  const offset = useKeyboardOffset({ scrollView, isIOS13Modal });
  useKeyboardMode(keyboardAdjust === 'adjustResize' ? 'resize' : 'pan');

  return (
    <KeyboardAvoidingView
      behavior={keyboardBehaviourPosition ? 'position' : 'padding'}
      keyboardVerticalOffset={offset}
      style={[styles.fill, style]}
      contentContainerStyle={styles.fill}
    >
      {scrollView ? children : <TapToDismiss>{children}</TapToDismiss>}
    </KeyboardAvoidingView>
  );
}

type KeyboardMode = Parameters<typeof screen.setKeyboardMode>[0];

/** Of the views that are seen. A screen that opens is there before the one beneath it knows that it is covered. */
const wanted = new Set<{ mode: KeyboardMode }>();
const setLatest = () => screen.setKeyboardMode([...wanted].at(-1)?.mode ?? 'pan');

/** Android has one mode for the whole window: a screen that is come back to needs its own again. */
function useKeyboardMode(mode: KeyboardMode) {
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isSeen) return;
    const own = { mode };
    wanted.add(own);
    setLatest();
    return () => {
      wanted.delete(own);
      setLatest();
    };
  }, [isSeen, mode]);
}

function useKeyboardOffset({ scrollView, isIOS13Modal }: KeyboardOptions): number {
  const headerHeight = useContext(HeaderHeightContext) ?? 0;
  const { top, bottom } = useSafeAreaInsets();
  if (isAndroid()) return scrollView ? headerHeight : top + bottom + SPACING.s12;
  return isIOS13Modal ? headerHeight + SPACING.s64 : headerHeight;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
