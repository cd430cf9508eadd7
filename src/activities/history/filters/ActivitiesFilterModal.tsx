import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppCheckbox } from '@/ui/AppCheckbox';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Cell, cellPosition } from '@/ui/Cell';
import { SPACING } from '@/ui/theme';

import { type FilterOption, type Filters, FilterTypes } from './filters';

interface ActivitiesFilterModalProps {
  isOpen: boolean;
  filterType: FilterTypes;
  /** What each filter offers. */
  filters: Filters;
  activeFilters: Filters;
  /** There is no button to confirm: however it is closed, the choice counts. */
  onClose(activeFilters: Filters): void;
}

/** With the dialog's title and margins, the list takes no more than four fifths of it. */
const MOST_OF_WINDOW = 0.65;
const TICK_EVENT = { name: 'SelectActivitiesSort', type: TrackingEventType.LOG };

export function ActivitiesFilterModal({
  isOpen,
  filterType,
  filters,
  activeFilters,
  onClose,
}: ActivitiesFilterModalProps) {
  const { height } = useWindowDimensions();
  const [draft, setDraft] = useState({ from: activeFilters, filters: activeFilters });
  if (draft.from !== activeFilters) setDraft({ from: activeFilters, filters: activeFilters });

  const options: readonly FilterOption[] = filters[filterType];
  const selection: readonly FilterOption[] = draft.filters[filterType];
  const isSelected = (option: FilterOption) => selection.some(({ value }) => value === option.value);

  const toggle = (option: FilterOption) => {
    const others = selection.filter(({ value }) => value !== option.value);
    const next = isSelected(option) ? others : filterType === FilterTypes.WORKOUT_TYPE ? [...others, option] : [option];
    setDraft({ ...draft, filters: { ...draft.filters, [filterType]: next } });
  };

  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={() => onClose(draft.filters)}
      title={strings.activitiesHomeScreen.filtersModalTitle(filterType)}
    >
      <ScrollView nestedScrollEnabled bounces={false} style={{ maxHeight: height * MOST_OF_WINDOW }}>
        {options.map((option, place) => (
          <Cell key={option.value} position={cellPosition(place, options.length)}>
            <AppTouchable
              testID={`filter-option-${option.value}`}
              accessible={false}
              onPress={() => toggle(option)}
              style={styles.row}
            >
              <AppCheckbox
                aria-label={option.label}
                isChecked={isSelected(option)}
                onPress={() => toggle(option)}
                trackingEvent={TICK_EVENT}
              />
              <View aria-hidden style={styles.label}>
                <AppText type="bodyMd">{option.label}</AppText>
              </View>
            </AppTouchable>
          </Cell>
        ))}
      </ScrollView>
    </AppAlertModalV2>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, padding: SPACING.s12 },
  label: { flex: 1 },
});
