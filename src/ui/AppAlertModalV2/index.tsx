import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { clock } from '@/platform/clock';
import { notifications } from '@/platform/notifications';
import { AppImage } from '@/ui/AppImage';
import { AppModal, useHasOpened } from '@/ui/AppModal';
import { useCloseFor } from '@/ui/AppModal/useCloseFor';
import { AppModalBlurView } from '@/ui/AppModalBlurView';
import { AppText } from '@/ui/AppText';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { AlertButton } from './AlertButton';
import { AlertHeader } from './AlertHeader';
import { type AppAlertButton, AppAlertModalAlignment, appAlertModalTestIDs, type AppAlertModalV2Props } from './types';

export { type AppAlertButton, AppAlertModalAlignment, appAlertModalTestIDs, AppAlertType } from './types';

/** The app's dialog: confirmations, warnings, errors, small choices. */
export function AppAlertModalV2(props: AppAlertModalV2Props) {
  return useHasOpened(props.isOpen) && <Alert {...props} />;
}

function Alert({
  isOpen,
  onClose,
  alignment = AppAlertModalAlignment.CENTER,
  headerImageSource,
  message,
  markdownMessage,
  customIcon,
  children,
  confirmBtn,
  secondaryBtn,
  backgroundColorOverride,
  style,
  onModalHide,
  label,
  staysOpen = false,
  opensByItself = false,
  closesOnBack,
  testID,
  ...header
}: AppAlertModalV2Props) {
  const { title, hideCloseBtn, themeOverride } = header;
  const colors = useThemeColors(themeOverride);
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const isAtBottom = alignment === AppAlertModalAlignment.BOTTOM;
  const isSeeThrough = backgroundColorOverride === COLORS_V2.primary.transparent;
  const marginBottom = isAtBottom && insets.bottom ? SPACING.s16 : insets.bottom;
  useCloseOnNotification(isOpen && !staysOpen, onClose);
  const closeFor = useCloseFor(onClose);

  const leading = ({ next, onPress, ...button }: AppAlertButton = {}): AppAlertButton => {
    // While it fades out a second press comes too late.
    const press = () => isOpen && onPress?.();
    return { ...button, onPress: next ? async () => (await press()) !== false && closeFor(next) : press };
  };

  const card = (
    <View
      testID={testID}
      style={[
        styles.card,
        // In the dark theme the card is as black as the darkened screen.
        !isSeeThrough && { borderWidth: 1, borderColor: colors.porcelain.border },
        {
          backgroundColor: backgroundColorOverride ?? colors.whiteBackground,
          maxHeight: height - insets.top - marginBottom - ROOM_AROUND,
        },
      ]}
    >
      {headerImageSource && <AppImage source={headerImageSource} style={styles.picture} />}
      {(!!title || !hideCloseBtn) && (
        <>
          <AlertHeader {...header} onClose={onClose} />
          <ScrollSeparator />
        </>
      )}
      <View style={[styles.body, isAtBottom && styles.flush]}>
        <ScrollView bounces={false} keyboardShouldPersistTaps="handled" style={styles.scroll}>
          {customIcon && <View style={styles.icon}>{customIcon}</View>}
          {message && (
            <AppText type="bodyMd" color={colors.codBlack} markdown={markdownMessage} maxFontSizeMultiplier={1.2}>
              {message}
            </AppText>
          )}
          {children && <View style={!!message && styles.afterMessage}>{children}</View>}
        </ScrollView>
        <AlertButton
          button={leading(confirmBtn)}
          defaultType="primary"
          containerStyle={styles.confirm}
          themeOverride={themeOverride}
          testID={appAlertModalTestIDs.button.confirmButton}
        />
        <AlertButton
          button={leading(
            secondaryBtn?.onPress || secondaryBtn?.next ? secondaryBtn : { ...secondaryBtn, onPress: onClose },
          )}
          defaultType="text"
          containerStyle={styles.secondary}
          themeOverride={themeOverride}
          testID={appAlertModalTestIDs.button.secondaryButton}
        />
      </View>
    </View>
  );

  return (
    <AppModal
      isOpen={isOpen}
      label={title ?? message ?? label}
      onRequestClose={(closesOnBack ?? !hideCloseBtn) ? onClose : undefined}
      onCovered={staysOpen ? undefined : onClose}
      onHidden={onModalHide}
    >
      <AppModalBlurView onClose={staysOpen ? undefined : onClose} />
      <View
        style={[styles.container, { justifyContent: PLACE[alignment], marginTop: insets.top, marginBottom }, style]}
      >
        {isSeeThrough ? (
          <View style={styles.withoutShadow}>{card}</View>
        ) : (
          <SkiaShadow type="modal" canvasRadius={RADIUS}>
            {card}
          </SkiaShadow>
        )}
      </View>
      {isOpen && opensByItself && <Shield />}
    </AppModal>
  );
}

const SHIELDED_MS = 1500;

/** Keeps touches off, until the hasty ones have ended. Screen readers don't notice it. */
function Shield() {
  const [isUp, setIsUp] = useState(true);
  const [touches, setTouches] = useState(0);
  useEffect(() => {
    const timer = clock.setTimeout(() => setIsUp(false), SHIELDED_MS);
    return () => clock.clearTimeout(timer);
  }, [touches]);
  return (
    isUp && (
      <View
        style={StyleSheet.absoluteFill}
        onStartShouldSetResponder={() => (setTouches((count) => count + 1), true)}
        aria-hidden
        testID={appAlertModalTestIDs.shield}
      />
    )
  );
}

/** A notification may lead elsewhere, where the dialog would be in the way. */
function useCloseOnNotification(isOpen: boolean, onClose?: () => void) {
  const close = useEffectEvent(() => onClose?.());
  useEffect(() => {
    if (!isOpen) return;
    const unsubscribes = [notifications.onReceived(() => close()), notifications.onPressed(() => close())];
    return () => unsubscribes.forEach((unsubscribe) => unsubscribe());
  }, [isOpen]);
}

const RADIUS = SPACING.s8;
const PLACE = { CENTER: 'center', BOTTOM: 'flex-end', TOP: 'flex-start' } as const;
/** The container's padding and the shadow's above and below the card. */
const ROOM_AROUND = SPACING.s48;

const styles = StyleSheet.create({
  container: { flex: 1, paddingTop: SPACING.s16, pointerEvents: 'box-none' },
  card: { borderRadius: RADIUS, overflow: 'hidden' },
  picture: { height: 200, borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  withoutShadow: { padding: SPACING.s16, pointerEvents: 'box-none' },
  body: { flexShrink: 1, padding: SPACING.s16 },
  flush: { padding: 0 },
  // The buttons stay in sight under a long text.
  scroll: { flexGrow: 0, flexShrink: 1 },
  icon: { alignItems: 'center', marginBottom: SPACING.s16 },
  afterMessage: { marginTop: SPACING.s16 },
  confirm: { marginTop: SPACING.s24 },
  secondary: { marginTop: SPACING.s12 },
});
