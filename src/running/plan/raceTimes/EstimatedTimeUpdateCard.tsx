import { View } from 'react-native';

import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { ESTIMATED_RACE_TIME_ICON_MAP } from '@/running/personalBests/badges';
import { strings } from '@/text';
import { timeDifferenceString } from '@/text/time';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { colorForEstimatedRaceTimeTypeV2, COLORS_V2, makeStyles, SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { EstimatedRaceTimeSkeleton, FinishingTime, type FinishingTimeProps } from './FinishingTime';

interface EstimatedTimeUpdateCardProps {
  /** The proposed time. */
  timeDisplay: string;
  /** Proposed minus current, in seconds. */
  timeDiff: number;
  previousTimeDisplay: string;
  positiveChange: boolean;
  /** The slowest time last; in seconds. */
  estimatedRaceTime?: readonly (number | null)[] | null;
  loadingEstimatedRaceTime?: boolean;
  currentType?: EstimatedRaceTimeTypeV2;
  plan?: FinishingTimeProps['plan'] | null;
}

/** Compares the time that the plan is built on with a proposed one, and tells what it means for the race. */
export function EstimatedTimeUpdateCard({
  timeDisplay,
  timeDiff,
  previousTimeDisplay,
  positiveChange,
  estimatedRaceTime,
  loadingEstimatedRaceTime = false,
  currentType = 'FIVE_K',
  plan,
}: EstimatedTimeUpdateCardProps) {
  const theme = useTheme();
  const colors = useThemeColors();
  const styles = useStyles();
  const { secondary, primary } = COLORS_V2;
  const { currentTime, proposedTime, faster, estimatedRaceDistance } = strings.paceAdaptability;
  const improvement = theme === 'light' ? secondary.forestGreen : secondary.green;
  const changeColor = positiveChange ? improvement : secondary.orange;
  const difference = timeDifferenceString(Math.abs(timeDiff));
  const [fast, slow] = estimatedRaceTime ?? [];

  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s8}>
      <View style={styles.card}>
        <View style={[styles.header, { backgroundColor: colorForEstimatedRaceTimeTypeV2(currentType) }]}>
          {ESTIMATED_RACE_TIME_ICON_MAP(currentType, 'xxsmall')}
          <AppText type="titleXs" color={primary.white} style={styles.title}>
            {estimatedRaceDistance(currentType)}
          </AppText>
        </View>
        <View style={styles.times}>
          <View style={styles.time}>
            <AppText type="bodyXs" color={colors.shuttleGrey.text}>
              {currentTime}
            </AppText>
            <AppText type="titleMd">{previousTimeDisplay}</AppText>
          </View>
          <Icon name="arrowRight" size={SPACING.s20} color={colors.newGrey} />
          <View style={[styles.time, styles.proposed]}>
            <AppText type="bodyXs" color={colors.shuttleGrey.text}>
              {proposedTime}
            </AppText>
            <AppText type="titleMd" color={changeColor}>
              {timeDisplay}
            </AppText>
            <AppText type="bodyXsBold" color={changeColor}>
              {positiveChange ? `${difference} ${faster}` : `+${difference}`}
            </AppText>
          </View>
        </View>
        {loadingEstimatedRaceTime ? (
          <EstimatedRaceTimeSkeleton />
        ) : (
          !!fast && !!slow && plan && <FinishingTime plan={plan} fast={fast} slow={slow} />
        )}
      </View>
    </SkiaShadow>
  );
}

const useStyles = makeStyles((colors) => ({
  card: { borderRadius: SPACING.s8, overflow: 'hidden', backgroundColor: colors.white },
  header: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8, padding: SPACING.s8 },
  title: { flex: 1 },
  times: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8, padding: SPACING.s16 },
  time: { flex: 1, alignSelf: 'flex-start', gap: SPACING.s4 },
  proposed: { alignItems: 'flex-end' },
}));
