import { StyleSheet, View } from 'react-native';

import type { PbType, PersonalBest } from '@/api';
import { PB_ICON_MAP } from '@/running/personalBests/badges';
import { PB_TEXT_MAP, pbTypes } from '@/running/personalBests/tables';
import { useDayTextOf } from '@/running/personalBests/useDayTextOf';
import { msDurationToTime } from '@/text/durations';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { SPACING, useThemeColors } from '@/ui/theme';

/**
 * The satisfies check makes a new record type fail to compile until it has an identifier here.
 */
export const pbRowsListTestIDs = {
  touchable: {
    KM: 'pb-touchable-1km',
    MILE: 'pb-touchable-mile',
    TWOMI: 'pb-touchable-2mi',
    FIVEKM: 'pb-touchable-5km',
    FIVEMI: 'pb-touchable-5mi',
    TENKM: 'pb-touchable-10km',
    TENMI: 'pb-touchable-10mi',
    HALFMARATHON: 'pb-touchable-half-mara',
    MARATHON: 'pb-touchable-mara',
    FIFTYKM: 'pb-touchable-50km',
    HUNDREDKM: 'pb-touchable-100km',
  } satisfies Record<PbType, string>,
};

/** A distance without a record is known by its type alone, in the id's place. */
type Best = Pick<PersonalBest, 'id'> & Partial<PersonalBest>;

/** Every standard distance, three to a row; faint until the runner has a time for it. */
export function PbRowsList({ pbs, onPbSelected }: { pbs: readonly Best[]; onPbSelected(pb: Best): void }) {
  const { shuttleGrey } = useThemeColors();
  const dayTextOf = useDayTextOf();
  return (
    <View style={styles.grid}>
      {pbTypes.map((type) => {
        // The type is the part of the id before the first underscore, so FIVEKM_12 belongs to
        // FIVEKM. The whole part is compared, which keeps HALFMARATHON from passing for MARATHON.
        // The first match wins, so the order of the records matters if a type comes twice.
        const pb: Best = pbs.find(({ id }) => id.split('_')[0] === type) ?? { id: type };
        return (
          <View key={type} style={styles.cell}>
            <AppTouchable
              testID={pbRowsListTestIDs.touchable[type]}
              onPress={() => onPbSelected(pb)}
              style={styles.item}
            >
              <View aria-hidden style={[styles.badge, !pb.time && styles.faint]}>
                {PB_ICON_MAP(type, 'smallMedium')}
              </View>
              <AppText type="labelBoldSm" textAlign="center">
                {PB_TEXT_MAP[type]}
              </AppText>
              {!!pb.time && !!pb.createdOn && (
                <>
                  <AppText type="labelBoldSm" textAlign="center">
                    {msDurationToTime(pb.time)}
                  </AppText>
                  <AppText type="labelSm" color={shuttleGrey.text} textAlign="center">
                    {dayTextOf(pb)}
                  </AppText>
                </>
              )}
            </AppTouchable>
          </View>
        );
      })}
    </View>
  );
}

/**
 * Three cells of 33.33% stay just below the full width, so the third isn't pushed into the next
 * row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33.33%' },
  item: { alignItems: 'center', padding: SPACING.s8, borderRadius: SPACING.s8 },
  badge: { marginBottom: SPACING.s8 },
  faint: { opacity: 0.5 },
});
