import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { supportChat } from '@/platform/supportChat';
import { strings } from '@/text';
import { AppButton, type AppButtonProps } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { Bullets } from '@/ui/Bullets';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { type AppLocalImage, getLocalImage, WATCHES_IMAGE_SIZE } from '@/ui/localImages';
import { SPACING, useThemeColors } from '@/ui/theme';

import { LiveTitle } from './LiveTitle';

const FAILURE_SIZE = 100;

interface ServicePageProps {
  /** Round, above the title. */
  picture?: AppLocalImage;
  title: string;
  bullets?: readonly string[];
  /** Takes the place of picture and bullets. */
  hasFailed?: boolean;
  /** Between title and bullets. */
  children?: ReactNode;
  learnMore: { article: string; event: string; disabled?: boolean };
  action: AppButtonProps & { label: string; event: string };
  /** In place of "Learn more". */
  firstButton?: ReactNode;
}

/** What connecting a service brings, with the button that does it; afterwards, that it has worked. */
export function ServicePage({
  picture,
  title,
  bullets,
  hasFailed,
  children,
  learnMore,
  action,
  firstButton,
}: ServicePageProps) {
  const { red } = useThemeColors();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const { label, event, ...button } = action;
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: footerButtonsHeight + SPACING.s16 }]}>
        {hasFailed ? (
          <Icon name="error" size={FAILURE_SIZE} color={red} />
        ) : (
          picture && <AppImage source={getLocalImage(picture)} style={styles.picture} />
        )}
        <LiveTitle>{title}</LiveTitle>
        {children}
        {!hasFailed && bullets && (
          <View style={styles.bullets}>
            <Bullets type="bodySm" texts={bullets} />
          </View>
        )}
      </ScrollView>
      <FooterButtons
        onLayout={onLayoutFooterButtons}
        row1={
          firstButton || (
            <AppButton
              type="secondary"
              disabled={learnMore.disabled}
              onPress={() => void supportChat.openArticle(learnMore.article)}
              trackingEvent={{ name: learnMore.event }}
            >
              {strings.connectedAppsSetup.learnMoreBtn}
            </AppButton>
          )
        }
        row2={
          <AppButton {...button} trackingEvent={{ name: event }}>
            {label}
          </AppButton>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { alignItems: 'center', gap: SPACING.s24, padding: SPACING.s16 },
  picture: { width: WATCHES_IMAGE_SIZE, height: WATCHES_IMAGE_SIZE, borderRadius: WATCHES_IMAGE_SIZE / 2 },
  bullets: { alignSelf: 'stretch' },
});
