import { ScrollView, View } from 'react-native';

import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { CIRCLE_BORDER_RADIUS, COLORS_V2, HIT_SLOP, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { type Filters, FilterTypes, isFilterActive } from './filters';

interface ActivitiesListHeaderProps {
  filters: Filters;
  activeFilters: Filters;
  onOpenFilter(type: FilterTypes): void;
}

/** A chip for each filter, filled while it narrows the list. */
export function ActivitiesListHeader({ filters, activeFilters, onOpenFilter }: ActivitiesListHeaderProps) {
  const styles = useStyles();
  const colors = useThemeColors();
  return (
    <View>
      <ScrollView
        horizontal
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        {Object.values(FilterTypes).map((type) => {
          const isActive = isFilterActive(type, activeFilters, filters);
          const chosen = activeFilters[type];
          const color = isActive ? colors.white : colors.codBlack;
          return (
            <AppTouchable
              key={type}
              aria-label={isActive && chosen.length === 1 ? `${type}: ${chosen[0]?.label}` : undefined}
              hitSlop={HIT_SLOP.s4}
              onPress={() => onOpenFilter(type)}
              style={[styles.chip, isActive && styles.active]}
            >
              <AppText type="bodyXs" color={color} style={styles.name}>
                {type}
              </AppText>
              {chosen.length > 1 && (
                <View style={styles.count}>
                  <AppText type="labelSemiBoldXs" color={COLORS_V2.primary.codBlack}>
                    {chosen.length}
                  </AppText>
                </View>
              )}
              <Icon name="chevronDown" size={SPACING.s16} color={color} />
            </AppTouchable>
          );
        })}
      </ScrollView>
      <ScrollSeparator />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  chips: { gap: SPACING.s8, paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s12 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s4,
    paddingVertical: SPACING.s8,
    paddingHorizontal: SPACING.s12,
    borderRadius: CIRCLE_BORDER_RADIUS,
    borderWidth: 1,
    borderColor: colors.echoBlue,
    backgroundColor: colors.white,
  },
  active: { borderColor: colors.burntSienna, backgroundColor: colors.burntSienna },
  name: { fontWeight: FONT_WEIGHTS.medium },
  count: {
    paddingHorizontal: SPACING.s6,
    borderRadius: CIRCLE_BORDER_RADIUS,
    backgroundColor: COLORS_V2.primary.white,
  },
}));
