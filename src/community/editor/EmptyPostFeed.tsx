import { StyleSheet, View } from 'react-native';

import { community } from '@/text/table/community';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { SPACING, useThemeColors } from '@/ui/theme';

const { emptyFeedTitle, emptyFeedMessage } = community.spaceScreen;

/** Stands in a feed's place while nobody has written in it. */
export function EmptyPostFeed({ feedHasMultipleSpaces = false }: { feedHasMultipleSpaces?: boolean }) {
  return (
    <View style={[styles.column, { paddingTop: feedHasMultipleSpaces ? SPACING.s64 : SPACING.s40 }]}>
      <SkiaShadow type="card" canvasRadius={SPACING.s8}>
        <BlankPost />
      </SkiaShadow>
      <AppText type="bodyMdBold" textAlign="center" style={styles.title}>
        {emptyFeedTitle(feedHasMultipleSpaces)}
      </AppText>
      <AppText textAlign="center">{emptyFeedMessage(feedHasMultipleSpaces)}</AppText>
    </View>
  );
}

/** A drawing of a post without its words, in the theme's colours. */
function BlankPost() {
  const { white, porcelain, burntSienna } = useThemeColors();
  const bar = (width: number) => (
    <View style={{ width, height: SPACING.s8, borderRadius: SPACING.s4, backgroundColor: porcelain.border }} />
  );
  return (
    <View style={[styles.post, { backgroundColor: white, borderColor: porcelain.border }]}>
      <View style={styles.line}>
        <Icon name="person" size={SPACING.s20} color={burntSienna} />
        {bar(56)}
      </View>
      <View style={[styles.picture, { backgroundColor: porcelain.border }]}>
        <Icon name="run" size={SPACING.s32} color={burntSienna} />
      </View>
      {bar(96)}
      {bar(72)}
      <View style={styles.line}>
        <Icon name="heart" size={SPACING.s16} color={burntSienna} />
        <Icon name="comment" size={SPACING.s16} color={burntSienna} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingHorizontal: SPACING.s16 },
  title: { marginTop: SPACING.s16, marginBottom: SPACING.s8 },
  post: {
    justifyContent: 'space-between',
    width: 120,
    height: 160,
    padding: SPACING.s12,
    borderWidth: 1,
    borderRadius: SPACING.s8,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s6 },
  picture: { alignItems: 'center', justifyContent: 'center', height: SPACING.s56, borderRadius: SPACING.s4 },
});
