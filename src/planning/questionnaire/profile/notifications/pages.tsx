/*
 * Draws the two pages of the notification step: an explanation with a Continue button, and a
 * nearly bare backdrop for the system's prompt. Neither keeps state or navigates; the caller picks
 * the page and passes in what Continue does. Picture and colours follow the theme.
 */
import { View } from 'react-native';

import { isIOS } from '@/platform/device';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { strings } from '@/text';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText, TEXT_TYPES } from '@/ui/AppText';
import { getLocalImage } from '@/ui/localImages';
import { COLORS_V2, makeStyles, SPACING, useTheme, useThemeColors } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

export function NotificationsSocialProofSelection({ onContinue }: { onContinue: () => void }) {
  const styles = useStyles();
  const colors = useThemeColors();
  // There may be no picture to show; the page then leaves it out and keeps its texts.
  const picture = getLocalImage(
    useTheme() === 'light' ? 'NOTIFICATIONS_ONBOARDING_LIGHT' : 'NOTIFICATIONS_ONBOARDING_DARK',
  );
  const { title, subtitle, continueBtn } = strings.notifications;
  // Nested in the heading's own text, the stressed words flow and wrap with the sentence. The
  // title is pieced together from four strings, the second and fourth of them stressed.
  const stressed = (words: string) => (
    <AppText type="titleMd" color={colors.burntSienna}>
      {words}
    </AppText>
  );

  return (
    <QuestionScreen button={{ text: continueBtn, onPress: onContinue }}>
      {(footerButtonsHeight) => (
        <QuestionBody footerButtonsHeight={footerButtonsHeight}>
          {!!picture && <AppImage source={picture} contentFit="contain" style={styles.picture} />}
          <AppText type="titleMd" role="heading" textAlign="center">
            {title.partOne} {stressed(title.statistic)} {title.partTwo} {stressed(title.notificationType)}
          </AppText>
          <AppText type="bodySm" color={colors.shuttleGrey.text} textAlign="center" style={styles.subtitle}>
            {subtitle}
          </AppText>
        </QuestionBody>
      )}
    </QuestionScreen>
  );
}

/** Lies under the system's prompt, and points at its right-hand button where it is known to stand. */
export function NativePermissionsDialogSelection() {
  const styles = useStyles();
  const colors = useThemeColors();
  // The pointer has fixed offsets, which cannot fit every screen. On a small screen, or off iOS,
  // the page stays empty and points at nothing.
  const isSmallScreen = useIsSmallScreen();
  return (
    <AppScreen style={styles.page}>
      {isIOS() && !isSmallScreen && (
        <View aria-hidden style={styles.pointer}>
          <AppText color={colors.burntSienna} allowFontScaling={false} style={styles.caret}>
            ^
          </AppText>
          <View style={styles.badge}>
            <AppText type="buttonXs" color={COLORS_V2.primary.white} textTransform="uppercase">
              {strings.notifications.pickMe}
            </AppText>
          </View>
        </View>
      )}
    </AppScreen>
  );
}

/**
 * The pointer's margins count as part of the box that is centred, so they move it by half their
 * size: 136 on the left shifts it 68 points to the right, and 160 on top shifts it 80 down. The
 * caret's glyph sits high in its line of 72, and the margin of -36 pulls the badge up by half that
 * line to close the gap. These numbers hold only while the caret does not scale with the system's
 * font size.
 */
const useStyles = makeStyles((colors) => ({
  picture: { width: '100%', aspectRatio: 427 / 375, borderRadius: SPACING.s12, marginVertical: SPACING.s24 },
  subtitle: { marginTop: SPACING.s16, marginHorizontal: SPACING.s16 },
  page: { alignItems: 'center', justifyContent: 'center' },
  pointer: { alignItems: 'center', marginTop: 160, marginLeft: 136 },
  caret: {
    fontFamily: TEXT_TYPES.labelSm.fontFamily,
    fontSize: TEXT_TYPES.title3xl.fontSize,
    lineHeight: 72,
    marginBottom: -36,
  },
  badge: {
    borderRadius: SPACING.s4,
    paddingVertical: SPACING.s4,
    paddingHorizontal: SPACING.s12,
    backgroundColor: colors.burntSienna,
  },
}));
