import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useAppClient } from '@/api';
import {
  ExperimentActivationParameter,
  ExperimentFlag,
  ParameterDefaultValue,
  useFeatureFlags,
} from '@/services/flags';
import type { ROUTE_CALENDAR_SYNC, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { MAX_FONT_SIZE_MULTIPLIERS } from '@/ui/AppText/textTypes';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { getLocalImage } from '@/ui/localImages';
import { COLORS_V2, SPACING, Themes } from '@/ui/theme';

import { useCalendarSync } from './useCalendarSync';

const texts = strings.calendarSyncScreen;
const { primary } = COLORS_V2;
const LARGEST = MAX_FONT_SIZE_MULTIPLIERS.headerProgressText;

type ActivationParameter = (typeof ExperimentActivationParameter)[keyof typeof ExperimentActivationParameter];

/** Invites the runner to see the plan in a calendar. Dark in both themes. */
export function CalendarSyncScreen({ navigation }: NativeStackScreenProps<RouteParams, typeof ROUTE_CALENDAR_SYNC>) {
  const client = useAppClient();
  const { evaluateExperimentParameters } = useFeatureFlags();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();

  function dismissScreen() {
    void client.refetch(['GetConnecetdAppsInfo']).catch(() => {});
    if (navigation.isFocused()) navigation.goBack();
  }
  const { syncLoading, onPressSync } = useCalendarSync(dismissScreen);

  const parameter = (activationParameter: ActivationParameter, defaultValue: string) =>
    String(
      evaluateExperimentParameters({ flag: ExperimentFlag.CALENDAR_SYNC_SCREEN, activationParameter, defaultValue }),
    );
  const metric = parameter(
    ExperimentActivationParameter.CALENDAR_SYNC_METRIC,
    ParameterDefaultValue.CALENDAR_SYNC_METRIC_DEFAULT,
  );
  const colorName = parameter(
    ExperimentActivationParameter.CALENDAR_SYNC_COLOR,
    ParameterDefaultValue.CALENDAR_SYNC_COLOR_DEFAULT,
  );
  const color = Object.hasOwn(primary, colorName) ? primary[colorName as keyof typeof primary] : primary.neptune;
  const highlight = (text: string) => (
    <AppText type="bodyMd" color={color} style={styles.bold} maxFontSizeMultiplier={LARGEST}>
      {text}
    </AppText>
  );

  return (
    <AppScreen customBackgroundColor={primary.codBlack} statusBarOverride="light-content" themeOverride={Themes.dark}>
      <View style={styles.picture}>
        <AppImage source={getLocalImage('CALENDAR_SYNC')} style={StyleSheet.absoluteFill} />
        <AppImage source={getLocalImage('CALENDAR_ICON')} style={styles.icon} />
      </View>
      <View style={styles.panel}>
        <ScrollView
          style={styles.scroll}
          contentContainerStyle={[styles.words, { paddingBottom: footerButtonsHeight }]}
        >
          <AppText type="titleLg" role="heading" textAlign="center" color={primary.white} allowFontScaling={false}>
            {texts.title}
          </AppText>
          <AppText type="bodyMd" textAlign="center" color={primary.white} maxFontSizeMultiplier={LARGEST}>
            {texts.descriptionPart1}
            {highlight(metric)}
            {texts.descriptionPart2}
            {highlight(texts.highlight2)}
            {texts.descriptionPart3}
          </AppText>
        </ScrollView>
      </View>
      <FooterButtons
        onLayout={onLayoutFooterButtons}
        ground={primary.codBlack}
        row1={
          <AppButton
            themeOverride={Themes.dark}
            loading={syncLoading}
            onPress={onPressSync}
            trackingEvent={{ name: 'Calendar Sync Pressed' }}
          >
            {texts.connectCalendarBtn}
          </AppButton>
        }
        row2={
          <AppButton
            type="text"
            themeOverride={Themes.dark}
            onPress={dismissScreen}
            trackingEvent={{ name: 'Calendar Sync Maybe Later Pressed' }}
          >
            {texts.maybeLater}
          </AppButton>
        }
      />
    </AppScreen>
  );
}

const ICON_SIZE = 120;

const styles = StyleSheet.create({
  picture: { flex: 1, zIndex: 1 },
  icon: { position: 'absolute', right: 50, bottom: -30, width: ICON_SIZE, height: ICON_SIZE },
  panel: { minHeight: '50%', maxHeight: '80%', backgroundColor: primary.codBlack },
  scroll: { flexGrow: 0 },
  bold: { fontFamily: 'Inter-Bold', fontWeight: '700' },
  words: { gap: SPACING.s16, paddingTop: SPACING.s40, paddingHorizontal: SPACING.s16 },
});
