import { StyleSheet, View } from 'react-native';

import type { PersonalBest } from '@/api';
import { useDayTextOf } from '@/running/personalBests/useDayTextOf';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { getTimeStringFromSeconds } from '@/text/time';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { userPbScreenTestIDs as testIDs } from './testIDs';

type Pb = Pick<PersonalBest, 'id' | 'activityId' | 'time' | 'createdOn'>;

interface PbMilestonesListProps<Item extends Pb> {
  pbs: readonly Item[];
  onDeletePb: (pb: Item) => void;
  selectPb: (activityId: string) => void;
}

/** Cut to whole seconds, as watches show them. */
export const pbTimeText = (ms: number): string => getTimeStringFromSeconds(Math.floor(ms / 1000));

/** Every best that the runner has held for a distance. Those of recorded runs lead to them. */
export function PbMilestonesList<Item extends Pb>({ pbs, onDeletePb, selectPb }: PbMilestonesListProps<Item>) {
  const styles = useStyles();
  const dayTextOf = useDayTextOf();
  const { codBlack } = useThemeColors();
  if (pbs.length === 0) {
    return (
      <AppText type="bodyMd" textAlign="center" style={styles.empty}>
        {strings.userPbScreen.noMilestones}
      </AppText>
    );
  }
  return pbs.map((pb) => {
    const { id, activityId, time } = pb;
    const timeText = time ? pbTimeText(time) : '';
    const dayText = dayTextOf(pb);
    const open = activityId ? () => selectPb(activityId) : undefined;
    const texts = (
      <>
        {!!timeText && <AppText type="bodySmBold">{timeText}</AppText>}
        {!!dayText && <AppText type="bodyXs">{dayText}</AppText>}
      </>
    );
    const content = (
      <>
        {open ? (
          <AppTouchable onPress={open} style={styles.texts}>
            {texts}
          </AppTouchable>
        ) : (
          <View accessible style={styles.texts}>
            {texts}
          </View>
        )}
        <AppIconButton
          type="transparent"
          size="small"
          icon={<Icon name="delete" color={codBlack} />}
          accessibilityLabel={spoken.deleteNamed(timeText)}
          onPress={() => onDeletePb(pb)}
          testID={testIDs.deleteButton}
        />
      </>
    );
    if (!open) {
      return (
        <View key={id} testID={testIDs.card} style={styles.card}>
          {content}
        </View>
      );
    }
    return (
      // The whole card answers to a touch; keyboards and screen readers use its texts and its delete button.
      <AppTouchable key={id} testID={testIDs.card} accessible={false} onPress={open} style={styles.card}>
        {content}
      </AppTouchable>
    );
  });
}

export function MilestonesHeading() {
  const { newGrey } = useThemeColors();
  const rule = <View style={[headingStyles.rule, { backgroundColor: newGrey }]} />;
  return (
    <View style={headingStyles.row}>
      {rule}
      <AppText type="labelBoldSm" role="heading" color={newGrey} textTransform="uppercase">
        {strings.userPbScreen.milestones}
      </AppText>
      {rule}
    </View>
  );
}

const headingStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, marginBottom: SPACING.s16 },
  rule: { flex: 1, height: 1 },
});

const useStyles = makeStyles((colors) => ({
  empty: { marginTop: SPACING.s24 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: SPACING.s16,
    marginBottom: SPACING.s16,
    borderRadius: SPACING.s8,
    backgroundColor: colors.lightOverlay,
  },
  texts: { flex: 1, gap: SPACING.s4 },
}));
