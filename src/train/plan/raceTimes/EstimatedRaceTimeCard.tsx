import { useState } from 'react';
import { View } from 'react-native';

import { ESTIMATED_RACE_TIME_ICON_MAP } from '@/running/personalBests/badges';
import { strings } from '@/text';
import { TARGET_RACE_TIME_ARTICLE_ID } from '@/text/constants/articles';
import { AppButton } from '@/ui/AppButton';
import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { COLORS_V2, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { estimateKeyOf, type EstimateList, otherEstimates } from './estimates';
import { EstimatesTable } from './EstimatesTable';

interface EstimatedRaceTimeCardProps {
  /** In kilometres. */
  raceDistance?: number | null;
  raceDistName: string;
  /** The fastest and the slowest time expected at the end of the plan. */
  estimatedRaceTimeRange: readonly string[];
  estimatedCurrentRaceTimes: EstimateList;
  estimatedFinalRaceTimes: EstimateList;
  weeksTillRace: number;
  planCompleted: boolean;
}

/** How fast the runner can expect to run: in the plan's race, and over the other distances. */
export function EstimatedRaceTimeCard({
  raceDistance,
  raceDistName,
  estimatedRaceTimeRange,
  estimatedCurrentRaceTimes,
  estimatedFinalRaceTimes,
  weeksTillRace,
  planCompleted,
}: EstimatedRaceTimeCardProps) {
  const styles = useStyles();
  const { shuttleGrey } = useThemeColors();
  const [isExpanded, setIsExpanded] = useState(false);
  const { estimatedTitle, inXWeeks, seeMore, seeLess } = strings.trainPlanOverviewScreen;

  const hasRange = estimatedRaceTimeRange.length > 0 && !planCompleted;
  const raceKey = estimateKeyOf(raceDistance);
  const rows = otherEstimates(estimatedCurrentRaceTimes, estimatedFinalRaceTimes, hasRange ? raceKey : undefined);

  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s8}>
      <View style={styles.card}>
        <View style={styles.header}>
          <Icon name="stopwatch" size={SPACING.s20} color={WHITE} />
          <AppText type="titleSm" color={WHITE} role="heading" style={styles.title}>
            {estimatedTitle(raceDistName, !hasRange)}
          </AppText>
          <AppHeaderInfoButton color={WHITE} iconSize={SPACING.s20} intercomArticleId={TARGET_RACE_TIME_ARTICLE_ID} />
        </View>
        {hasRange && (
          <>
            <View style={styles.range}>
              {raceKey && ESTIMATED_RACE_TIME_ICON_MAP(raceKey, 'xxsmall')}
              <View style={styles.rangeTexts}>
                {weeksTillRace !== 0 && (
                  <AppText type="labelLg" color={shuttleGrey.text} textTransform="uppercase" textAlign="right">
                    {`${estimatedTitle(raceDistName, false)} ${inXWeeks(weeksTillRace)}`}
                  </AppText>
                )}
                {estimatedRaceTimeRange.length === 2 && (
                  <AppText type="titleMd" textAlign="right">
                    {estimatedRaceTimeRange.join(' - ')}
                  </AppText>
                )}
              </View>
            </View>
            <ScrollSeparator />
          </>
        )}
        {(isExpanded || !hasRange) && (
          <EstimatesTable rows={rows} weeksTillRace={weeksTillRace} planCompleted={planCompleted} />
        )}
        {hasRange ? (
          <>
            {isExpanded && <ScrollSeparator />}
            <AppButton
              type="text"
              size="small"
              aria-expanded={isExpanded}
              onPress={() => setIsExpanded(!isExpanded)}
              textStyle={styles.toggle}
              iconRight={<Icon name={isExpanded ? 'chevronUp' : 'chevronDown'} size={SPACING.s20} />}
              containerStyle={styles.toggleBox}
            >
              {isExpanded ? seeLess : seeMore}
            </AppButton>
          </>
        ) : (
          <View style={styles.end} />
        )}
      </View>
    </SkiaShadow>
  );
}

const WHITE = COLORS_V2.primary.white;

const useStyles = makeStyles((colors) => ({
  card: { borderRadius: SPACING.s8, backgroundColor: colors.white, overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s4,
    paddingVertical: SPACING.s4,
    paddingLeft: SPACING.s16,
    paddingRight: SPACING.s4,
    backgroundColor: colors.burntSienna,
  },
  title: { flex: 1 },
  range: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, padding: SPACING.s16 },
  rangeTexts: { flex: 1 },
  toggle: { textTransform: 'uppercase' },
  toggleBox: { alignSelf: 'center', backgroundColor: 'transparent' },
  end: { height: SPACING.s8 },
}));
