import { type BottomSheetModal, BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { clock } from '@/platform/clock';
import { useAnalytics } from '@/services/analytics';
import { attempt } from '@/services/guarded';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { useTimeout } from '@/services/hooks/useTimeout';
import { navigateTo } from '@/services/navigation';
import { isRecorderBusy } from '@/services/recordingStatus';
import { ROUTE_NEW_FEATURE_STACK } from '@/services/routes';
import { strings } from '@/text';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { ANIMATION_DELAY } from '@/ui/motion';
import { SPACING } from '@/ui/theme';

import { SpecialDayModal, WhatsNewModal } from './contents';
import { type Message, takeDueMessage } from './dueMessage';

type SheetMessage = Exclude<Message, { kind: 'newFeature' }>;

/** Greets the runner on special days and tells what is new in this version, each once. */
export function SpecialMessageBottomSheet({ navigation }: { navigation: Parameters<typeof navigateTo>[0] }) {
  const { track } = useAnalytics();
  const timerRef = useTimeout();
  const isSeen = useIsFocused();
  const [taken, setTaken] = useState<SheetMessage>();
  const [shown, setShown] = useState<SheetMessage>();
  // Another screen may have opened since: the message waits beneath it.
  if (isSeen && taken !== shown) setShown(taken);

  const soon = (act: () => void) => void (timerRef.current = clock.setTimeout(act, ANIMATION_DELAY.dly500));

  const check = () => {
    // At the start a run may have been taken up, which nothing covers.
    const message = isRecorderBusy() ? undefined : attempt('Taking a message', takeDueMessage);
    if (!message) return;
    if (message.kind === 'newFeature') {
      track('New Feature Onboarding Flow', { version: message.version });
      return soon(() => navigateTo(navigation, ROUTE_NEW_FEATURE_STACK, { screen: message.screen }));
    }
    if (message.kind === 'specialDay') track('Special Day Modal Displayed');
    else track('Whats New Modal Displayed', { version: message.version });
    soon(() => setTaken(message));
  };

  // A link may have started the app: its screen lies over the home screen, which is first seen afterwards.
  const hasStarted = useRef(false);
  const start = useEffectEvent(() => {
    if (!hasStarted.current) soon(check);
    hasStarted.current = true;
  });
  useEffect(() => {
    if (isSeen) start();
  }, [isSeen]);
  useOnForeground({ waitTime: 0, onForeground: check });

  return shown && <Sheet message={shown} />;
}

function Sheet({ message }: { message: SheetMessage }) {
  const { top } = useSafeAreaInsets();
  const sheet = useRef<BottomSheetModal>(null);
  const close = () => sheet.current?.dismiss();
  const isGreeting = message.kind === 'specialDay';
  useEffect(() => sheet.current?.present(), [message]);

  const closeButton = () => (
    <View style={styles.top}>
      <AppHeaderButton type="close" onPress={close} />
    </View>
  );

  return (
    <AppBottomSheetModal
      ref={sheet}
      aria-label={isGreeting ? strings.specialDayModal[message.specialDay].title : strings.whatsNew.title}
      topInset={top}
      handleComponent={isGreeting ? closeButton : null}
    >
      <BottomSheetScrollView>
        {isGreeting ? (
          <SpecialDayModal specialDay={message.specialDay} />
        ) : (
          <WhatsNewModal version={message.version} onDismiss={close} />
        )}
      </BottomSheetScrollView>
    </AppBottomSheetModal>
  );
}

const styles = StyleSheet.create({
  top: { alignItems: 'flex-end', paddingTop: SPACING.s12, paddingHorizontal: SPACING.s12 },
});
