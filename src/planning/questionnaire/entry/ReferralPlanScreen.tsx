/*
 * Finds one plan of the catalogue by its code and offers to create it. The code comes from the
 * route's params or, failing these, from storage, and is looked up in the loaded list of plans.
 * `ReferredPlan` then shows the plan as a single card, or an error text if it can't be used. The
 * stored code is deleted when the screen loses focus or closes, but only once the plans have
 * loaded, so a failed load leaves it for another try.
 */
import { useFocusEffect } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type GetPlansQuery, useGetPlansQuery } from '@/api';
import { isC25KPlan, isReturningPlan } from '@/running/plan/rules/planIds';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_C25K_LEVEL,
  ROUTE_PLAN_LEARN_MORE_MODAL,
  type ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING,
  ROUTE_WHATS_YOUR_RUNNING_ABILITY,
  type RouteParams,
} from '@/services/routes';
import { deleteFromMkkvStorage, getStringFromMkkvStorage, ONELINK_PLAN_REFERRAL_CODE } from '@/services/store';
import { strings } from '@/text';
import { AlertText } from '@/ui/AlertText';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { Center } from '@/ui/Center';
import { FooterButtons } from '@/ui/FooterButtons';
import { LoadedContent } from '@/ui/LoadedContent';
import { PageTitle } from '@/ui/PageTitle';
import { SPACING } from '@/ui/theme';

import { PlanCarousel } from '../../cards/PlanCarousel';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING>;

/** The plan of the catalogue that a link has named. */
export function ReferralPlanScreen({ navigation, route: { params } }: Props) {
  // Read once, on the first render. The code in storage is deleted when the page loses focus, and
  // this copy keeps the plan on screen when the runner comes back.
  const [storedCode] = useState(() => getStringFromMkkvStorage(ONELINK_PLAN_REFERRAL_CODE));
  // The params win over storage. With `||` an empty param is passed over just like a missing one.
  const code = params?.planId || params?.plan || storedCode;
  // The option makes `loading` turn true again during a refetch, so that pressing refresh has a
  // visible effect.
  const { data, loading, refetch } = useGetPlansQuery({ notifyOnNetworkStatusChange: true });

  // A boolean rather than `data` itself, so the focus effect isn't torn down, deleting the code,
  // each time the query brings a new object.
  const isShown = !!data;
  // Also when the next question covers this page: the link would lead back here from there.
  useFocusEffect(
    useCallback(() => (isShown ? () => deleteFromMkkvStorage(ONELINK_PLAN_REFERRAL_CODE) : undefined), [isShown]),
  );

  return (
    <AppScreen testID="referral-plan-screen">
      <LoadedContent data={data} loading={loading} onPressRefresh={refetch}>
        {({ plansV2 }) => <ReferredPlan navigation={navigation} plan={plansV2?.find((plan) => plan?.id === code)} />}
      </LoadedContent>
    </AppScreen>
  );
}

interface ReferredPlanProps extends Pick<Props, 'navigation'> {
  plan: NonNullable<GetPlansQuery['plansV2']>[number] | undefined;
}

function ReferredPlan({ navigation, plan }: ReferredPlanProps) {
  const texts = strings.referralPlanDeepLinkModal;
  // Covers a code that matches no plan as well as a plan without the fields that the card and the
  // next step can't do without. Below this check they are known to be set.
  if (!plan?.id || !plan.imageId || !plan.shortPlanName) {
    return (
      <Center>
        <AlertText type="bodyMd" textAlign="center">
          {texts.planError}
        </AlertText>
      </Center>
    );
  }

  const { id: planId, shortPlanName: title, iconText, imageId } = plan;
  const tagline = plan.salesline ?? '';
  const onPressLearnMore = () =>
    navigateTo(navigation, ROUTE_PLAN_LEARN_MORE_MODAL, { title, tagline, description: plan.description ?? '' });
  // The two kinds of plan go on to different questions, and both pass the plan's id along. A C25K
  // plan asks for a level and is told whether it is one for returning runners; the others ask for
  // the running ability.
  const create = () =>
    isC25KPlan(planId)
      ? navigateTo(navigation, ROUTE_C25K_LEVEL, { isReturningToRunning: isReturningPlan(planId), planId })
      : navigateTo(navigation, ROUTE_WHATS_YOUR_RUNNING_ABILITY, { fromDeepLink: true, planId });
  const card = { id: planId, title, tagline, iconText, imageId, onPressLearnMore };

  return (
    <>
      <View style={styles.title}>
        <PageTitle>{texts.title(title)}</PageTitle>
      </View>
      <PlanCarousel
        index={0}
        data={[{ ...card, weeks: plan.planLength, distance: plan.raceDistance, color: plan.color || 'primary' }]}
      />
      <FooterButtons
        style={styles.footer}
        row1={
          <AppButton testID="create-plan-button" onPress={create}>
            {texts.createButton(title)}
          </AppButton>
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s16 },
  footer: { position: 'relative' },
});
