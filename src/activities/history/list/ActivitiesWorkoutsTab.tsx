import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type Ref, use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isIOS } from '@/platform/device';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ACTIVITY_STACK, ROUTE_ACTIVITY_SUMMARY } from '@/services/routes';
import { shallowEqual } from '@/services/shallowEqual';
import { AppRefreshControl } from '@/ui/AppRefreshControl';

import { ActivitiesFilterModal } from '../filters/ActivitiesFilterModal';
import { ActivitiesListHeader } from '../filters/ActivitiesListHeader';
import { type Filters, FilterTypes } from '../filters/filters';
import { activitiesWorkoutsTabTestIDs } from '../testIDs';
import type { ListedOrder, Navigation } from '../types';
import { HistoryContext } from '../useHistory';
import { ActivitiesListEmptyComponent } from './ActivitiesListEmptyComponent';
import { MovingCell, RowMotion, useRowMotion } from './ListCell';
import {
  createActivitiesByMonthLookup,
  generateListItemsAndIndices,
  ItemType,
  keepRows,
  keyOfRow,
  kindOfRow,
  type Row,
} from './rows';
import {
  ActivitiesEndOfListMessage,
  ActivitiesListActivityItem,
  ActivitiesListMonthSubtitleItem,
  ActivitiesListMonthTitleItem,
} from './rowViews';
import { usePaging } from './usePaging';

interface ActivitiesWorkoutsTabProps {
  navigation: Navigation;
  listRef?: Ref<FlashListRef<Row>>;
  showPendingActivity: boolean;
  /** Ends when the list has been loaded again, or has failed to. */
  onRefresh(): Promise<unknown>;
}

/** In heights of the list. */
const LOADS_AHEAD = 2.5;
/** A run of a new month would otherwise arrive above the window. */
const STAYS_AT_TOP = { disabled: true };

/** The runner's activities by month, under the chips that narrow them. */
export function ActivitiesWorkoutsTab({
  navigation,
  listRef,
  showPendingActivity,
  onRefresh,
}: ActivitiesWorkoutsTabProps) {
  const { unit, list, summaryData, filters, activeFilters, setActiveFilters } = use(HistoryContext)!;
  const { activities, nextToken, loading, failed, fetchPage } = list;
  const [modal, setModal] = useState({ open: false, type: FilterTypes.WORKOUT_TYPE as FilterTypes });
  const [refreshing, setRefreshing] = useState(false);

  const monthSummaries = summaryData?.getPreviousMonthlySummaries;
  const orders = summaryData?.getAllOrders;
  const workoutTypes = activeFilters[FilterTypes.WORKOUT_TYPE];
  const months = createActivitiesByMonthLookup(activities, monthSummaries);
  const { items: rows, stickyHeaderIndices } = generateListItemsAndIndices(months, workoutTypes);
  const [lastItems, setLastItems] = useState<readonly Row[]>([]);
  const items = keepRows(rows, lastItems);
  if (!shallowEqual(items, lastItems)) setLastItems(items);
  const paging = usePaging({ nextToken, rowCount: items.length, isFilteredByType: !!workoutTypes.length, fetchPage });
  const motion = useRowMotion(items, activities?.length ?? 0, activities?.at(-1)?.id ?? '');

  const refresh = () => {
    setRefreshing(true);
    if (paging.hasFailed) paging.loadMore();
    void onRefresh().then(() => setRefreshing(false));
  };

  const openActivity = (activityId: string, linkedPlan?: ListedOrder['plan'], linkedRace?: ListedOrder['race']) =>
    navigateTo(navigation, ROUTE_ACTIVITY_STACK, {
      screen: ROUTE_ACTIVITY_SUMMARY,
      params: { activityId, linkedPlan, linkedRace },
    });

  const renderRow = ({ item }: { item: Row }) => {
    if (item.type === ItemType.MonthTitle) return <ActivitiesListMonthTitleItem {...item} unit={unit} />;
    if (item.type === ItemType.MonthSubtitle) return <ActivitiesListMonthSubtitleItem {...item} />;
    return <ActivitiesListActivityItem {...item} unit={unit} orders={orders} onPressActivity={openActivity} />;
  };

  const closeModal = (chosen: Filters) => {
    setActiveFilters(chosen);
    setModal({ ...modal, open: false });
  };

  return (
    <View testID={activitiesWorkoutsTabTestIDs.root} style={styles.page}>
      <RowMotion value={motion}>
        <FlashList
          ref={listRef}
          data={items}
          keyExtractor={keyOfRow}
          getItemType={kindOfRow}
          renderItem={renderRow}
          CellRendererComponent={isIOS() ? MovingCell : undefined}
          stickyHeaderIndices={stickyHeaderIndices}
          maintainVisibleContentPosition={STAYS_AT_TOP}
          onEndReached={paging.loadMore}
          onTouchStart={paging.onTouchStart}
          onEndReachedThreshold={LOADS_AHEAD}
          refreshControl={<AppRefreshControl refreshing={refreshing} onRefresh={refresh} />}
          ListHeaderComponent={
            <ActivitiesListHeader
              filters={filters}
              activeFilters={activeFilters}
              onOpenFilter={(type) => setModal({ open: true, type })}
            />
          }
          ListEmptyComponent={
            items.length ? null : (
              <ActivitiesListEmptyComponent
                loading={loading || (!!nextToken && !paging.hasFailed)}
                failed={failed || paging.hasFailed || !monthSummaries?.length}
                showPendingActivity={showPendingActivity}
              />
            )
          }
          ListFooterComponent={items.length ? <ActivitiesEndOfListMessage hasMore={!!nextToken} /> : null}
        />
      </RowMotion>
      <ActivitiesFilterModal
        isOpen={modal.open}
        filterType={modal.type}
        filters={filters}
        activeFilters={activeFilters}
        onClose={closeModal}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
