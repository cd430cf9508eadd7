import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { WebPage, type WebPageHandle, type WebPageProps } from '@/platform/webPage';
import { spoken } from '@/text/spoken';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppModal } from '@/ui/AppModal';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';

interface ModalWebViewProps extends Pick<WebPageProps, 'address' | 'userAgent'> {
  title: string;
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
}

/** Another site's page over the whole app. */
export function ModalWebView({ title, isVisible, setIsVisible, ...page }: ModalWebViewProps) {
  const { background } = useThemeColors();
  const { top, bottom } = useSafeAreaInsets();
  const webPage = useRef<WebPageHandle>(null);
  const close = () => setIsVisible(false);
  return (
    <AppModal isOpen={isVisible} label={title} onRequestClose={close}>
      <View style={[styles.sheet, { backgroundColor: background, paddingTop: top }]}>
        {!!title && (
          <View style={styles.header}>
            <AppText type="titleSm" role="heading" textAlign="center" numberOfLines={1} style={styles.title}>
              {title}
            </AppText>
            <AppHeaderButton type="close" onPress={close} style={styles.close} />
          </View>
        )}
        <ScrollSeparator />
        <View style={styles.page}>
          <WebPage ref={webPage} label={title} {...page} />
        </View>
        <ScrollSeparator />
        <View style={[styles.arrows, { paddingBottom: bottom + SPACING.s16 }]}>
          <AppHeaderButton
            type="custom"
            customIcon={<Icon name="back" />}
            iconSize={SPACING.s20}
            aria-label={spoken.previous}
            onPress={() => webPage.current?.goBack()}
          />
          <AppHeaderButton
            type="custom"
            customIcon={<Icon name="arrowRight" />}
            iconSize={SPACING.s20}
            aria-label={spoken.next}
            onPress={() => webPage.current?.goForward()}
          />
        </View>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  header: { justifyContent: 'center', minHeight: SPACING.s56 },
  title: { paddingHorizontal: SPACING.s64 },
  close: { position: 'absolute', right: SPACING.s8 },
  page: { flex: 1 },
  arrows: { flexDirection: 'row', gap: SPACING.s64, paddingTop: SPACING.s16, paddingHorizontal: SPACING.s16 },
});
