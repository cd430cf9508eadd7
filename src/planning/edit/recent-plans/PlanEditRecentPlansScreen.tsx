import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { type ComponentProps, type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type AllOrdersQuery, useAllOrdersQuery } from '@/api';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { LoadedContent } from '@/ui/LoadedContent';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { PageTitle } from '@/ui/PageTitle';
import { ScrollSeparator, updateSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';

import { planEditRecentPlansScreenTestIDs as testIDs, PlanTouchable } from '../../cards/PlanTouchable';
import { PlanSkeletonItem } from '../../questionnaire/catalogue/PlanSkeletonItem';
import { DeletePlanAlert } from './DeletePlanAlert';
import { type RecentPlan, recentPlansOf } from './recentPlans';
import { type PlanSwitch, SwitchPlanSheet } from './SwitchPlanSheet';

const texts = strings.planEditRecentPlansScreen;

/** The runner's plans: another can become the active one, and an unfinished one can be deleted. */
export function PlanEditRecentPlansScreen() {
  const { data, previousData, loading, refetch } = useAllOrdersQuery({
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
  });
  return (
    <AppScreen testID={testIDs.screen}>
      {/* During a switch the cache lacks a part of the new active plan for a moment. */}
      <LoadedContent
        data={data ?? previousData}
        loading={loading}
        onPressRefresh={() => refetch()}
        placeholder={<Loading />}
      >
        {(orders) => <RecentPlans orders={orders} />}
      </LoadedContent>
    </AppScreen>
  );
}

const Loading = () => (
  <View style={styles.content}>
    <PageTitle>{texts.title}</PageTitle>
    <View style={styles.skeletons}>
      <PlanSkeletonItem />
      <PlanSkeletonItem />
      <PlanSkeletonItem />
    </View>
  </View>
);

function RecentPlans({ orders }: { orders: AllOrdersQuery }) {
  const colors = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const [isSeparatorHidden, setIsSeparatorHidden] = useState(true);
  const [planSwitch, setPlanSwitch] = useState<PlanSwitch>();
  const [isSwitching, setIsSwitching] = useState(false);
  const [orderToDelete, setOrderToDelete] = useState<string>();
  const switchSheet = useRef<BottomSheetModal>(null);
  const { active, unfinished, completed } = recentPlansOf(orders);

  const startSwitch = (to: RecentPlan) => {
    // The sheet can be closed while the server works: it then comes back with the switch that is under way.
    if (!isSwitching) setPlanSwitch({ oldOrderId: orders.getActiveOrderV2?.id, from: active, to });
    switchSheet.current?.present();
  };

  return (
    <>
      <ScrollSeparator hide={isSeparatorHidden} />
      <ScrollView
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onScroll={({ nativeEvent }) =>
          updateSeparator(isSeparatorHidden, setIsSeparatorHidden, nativeEvent.contentOffset.y, SPACING.s16)
        }
        contentContainerStyle={[styles.content, styles.groups, { paddingBottom: bottom + SPACING.s16 }]}
      >
        {active && (
          <Group title={texts.activePlanTitle}>
            <PlanRow recent={active} showEdit editText={texts.active} testID={testIDs.activePlan} />
          </Group>
        )}
        {unfinished.length > 0 && (
          <Group title={texts.otherPlansTitle}>
            {unfinished.map((recent) => (
              <PlanRow
                key={recent.order.id}
                recent={recent}
                createdOn={recent.order.createdOn}
                onPress={() => startSwitch(recent)}
                rightIcon={<Icon name="delete" color={colors.shuttleGrey.text} />}
                onPressRightIcon={() => setOrderToDelete(recent.order.id)}
                testID={testIDs.incompletePlan}
              />
            ))}
          </Group>
        )}
        {completed.length > 0 && (
          <Group title={texts.completedPlansTitle}>
            {completed.map((recent) => (
              <PlanRow
                key={recent.order.id}
                recent={recent}
                showEdit
                editText={texts.switch}
                onPress={() => startSwitch(recent)}
                testID={testIDs.completedPlan}
              />
            ))}
          </Group>
        )}
      </ScrollView>
      <SwitchPlanSheet
        sheetRef={switchSheet}
        planSwitch={planSwitch}
        isSwitching={isSwitching}
        setIsSwitching={setIsSwitching}
      />
      <DeletePlanAlert
        orderId={orderToDelete}
        onClose={(id) => setOrderToDelete((open) => (open === id ? undefined : open))}
      />
    </>
  );
}

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <AppText type="titleMd" role="heading" style={styles.heading}>
      {title}
    </AppText>
    {children}
  </View>
);

function PlanRow({ recent: { order, plan }, ...row }: { recent: RecentPlan } & ComponentProps<typeof PlanTouchable>) {
  return (
    <PlanTouchable {...plan} order={order} raceImage={order.race?.image} raceImageUrl={order.race?.imageUrl} {...row} />
  );
}

const styles = StyleSheet.create({
  content: { padding: SPACING.s16 },
  groups: { gap: SPACING.s12 },
  skeletons: { marginTop: SPACING.s32 },
  heading: { marginBottom: SPACING.s12 },
});
