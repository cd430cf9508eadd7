import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type ComponentProps, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type PlanData, usePlan } from '@/running/plan/data/usePlan';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { TrackingEventType } from '@/services/analytics';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { useLaterWhenCovered } from '@/services/hooks/useLaterWhenCovered';
import { useOnReturn } from '@/services/hooks/useOnReturn';
import { SHARE_YOUR_PLAN, STRENGTH } from '@/services/links';
import { navigateTo, navigationGoBackDeepLink } from '@/services/navigation';
import * as route from '@/services/routes';
import { strings } from '@/text';
import { getDefaultUom } from '@/text/units';
import { AccountInfoCardSkeleton } from '@/ui/AccountInfoCardSkeleton';
import { AppButton } from '@/ui/AppButton';
import { AppEmptyState } from '@/ui/AppEmptyState';
import { AppHeader } from '@/ui/AppHeader';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppScreen } from '@/ui/AppScreen';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { LoadFailed } from '@/ui/LoadedContent';
import { PictureHeaderPage } from '@/ui/PictureHeaderPage';
import { SPACING, useThemeColors } from '@/ui/theme';

import { getHeaderImage } from '../getHeaderImage';
import { getPlanName } from '../getPlanName';
import { AdditionalWorkouts } from './AdditionalWorkouts';
import { DeleteWorkoutAlert } from './DeleteWorkoutAlert';
import { EditLimitAlert } from './EditLimitAlert';
import { EditPlanNameBottomSheet } from './EditPlanNameBottomSheet';
import { IntroductionSheet } from './IntroductionSheet';
import { RunningPlanManagementTable } from './RunningPlanManagementTable';
import { SharePlanCell } from './SharePlanCell';
import { planEditOverviewScreenTestIDs as testIDs } from './testIDs';
import { usePlanConfigAhead } from './usePlanConfigAhead';
import { useWorkoutDeletion } from './useWorkoutDeletion';
import type { WorkoutKind } from './workoutKinds';

type Props = NativeStackScreenProps<route.RouteParams, typeof route.ROUTE_PLAN_EDIT_OVERVIEW>;

/** All that the runner can change about the active plan. */
export function PlanEditOverviewScreen({ navigation, route: { params } }: Props) {
  const plan = usePlan();
  const data = useLaterWhenCovered(plan.data);
  useOnReturn(plan.refetch);

  const strengthSheet = useRef<BottomSheetModal>(null);
  const mobilitySheet = useRef<BottomSheetModal>(null);
  const pilatesSheet = useRef<BottomSheetModal>(null);
  const introduce = (kind: WorkoutKind) =>
    ({ strength: strengthSheet, mobility: mobilitySheet, pilates: pilatesSheet })[kind].current?.present();

  const share = () =>
    navigateTo(navigation, route.ROUTE_PLAN_EDIT_SHARE_PLAN_STACK, {
      screen: route.ROUTE_PLAN_EDIT_SHARE_PLAN,
      params: shareParamsOf(data),
    });

  // A link's action is done once, and needs the plan.
  const action = params?.action;
  const isActionDue = !!data?.getActiveOrderV2 && (action === STRENGTH || action === SHARE_YOUR_PLAN);
  const act = useEffectEvent(() => {
    navigation.setParams({ action: undefined });
    if (action === STRENGTH) introduce('strength');
    else share();
  });
  useEffect(() => {
    if (isActionDue) act();
  }, [isActionDue]);

  return (
    <View testID={testIDs.screen} style={styles.fill}>
      {data?.getActiveOrderV2 ? (
        <PlanSettings data={data} navigation={navigation} onPressShare={share} onPressAdd={introduce} />
      ) : data ? (
        <NoPlan data={data} navigation={navigation} />
      ) : (
        <NotLoaded hasFailed={!!plan.error} onPressRefresh={plan.refetch} />
      )}
      <IntroductionSheet kind="strength" sheetRef={strengthSheet} />
      <IntroductionSheet kind="mobility" sheetRef={mobilitySheet} />
      <IntroductionSheet kind="pilates" sheetRef={pilatesSheet} />
    </View>
  );
}

function shareParamsOf(data: PlanData | undefined): route.SharePlanScreenParams {
  const { id = '', planV2, race } = data?.getActiveOrderV2 ?? {};
  return {
    orderId: id,
    plan: planV2 ? { iconText: planV2.iconText, color: planV2.color, imageId: planV2.imageId } : undefined,
    race: race ? { image: race.image, imageUrl: race.imageUrl } : undefined,
    affiliateCode: data?.userProfile?.affiliateCode || undefined,
  };
}

function NotLoaded({ hasFailed, onPressRefresh }: { hasFailed: boolean; onPressRefresh: () => void }) {
  const { top } = useSafeAreaInsets();
  return (
    <AppScreen>
      <AppHeader headerLeft="back" />
      {hasFailed ? (
        <LoadFailed onPressRefresh={onPressRefresh} />
      ) : (
        <View style={[styles.skeleton, { top: top + 64 }]}>
          <AccountInfoCardSkeleton />
        </View>
      )}
    </AppScreen>
  );
}

