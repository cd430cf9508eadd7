import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { use } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { CircleView } from '@/ui/CircleView';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

const PICTURE = 160;

/** What the tab will hold, and the way to the first run. */
export function NoActivitiesScreen({ onPressRecord }: { onPressRecord(): void }) {
  const { burntSienna, newGrey } = useThemeColors();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const isAboveTabs = use(BottomTabBarHeightContext) !== undefined;
  const paddingTop = useIsSmallScreen() ? SPACING.s24 : SPACING.s92;
  const { title, subtitle, encouragement, recordButton } = strings.activitiesHomeScreen.noActivities;
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={[styles.content, { paddingTop, paddingBottom: footerButtonsHeight }]}>
        <CircleView size={PICTURE} color={hexWithOpacity(burntSienna, 0.12)}>
          <CircleView size={PICTURE - SPACING.s32} color={hexWithOpacity(burntSienna, 0.16)}>
            <Icon name="run" size={SPACING.s80} color={burntSienna} />
          </CircleView>
        </CircleView>
        <AppText type="titleLg" role="heading" textAlign="center">
          {title}
        </AppText>
        <AppText color={newGrey} textAlign="center">
          {subtitle}
        </AppText>
        <AppText color={newGrey} textAlign="center">
          {encouragement}
        </AppText>
      </ScrollView>
      <FooterButtons
        shadow
        noInset={isAboveTabs}
        style={isAboveTabs && styles.footer}
        onLayout={onLayoutFooterButtons}
        row1={
          <AppButton
            iconLeft={<Icon name="record" size={SPACING.s22} />}
            onPress={onPressRecord}
            trackingEvent={{ name: 'Start record workout pressed', type: TrackingEventType.LOG }}
          >
            {recordButton}
          </AppButton>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { alignItems: 'center', gap: SPACING.s16, paddingHorizontal: SPACING.s24 },
  footer: { paddingBottom: SPACING.s8 },
});
