import { FlashList } from '@shopify/flash-list';
import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

const ROWS = Array.from({ length: 2000 }, (_, index) => ({
  id: String(index),
  title: `Morning run ${index + 1}`,
  figures: `${(4 + (index % 17) / 2).toFixed(1)} km · 5:${String(10 + (index % 45)).padStart(2, '0')} /km`,
}));

/** A runner's history of 2,000 cards; the benchmark scrolls it. */
export default function Rows() {
  return (
    <FlashList testID="rows" data={ROWS} keyExtractor={({ id }) => id} renderItem={({ item }) => <Row {...item} />} />
  );
}

function Row({ title, figures }: (typeof ROWS)[number]) {
  const styles = useStyles();
  const { codBlack } = useThemeColors();
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s12}>
      <View style={styles.card}>
        <Icon name="run" size={24} color={codBlack} />
        <View>
          <AppText type="titleXs">{title}</AppText>
          <AppText type="bodySm">{figures}</AppText>
        </View>
      </View>
    </SkiaShadow>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s12,
    padding: SPACING.s16,
    borderRadius: SPACING.s12,
    backgroundColor: colors.white,
  },
}));