/** A link may lead a runner here who has no plan. */
function NoPlan({ data, navigation }: Pick<PlanSettingsProps, 'data' | 'navigation'>) {
  const { subtitle, body } = strings.noPlansScreen;
  return (
    <AppScreen>
      <AppHeader headerLeft="back" />
      <AppEmptyState icon="plan" title={subtitle} message={body} />
      <OtherPlans user={data.userProfile} navigation={navigation} />
    </AppScreen>
  );
}

interface PlanSettingsProps extends Pick<Props, 'navigation'> {
  data: PlanData;
  onPressShare: () => void;
  onPressAdd: (kind: WorkoutKind) => void;
}

function PlanSettings({ data, navigation, onPressShare, onPressAdd }: PlanSettingsProps) {
  const { userProfile } = data;
  const order = data.getActiveOrderV2 ?? undefined;
  const title = getPlanName(order, order?.planV2);
  const texts = strings.planEditOverview;

  const grey = useThemeColors().shuttleGrey.text;
  const hasRendered = useHasRendered();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const [isLimitOpen, setIsLimitOpen] = useState(false);
  const nameSheet = useRef<BottomSheetModal>(null);
  const deletion = useWorkoutDeletion();
  usePlanConfigAhead(order);

  return (
    <>
      <PictureHeaderPage
        title={title}
        headerTitle={title}
        titleLead={SPACING.s12}
        picture={getHeaderImage(order?.planV2, order?.race)}
        badge={<PlanIcon size="large" hideImage iconText={order?.planV2?.iconText} color={order?.planV2?.color} />}
        titleActionButton={
          <AppIconButton
            type="transparent"
            accessibilityLabel={strings.editPlanName.title}
            icon={<Icon name="edit" color={grey} />}
            iconSize={SPACING.s24}
            onPress={() => nameSheet.current?.present()}
          />
        }
        onPressBack={() => navigationGoBackDeepLink(navigation)}
        footer={<OtherPlans user={userProfile} navigation={navigation} onLayout={onLayoutFooterButtons} />}
        footerHeight={footerButtonsHeight + SPACING.s16}
      >
        <View style={styles.sections}>
          <AppButton
            type="text"
            size="small"
            iconLeft={<Icon name="document" size={SPACING.s20} />}
            iconFill={grey}
            containerStyle={styles.pdf}
            textStyle={[styles.pdfText, { color: grey }]}
            onPress={() => navigateTo(navigation, route.ROUTE_PLAN_OVERVIEW_PDF)}
            trackingEvent={{ name: 'Download PDF', type: TrackingEventType.EVENT }}
          >
            {texts.pdfBtn}
          </AppButton>
          <SharePlanCell
            raceName={order?.raceName}
            sharedOrderCount={order?.sharedOrderMetrics?.orderSharedCount}
            sharedOrderProfilePictures={order?.sharedOrderMetrics?.sharedWithProfilePictures?.map((uri) => ({ uri }))}
            onPressSharePlan={onPressShare}
            testID={testIDs.sharePlanCell}
          />
          <RunningPlanManagementTable
            activeOrder={order}
            uom={userProfile?.unitOfMeasurementV2 ?? getDefaultUom()}
            hasRendered={hasRendered}
            onLimit={() => setIsLimitOpen(true)}
          />
          <AdditionalWorkouts
            activeOrder={order}
            hasRendered={hasRendered}
            onPressAdd={onPressAdd}
            onPressDelete={deletion.ask}
          />
        </View>
      </PictureHeaderPage>
      <EditPlanNameBottomSheet bottomSheetModalRef={nameSheet} orderId={order?.id} currentPlanName={title} />
      <EditLimitAlert
        isOpen={isLimitOpen}
        isTimeLimit={!!order?.updateLimits?.timeLimit}
        onClose={() => setIsLimitOpen(false)}
      />
      <DeleteWorkoutAlert {...deletion} />
    </>
  );
}

interface OtherPlansProps extends Pick<Props, 'navigation'> {
  user: PlanData['userProfile'];
  onLayout?: ComponentProps<typeof FooterButtons>['onLayout'];
}

/** The ways to a new plan and to earlier ones. */
function OtherPlans({ user, navigation, onLayout }: OtherPlansProps) {
  const texts = strings.planEditOverview;
  return (
    <FooterButtons
      shadow
      onLayout={onLayout}
      row1={
        <AppButton
          testID={testIDs.startNewPlanButton}
          disabled={!!user?.limits?.plansCreated}
          onPress={() =>
            navigateTo(navigation, route.ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen: route.ROUTE_WHATS_YOUR_GOAL })
          }
          trackingEvent={{ name: 'Plan Edit Start New Plan Pressed' }}
        >
          {texts.startNewPlanBtn}
        </AppButton>
      }
      row2={
        <AppButton
          type="secondary"
          testID={testIDs.viewRecentPlansButton}
          onPress={() => navigateTo(navigation, route.ROUTE_CURRENT_PLAN)}
          trackingEvent={{ name: 'Plan Edit Recent Plans Pressed' }}
        >
          {texts.viewRecentPlanBtn}
        </AppButton>
      }
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  skeleton: { position: 'absolute', left: SPACING.s16, right: SPACING.s16 },
  sections: { gap: SPACING.s24, paddingHorizontal: SPACING.s8 },
  pdf: { alignSelf: 'flex-start' },
  pdfText: { textTransform: 'uppercase' },
});
