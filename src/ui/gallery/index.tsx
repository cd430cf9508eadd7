import { useEffect, useState } from 'react';
import { FlatList, TextInput, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';

import { simulatedDevice } from '@/platform/simulator';
import { useFontScale } from '@/platform/textSize';
import { FIXED_THEME, makeStyles, SPACING, ThemeContext, Themes } from '@/ui/theme';

import { Choice } from './Choice';
import { entries } from './entries';
import { EntryView } from './EntryView';
import { type GalleryView, readView, writeView } from './view';

/** Two phones side by side. */
const WIDE = 780;

/** Every control, text type, icon and picture in both themes. Part of development builds only. */
export default function Gallery() {
  const [view, setView] = useState(readView);

  useEffect(() => writeView(view), [view]);

  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <ThemeContext value={FIXED_THEME[view.theme ?? Themes.light]}>
          <Page view={view} onChange={(change) => setView({ ...view, ...change })} />
        </ThemeContext>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

interface PageProps {
  view: GalleryView;
  onChange(change: Partial<GalleryView>): void;
}

function Page({ view: { find, theme }, onChange }: PageProps) {
  const styles = useStyles();
  const fontScale = useFontScale();
  const isWide = useWindowDimensions().width >= WIDE;
  const themes = theme ? [theme] : isWide ? [Themes.light, Themes.dark] : [Themes.light];
  const found = entries.filter(({ name, about, samples }) =>
    [name, about, ...Object.keys(samples)].some((text) => text.toLowerCase().includes(find.toLowerCase())),
  );
  return (
    <SafeAreaView style={styles.page}>
      <View style={styles.bar}>
        <TextInput
          aria-label="Search"
          placeholder={`Search ${entries.length} controls`}
          value={find}
          onChangeText={(text) => onChange({ find: text })}
          style={styles.search}
        />
        <Choice
          label="Theme"
          options={isWide ? { Both: null, Light: Themes.light, Dark: Themes.dark } : Themes}
          value={theme ?? (isWide ? null : Themes.light)}
          onChange={(next) => onChange({ theme: next })}
        />
        <Choice
          label="Text size"
          options={{ '100 %': 1, '150 %': 1.5, '200 %': 2 }}
          value={fontScale}
          onChange={(scale) => simulatedDevice.textSize.set({ scale })}
        />
      </View>
      <FlatList
        data={found}
        keyExtractor={({ name }) => name}
        renderItem={({ item }) => <EntryView entry={item} themes={themes} />}
        initialNumToRender={2}
        contentContainerStyle={styles.entries}
      />
    </SafeAreaView>
  );
}

const useStyles = makeStyles((colors) => ({
  page: { flex: 1, backgroundColor: colors.white },
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: SPACING.s12,
    padding: SPACING.s12,
    borderBottomWidth: 1,
    borderColor: colors.porcelain.border,
  },
  search: {
    flexGrow: 1,
    padding: SPACING.s10,
    borderWidth: 1,
    borderColor: colors.porcelain.border,
    borderRadius: SPACING.s8,
    color: colors.codBlack,
    fontFamily: 'Inter-Regular',
  },
  entries: { alignItems: 'center', gap: SPACING.s48, paddingVertical: SPACING.s24 },
}));
