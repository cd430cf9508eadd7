import { StyleSheet, View } from 'react-native';

import { findCountry } from '@/text/country';
import { community } from '@/text/table/community';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

import { formatSpaceMemberCounts } from './formatSpaceMemberCounts';

interface RaceSubtitleRowProps {
  spaceId: string;
  colour: string;
  memberCount?: number | null;
  city?: string | null;
  /** Its code. */
  country?: string | null;
  /** "12 Kelvos" rather than "12". */
  displayFullMemberCopy?: boolean;
  isExploreSpacesRow?: boolean;
}

/** How many are in a space, and where it is. */
export function RaceSubtitleRow({
  spaceId,
  colour,
  memberCount,
  city,
  country,
  displayFullMemberCopy = true,
  isExploreSpacesRow,
}: RaceSubtitleRowProps) {
  const known = findCountry(country);
  const count = formatSpaceMemberCounts(spaceId, memberCount ?? 0);
  const members = community.exploreSpacesScreen.spacesRow.members(count, displayFullMemberCopy);
  const text = [[members, city].filter(Boolean).join(' · '), known?.name].filter(Boolean).join(', ');
  return (
    <View style={[styles.row, isExploreSpacesRow && known && styles.clearOfIcon]}>
      <Icon name="people" size={SPACING.s16} color={colour} />
      <AppText type="bodyXs" color={colour} numberOfLines={1} allowFontScaling={false} style={styles.text}>
        {text}
      </AppText>
      {known && (
        <AppText type="bodyMd" allowFontScaling={false} style={styles.flag}>
          {known.flag}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4, height: SPACING.s16, overflow: 'hidden' },
  clearOfIcon: { paddingRight: SPACING.s32 },
  text: { flexShrink: 1 },
  flag: { marginTop: -SPACING.s4 },
});
