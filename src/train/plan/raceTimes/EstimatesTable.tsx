import { View } from 'react-native';

import { ESTIMATED_RACE_TIME_ICON_MAP } from '@/running/personalBests/badges';
import { strings } from '@/text';
import { timeDifferenceString } from '@/text/time';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import type { EstimateRow } from './estimates';

interface EstimatesTableProps {
  rows: EstimateRow[];
  weeksTillRace: number;
  planCompleted: boolean;
}

/** What the runner could run now, and at the end of the plan. */
export function EstimatesTable({ rows, weeksTillRace, planCompleted }: EstimatesTableProps) {
  const styles = useStyles();
  const { shuttleGrey, newGrey } = useThemeColors();
  const { currentEstTime, inXWeeks } = strings.trainPlanOverviewScreen;
  const currentStyle = planCompleted ? styles.onlyColumn : styles.column;

  return (
    <>
      <View style={styles.row}>
        <View style={styles.badge} />
        <AppText type="labelLg" color={shuttleGrey.text} textTransform="uppercase" style={currentStyle}>
          {currentEstTime}
        </AppText>
        <AppText
          type="labelLg"
          color={shuttleGrey.text}
          textTransform="uppercase"
          textAlign="right"
          style={styles.column}
        >
          {!planCompleted && weeksTillRace > 0 && inXWeeks(weeksTillRace)}
        </AppText>
      </View>
      <ScrollSeparator />
      {rows.map(({ key, current, final, gain }) => (
        <View key={key} style={styles.row}>
          <View style={styles.badge}>{ESTIMATED_RACE_TIME_ICON_MAP(key, 'xxsmall')}</View>
          <AppText type="titleSm" style={currentStyle}>
            {current}
          </AppText>
          {!planCompleted && <Icon name="arrowRight" size={SPACING.s16} color={newGrey} />}
          <View style={styles.column}>
            {!planCompleted && (
              <AppText type="titleSm" textAlign="right">
                {final}
              </AppText>
            )}
            {!planCompleted && gain !== undefined && <Gain seconds={gain} />}
          </View>
        </View>
      ))}
    </>
  );
}

function Gain({ seconds }: { seconds: number }) {
  const styles = useStyles();
  const { shuttleGrey } = useThemeColors();
  const isSlower = seconds < 0;
  return (
    <AppText type="labelBoldSm" textAlign="right" style={isSlower ? { color: shuttleGrey.text } : styles.faster}>
      {`${isSlower ? '+' : '-'} ${timeDifferenceString(Math.abs(seconds))}`}
    </AppText>
  );
}

const useStyles = makeStyles((colors, theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s8 },
  badge: { width: SPACING.s32, marginRight: SPACING.s12 },
  column: { flex: 1 },
  onlyColumn: { flex: 4, paddingLeft: SPACING.s16 },
  faster: { color: theme === 'light' ? colors.forestGreen : colors.green },
}));
