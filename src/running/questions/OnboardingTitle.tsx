import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';
import { AppText } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

import { onboardingTitleTestIDs as testIDs } from './testIDs';

interface OnboardingTitleProps {
  title: string;
  subtitle?: string;
  infoText?: string;
  /** A help-centre article, opened instead of showing `infoText`. */
  intercomArticleId?: string;
  /** Runs instead of both. */
  onPressIcon?: () => void;
  /** The colour of `experimentWord`. */
  isChangeTextColourExperiment?: string;
  /** A part of the title, with any space before it. */
  experimentWord?: string;
  style?: StyleProp<ViewStyle>;
}

/** The question at the top of a step. */
export function OnboardingTitle({
  title,
  subtitle,
  isChangeTextColourExperiment: wordColor,
  experimentWord: word,
  style,
  ...info
}: OnboardingTitleProps) {
  const wordAt = word && wordColor ? title.indexOf(word) : -1;
  return (
    <View style={[styles.block, style]}>
      <View style={styles.row}>
        <AppText type="titleLg" role="heading" testID={testIDs.title} style={styles.title}>
          {word && wordAt >= 0 ? (
            <>
              {title.slice(0, wordAt)}
              <AppText type="titleLg" color={wordColor}>
                {word}
              </AppText>
              {title.slice(wordAt + word.length)}
            </>
          ) : (
            title
          )}
        </AppText>
        {!!(info.infoText || info.intercomArticleId || info.onPressIcon) && (
          <View testID={testIDs.infoButton}>
            <AppHeaderInfoButton {...info} />
          </View>
        )}
      </View>
      {!!subtitle && <AppText testID={testIDs.subtitle}>{subtitle}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: SPACING.s8, marginTop: SPACING.s12, marginBottom: SPACING.s24 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACING.s8 },
  title: { flex: 1 },
});
