import { useMemo } from 'react';
import { StyleSheet } from 'react-native';

import { useHasRendered } from '@/services/hooks/useHasRendered';
import { CardWithTitleLayout } from '@/ui/CardWithTitleLayout';
import { ANIMATION_DELAY, ANIMATION_DURATION } from '@/ui/motion';
import { FadeInDown } from '@/ui/motion/FadeInDown';
import { SPACING } from '@/ui/theme';

import { ActivityChart } from '../charts/ActivityChart';
import { useChartWidth } from '../charts/useChartWidth';
import type { AnalysisCard } from './analysisCards';

const ENTRY_STEP_MS = ANIMATION_DELAY.dly500 + ANIMATION_DELAY.dly200;
/** Six long series at once would freeze the screen, so the cards use their wait to get ready in turn. */
const WORK_STEP_MS = ANIMATION_DELAY.dly200;

/** One card. A single sample makes no chart. */
export function ActivitySummaryAnalysisChart({ item, index }: { item: AnalysisCard; index: number }) {
  const width = useChartWidth();
  const { title, footer, articleId, getSeries, metrics, color, yLabel, unit } = item;
  const waited = WORK_STEP_MS * index;
  const isDue = useHasRendered(waited) || index === 0;
  const data = useMemo(() => (isDue ? getSeries() : []), [isDue, getSeries]);
  if (data.length <= 1) return null;
  return (
    <FadeInDown delay={ENTRY_STEP_MS * (index + 1) - waited} duration={ANIMATION_DURATION.dur400} style={styles.entry}>
      <CardWithTitleLayout headerText={title} footerText={footer} intercomArticleId={articleId} style={styles.card}>
        <ActivityChart
          {...{ data, metrics, color, yLabel, width }}
          name={title}
          type="area"
          xAxisFormat="distance"
          uom={unit}
          showHighValues
        />
      </CardWithTitleLayout>
    </FadeInDown>
  );
}

const styles = StyleSheet.create({
  entry: { marginBottom: SPACING.s16 },
  card: { marginTop: SPACING.s32 },
});
