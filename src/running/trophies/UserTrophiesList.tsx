import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

import { AchievementBadge } from './AchievementBadge';
import { configureTrophiesForShelf, type Trophy } from './trophies';
import { MemoizedTrophyBadge } from './TrophyBadge';

/** Trophies earned until then all carry this date, on which they were introduced. */
const FIRST_TRUE_DATE = Date.UTC(2023, 1, 15, 12);

/** A shelf of trophies, three to a row, the smallest milestone first. */
export function UserTrophiesList({ trophies }: { trophies?: readonly Trophy[] | null }) {
  const { shuttleGrey } = useThemeColors();
  if (trophies?.length === 0) {
    return (
      <AppText color={shuttleGrey.text} textAlign="center" style={styles.empty}>
        {strings.achievementsHomeScreen.noTrophiesTitle}
      </AppText>
    );
  }
  return (
    <View style={styles.shelf}>
      {configureTrophiesForShelf(trophies).map((trophy) => (
        <UserTrophiesBadge key={trophy.id} {...trophy} />
      ))}
    </View>
  );
}

export function UserTrophiesBadge({ type, name, completed, isNew, createdOn }: Omit<Trophy, 'id'>) {
  const { codBlack, shuttleGrey } = useThemeColors();
  const earnedOn = createdOn && createdOn > FIRST_TRUE_DATE && formatAppDateString(createdOn, LocalisedDateStyle.LONG);
  const dateLine = completed ? earnedOn : '-';
  return (
    <View accessible style={styles.cell}>
      <MemoizedTrophyBadge type={type} completed={completed} size={SPACING.s64} />
      <AppText type="labelSm" textAlign="center" color={completed ? codBlack : shuttleGrey.text} style={styles.name}>
        {name}
      </AppText>
      {!!dateLine && (
        <AppText type="labelXs" textAlign="center" color={shuttleGrey.text}>
          {dateLine}
        </AppText>
      )}
      {isNew && (
        <View style={styles.new}>
          <AchievementBadge text={strings.common.new} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { marginHorizontal: SPACING.s16, marginVertical: SPACING.s24 },
  shelf: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: SPACING.s12 },
  cell: { width: '33.33%', alignItems: 'center', padding: SPACING.s8 },
  name: { marginTop: SPACING.s8, marginBottom: SPACING.s4 },
  new: { position: 'absolute', top: -SPACING.s4 },
});
