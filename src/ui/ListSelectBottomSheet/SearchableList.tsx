import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { stripAccents } from '@/text/search';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import { AppTouchable } from '@/ui/AppTouchable';
import { Cell, cellPosition } from '@/ui/Cell';
import { SPACING } from '@/ui/theme';

interface SearchableListProps {
  values: string[];
  disableSearch?: boolean;
  onSelect: (value: string) => void;
}

export function SearchableList({ values, disableSearch, onSelect }: SearchableListProps) {
  const [search, setSearch] = useState('');
  const found = values.filter((value) => comparable(value).includes(comparable(search)));
  return (
    <View style={styles.content}>
      {!disableSearch && (
        <AppTextInput
          isBottomSheet
          placeholder={strings.createRace.inputs.searchCountry}
          value={search}
          onChangeText={setSearch}
          autoCorrect={false}
          containerStyle={styles.search}
        />
      )}
      <BottomSheetFlatList
        data={found}
        keyExtractor={(value: string) => value}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        renderItem={({ item, index }: { item: string; index: number }) => (
          <Cell position={cellPosition(index, found.length)}>
            <AppTouchable onPress={() => onSelect(item)} style={styles.row}>
              <AppText type="bodyMd">{item}</AppText>
            </AppTouchable>
          </Cell>
        )}
      />
    </View>
  );
}

/** Few keyboards have the letters of "Türkiye" at hand, and many end a suggested word with a blank. */
const comparable = (text: string) => stripAccents(text.trim().toLowerCase());

const styles = StyleSheet.create({
  content: { flex: 1 },
  search: { marginHorizontal: SPACING.s16, marginBottom: SPACING.s16 },
  list: { paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s44 },
  row: { padding: SPACING.s16 },
});
