import { StyleSheet, View } from 'react-native';

import type { Maybe, UnitOfMeasurementV2 } from '@/api';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

import { type Split, splitRows } from './splitRows';

interface ActivitySplitsTableProps {
  splits?: Maybe<readonly Split[]>;
  unit: UnitOfMeasurementV2;
  unitShort: string;
}

/** Each kilometre or mile with its pace, and what it gained or lost on the one before. */
export function ActivitySplitsTable({ splits, unit, unitShort }: ActivitySplitsTableProps) {
  const { shuttleGrey, burntSienna, green, red } = useThemeColors();
  if (!splits?.length) return null;

  const heading = { type: 'labelSm', color: shuttleGrey.text, textTransform: 'uppercase' } as const;
  const changeColors = { faster: green, slower: red, even: shuttleGrey.text };
  return (
    <View style={styles.table}>
      <View style={styles.row}>
        <AppText {...heading} style={styles.label}>
          {unitShort}
        </AppText>
        <AppText {...heading} style={styles.pace}>
          {strings.activitySummary.avgPace}
        </AppText>
        <AppText {...heading} style={styles.change}>
          {strings.activitySummary.plusMinus}
        </AppText>
      </View>
      {splitRows(splits, unit).map(({ label, pace, bar, change }, index) => (
        <View key={index} accessible testID="split-row" style={[styles.row, styles.split]}>
          <AppText type="bodySmBold" style={styles.label}>
            {label}
          </AppText>
          <View style={styles.pace}>
            {bar && <View style={[styles.bar, bar, { backgroundColor: burntSienna }]} />}
            <AppText type="bodySmBold" style={styles.paceText}>{`${pace} /${unitShort}`}</AppText>
          </View>
          {change && (
            <AppText type="bodySmBold" color={changeColors[change.kind]} style={styles.change}>
              {change.text}
            </AppText>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { gap: SPACING.s4, padding: SPACING.s8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  split: { minHeight: SPACING.s36 },
  label: { width: '15%' },
  pace: { width: '65%', alignSelf: 'stretch', justifyContent: 'center' },
  change: { width: '20%', textAlign: 'right' },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0, borderRadius: SPACING.s4 },
  paceText: { marginLeft: SPACING.s8 },
});
