/*
 * Shows the score as a donut beside a line of praise chosen by its quarter, with a button that
 * opens the article about it.
 */
import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { KELVO_SCORE_ARTICLE_ID } from '@/text/constants/articles';
import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';
import { AppText } from '@/ui/AppText';
import { ProgressDonutChart } from '@/ui/ProgressDonutChart';
import { SPACING, useThemeColors } from '@/ui/theme';

/**
 * The score that fills the donut; 620 of it makes 62 percent.
 */
const FULL_SCORE = 1000;

/** How well the runner follows this week of the plan. */
export function KelvoScore({ score, name }: { score: number; name?: string | null }) {
  const { shuttleGrey } = useThemeColors();
  const percent = (score / FULL_SCORE) * 100;
  const { under25, under50, under75, under100, improvement } = strings.achievementsHomeScreen.kelvoScore;
  // Each upper bound belongs to the next step: a score of 250 is exactly 25 percent and gets
  // under50. The last text takes everything from 75 percent up, the full score included. The name
  // may be missing and is passed on as it is.
  const praise = percent < 25 ? under25 : percent < 50 ? under50 : percent < 75 ? under75 : under100;
  return (
    <View style={styles.row}>
      <ProgressDonutChart score={score} percent={percent} />
      <View style={styles.texts}>
        <AppText type="titleSm">{praise(name)}</AppText>
        <AppText type="bodySm" color={shuttleGrey.text}>
          {improvement}
        </AppText>
      </View>
      <View style={styles.info}>
        <AppHeaderInfoButton isInfoIcon intercomArticleId={KELVO_SCORE_ARTICLE_ID} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: SPACING.s8 },
  texts: { flex: 1, gap: SPACING.s4, marginLeft: SPACING.s16 },
  info: { alignSelf: 'flex-start' },
});
