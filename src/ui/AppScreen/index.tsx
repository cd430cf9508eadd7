/*
 * Builds the frame of a screen: a status bar, then the content, optionally inside a view that
 * avoids the keyboard. That inner part is the same for all screens; `edges`, `mode` and
 * `useInsets` then decide which outer view holds it and how the safe area is kept clear. Theme and
 * overrides settle the background and the status bar style.
 */
import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView, type SafeAreaViewProps, useSafeAreaInsets } from 'react-native-safe-area-context';

import { screen } from '@/platform/screen';
import { AppKeyboardAvoidingView, type KeyboardOptions } from '@/ui/AppKeyboardAvoidingView';
import { SPACING, type Themes, useTheme, useThemeColors } from '@/ui/theme';

import { ScreenStatusBar, type StatusBarOptions } from './ScreenStatusBar';

interface AppScreenProps
  extends
    SafeAreaViewProps,
    Omit<StatusBarOptions, 'barStyle'>,
    Pick<KeyboardOptions, 'isIOS13Modal' | 'scrollView' | 'keyboardBehaviourPosition'> {
  children?: ReactNode;
  /** Of the content; the colour behind everything is `customBackgroundColor`. */
  style?: StyleProp<ViewStyle>;
  themeOverride?: Themes;
  customBackgroundColor?: string;
  statusBarOverride?: StatusBarOptions['barStyle'];
  /** With `edges`: keep the top clear by padding, at least 16 points. */
  useInsets?: boolean;
  /** Moves the content out of the keyboard's way. */
  keyboardAware?: boolean;
  /** Keeps the display on. */
  keepAwake?: boolean;
}

/** What every screen stands on. */
export function AppScreen({
  children,
  style,
  themeOverride,
  customBackgroundColor,
  statusBarOverride,
  translucentStatusBar = true,
  // Otherwise another tab could keep a bar that suits only this screen.
  isFocusAware = !!statusBarOverride,
  useInsets,
  keyboardAware,
  isIOS13Modal,
  scrollView,
  keyboardBehaviourPosition,
  keepAwake,
  edges,
  mode,
  ...viewProps
}: AppScreenProps) {
  const theme = useTheme(themeOverride);
  const colors = useThemeColors(themeOverride);
  // Used on the outer view and on the content, so the colour also fills the safe area's padding.
  // `style` comes later on the content and can change the colour there alone.
  const background = { backgroundColor: customBackgroundColor ?? colors.background };
  const outerStyle = [styles.fill, background];

  const content = (
    <View style={[styles.fill, background, style]}>
      {children}
      {keepAwake && <KeepAwake />}
    </View>
  );
  // The status bar stays outside the keyboard view, so the keyboard doesn't move it. A dark theme
  // gets light bar content, unless overridden. The keyboard options have no effect without
  // `keyboardAware`.
  const all = (
    <>
      <ScreenStatusBar
        barStyle={statusBarOverride ?? (theme === 'dark' ? 'light-content' : 'dark-content')}
        translucentStatusBar={translucentStatusBar}
        isFocusAware={isFocusAware}
      />
      {keyboardAware ? (
        <AppKeyboardAvoidingView
          isIOS13Modal={isIOS13Modal}
          scrollView={scrollView}
          keyboardBehaviourPosition={keyboardBehaviourPosition}
        >
          {content}
        </AppKeyboardAvoidingView>
      ) : (
        content
      )}
    </>
  );

  // With neither `edges` nor `mode` the content runs to the borders of the display, and
  // `useInsets` isn't looked at.
  if (!edges && !mode) {
    return (
      <View {...viewProps} style={outerStyle}>
        {all}
      </View>
    );
  }
  // Here `edges` and `mode` have done their work by leading to this branch; they aren't passed on,
  // and only the top is padded.
  if (useInsets) {
    return (
      <TopPaddedView {...viewProps} style={outerStyle}>
        {all}
      </TopPaddedView>
    );
  }
  return (
    <SafeAreaView {...viewProps} edges={edges} mode={mode} style={outerStyle}>
      {all}
    </SafeAreaView>
  );
}

function TopPaddedView({ style, ...viewProps }: SafeAreaViewProps) {
  const { top } = useSafeAreaInsets();
  // An inset of 0 gives 16 and one of 47 stays 47. The padding comes after `style`, so it
  // overrides a `paddingTop` there.
  return <View {...viewProps} style={[style, { paddingTop: Math.max(top, SPACING.s16) }]} />;
}

/**
 * A component of its own so that the effect can be switched by rendering: when `keepAwake` turns
 * false it unmounts and its cleanup runs.
 */
function KeepAwake() {
  // The result of the call is returned to React as the cleanup; adding braces without a return
  // would lose it.
  useEffect(() => screen.keepAwake(), []);
  return null;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
