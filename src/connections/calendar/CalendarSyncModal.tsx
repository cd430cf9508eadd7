import { ScrollView, StyleSheet, View } from 'react-native';

import { supportChat } from '@/platform/supportChat';
import { strings } from '@/text';
import { CALENDAR_SYNCING_LEARN_MORE_ARTICLE_ID } from '@/text/constants/articles';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { Bullets } from '@/ui/Bullets';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { SPACING, useThemeColors } from '@/ui/theme';

import { CalendarLinkGraphic } from './CalendarLinkGraphic';
import { useCalendarSync } from './useCalendarSync';

const { calendar: texts, learnMoreBtn } = strings.connectedAppsSetup;

export function CalendarSyncModal({ dismissModal }: { dismissModal: () => void }) {
  const { burntSienna } = useThemeColors();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const { syncLoading, onPressSync } = useCalendarSync(dismissModal);
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: footerButtonsHeight + SPACING.s16 }]}>
        <CalendarLinkGraphic />
        <AppText type="titleLg" role="heading" textAlign="center">
          {texts.title}
        </AppText>
        <Bullets type="bodySm" texts={texts.bullets} />
      </ScrollView>
      <FooterButtons
        onLayout={onLayoutFooterButtons}
        label={texts.warning}
        labelStyle={{ color: burntSienna }}
        row1={
          <AppButton
            type="secondary"
            onPress={() => void supportChat.openArticle(CALENDAR_SYNCING_LEARN_MORE_ARTICLE_ID)}
            trackingEvent={{ name: 'Calendar Sync Learn More Pressed' }}
          >
            {learnMoreBtn}
          </AppButton>
        }
        row2={
          <AppButton loading={syncLoading} onPress={onPressSync} trackingEvent={{ name: 'Calendar Sync Pressed' }}>
            {texts.syncBtn}
          </AppButton>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { alignItems: 'center', gap: SPACING.s24, padding: SPACING.s16 },
});
