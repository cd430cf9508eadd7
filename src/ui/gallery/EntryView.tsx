import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { FIXED_THEME, makeStyles, SPACING, ThemeContext, type Themes } from '@/ui/theme';

import type { GalleryEntry } from './types';

interface EntryViewProps {
  entry: GalleryEntry & { name: string };
  themes: Themes[];
}

export function EntryView({ entry: { name, about, samples }, themes }: EntryViewProps) {
  return (
    <View style={styles.entry}>
      <View style={styles.heading}>
        <AppText type="titleMd" role="heading">
          {name}
        </AppText>
        <AppText type="bodySm">{about}</AppText>
      </View>
      <View style={styles.columns}>
        {themes.map((theme) => (
          <ThemeContext key={theme} value={FIXED_THEME[theme]}>
            <Column samples={samples} />
          </ThemeContext>
        ))}
      </View>
    </View>
  );
}

function Column({ samples }: { samples: Record<string, ComponentType> }) {
  const { column } = useColumnStyles();
  return (
    <View style={column}>
      {Object.entries(samples).map(([title, Sample]) => (
        <View key={title} style={styles.sample}>
          <AppText type="labelLg" opacity={0.6}>
            {title}
          </AppText>
          <Sample />
        </View>
      ))}
    </View>
  );
}

/** As wide as the smallest phone that the app is made for. */
const PHONE_WIDTH = 360;

const useColumnStyles = makeStyles((colors) => ({
  column: {
    width: PHONE_WIDTH,
    maxWidth: '100%',
    padding: SPACING.s16,
    gap: SPACING.s24,
    backgroundColor: colors.background,
    borderRadius: SPACING.s12,
  },
}));

const styles = StyleSheet.create({
  entry: { gap: SPACING.s12, maxWidth: '100%' },
  heading: { paddingHorizontal: SPACING.s16 },
  columns: { flexDirection: 'row', gap: SPACING.s16 },
  sample: { gap: SPACING.s8 },
});
