import { type BottomSheetModal, BottomSheetSectionList } from '@gorhom/bottom-sheet';
import type { RefObject } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ActivityType, UnitOfMeasurementV2 } from '@/api/enums';
import {
  ActivitySummaryCard,
  ActivitySummaryCardSkeleton,
  getCreatedOnWithOffset,
} from '@/running/activity/ActivitySummaryCard';
import { createActivityListSections } from '@/running/activity/sections';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { strings } from '@/text';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppButton } from '@/ui/AppButton';
import { AppEmptyState } from '@/ui/AppEmptyState';
import { BottomSheetPickerHeader } from '@/ui/BottomSheetPickerHeader';
import { Icon } from '@/ui/Icon';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { PAGE_SIZE, useUnlinkedActivities } from './useUnlinkedActivities';

interface LinkActivityBottomSheetProps {
  bottomSheetModalRef: RefObject<BottomSheetModal | null>;
  unit: UnitOfMeasurementV2;
  /** The sheet stays open until its host dismisses it. */
  onPressLink: (activityId: string) => void;
  /** "Add Manual Activity" is busy. */
  manualLoading?: boolean;
  onPressCreate: () => void;
  activityTypes: ActivityType[];
}

type Unlinked = NonNullable<NonNullable<ReturnType<typeof useUnlinkedActivities>['activities']>[number]>;

const SNAP_POINTS = ['90%'];

/** Offers the activities that could be this workout. They load with the host, and are there when the sheet opens. */
export function LinkActivityBottomSheet({
  bottomSheetModalRef,
  unit,
  onPressLink,
  manualLoading,
  onPressCreate,
  activityTypes,
}: LinkActivityBottomSheetProps) {
  const styles = useStyles();
  const { codBlack } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const offersManual = useFeatureFlags().evaluate({ flag: FeatureFlag.MANUAL_ACTIVITIES_V2 });
  const { activities, loading, refresh, loadMore } = useUnlinkedActivities(activityTypes);
  const texts = strings.linkActivityBottomSheet;

  return (
    <AppBottomSheetModal
      ref={bottomSheetModalRef}
      aria-label={texts.latest}
      snapPoints={SNAP_POINTS}
      enableDynamicSizing={false}
      // Its host may have stayed open beneath a run.
      onChange={(index) => index >= 0 && refresh()}
      backgroundStyle={styles.sheet}
    >
      <BottomSheetPickerHeader bottomSheetRef={bottomSheetModalRef} title={texts.latest} />
      <BottomSheetSectionList
        sections={createActivityListSections(activities ?? [])}
        keyExtractor={({ id }: Unlinked, index: number) => `${id}_${index}`}
        renderItem={({ item }: { item: Unlinked }) => (
          <ActivitySummaryCard
            activity={item}
            unit={unit}
            pbs={item.pbs}
            createdOnWithOffset={getCreatedOnWithOffset(item)}
            onPress={(activityId) => onPressLink(activityId)}
          />
        )}
        renderSectionFooter={() => <View style={styles.betweenMonths} />}
        ListHeaderComponent={
          offersManual ? (
            <AppButton
              type="text"
              iconLeft={<Icon name="plus" size={SPACING.s20} />}
              iconFill={codBlack}
              textStyle={{ color: codBlack }}
              loading={manualLoading}
              onPress={onPressCreate}
              containerStyle={styles.inset}
              style={styles.manual}
            >
              {texts.newActivity}
            </AppButton>
          ) : undefined
        }
        ListEmptyComponent={
          loading ? (
            <ActivitySummaryCardSkeleton flex={0} style={styles.inset} />
          ) : (
            <AppEmptyState title={texts.noActivitiesTitle} message={texts.noActivitiesMessage} />
          )
        }
        initialNumToRender={PAGE_SIZE}
        maxToRenderPerBatch={PAGE_SIZE}
        onEndReached={loadMore}
        onEndReachedThreshold={0.75}
        contentContainerStyle={[styles.list, { paddingBottom: bottom }]}
      />
    </AppBottomSheetModal>
  );
}

const useStyles = makeStyles((colors) => ({
  sheet: { borderRadius: 15, backgroundColor: colors.background },
  list: { minHeight: '90%', paddingHorizontal: SPACING.s8 },
  inset: { margin: SPACING.s8 },
  manual: { minHeight: SPACING.s48, borderRadius: SPACING.s12, backgroundColor: colors.white },
  betweenMonths: { height: SPACING.s16 },
}));
