import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { useGetAllowedAbilitiesQuery, useGetEditAbilitiesDataQuery } from '@/api';
import { PlanEditUpdateScreen, usePlanUpdate } from '@/running/order';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { type ROUTE_ABILITY_PLAN_EDIT, ROUTE_HOW_MANY_DAYS_PLAN_EDIT, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { useTheme } from '@/ui/theme';

import { AbilitySelection } from '../../questionnaire/profile/ability/AbilitySelection';
import { createAbilityOptions } from '../../questionnaire/profile/ability/planAbilityOptions';
import { useAbilityChoice, useNamesMiles } from '../../questionnaire/profile/ability/useAbilityChoice';
import { whatsYourRunningAbilityScreenTestIDs } from '../../questionnaire/profile/testIDs';
import { getNumberOfDays } from '../../questionnaire/schedule/getNumberOfDays';
import { allowedAbilitiesInput } from './allowedAbilitiesInput';

/** An ability that doesn't allow the plan's runs per week is sent together with a new number of them. */
export function AbilityPlanEditScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ABILITY_PLAN_EDIT>) {
  const { planId, planAllowedAbilities } = params;
  const texts = strings.whatsYourRunningAbility;
  const planUpdate = usePlanUpdate();
  const { answer, choice } = useAbilityChoice(params.ability);
  const { ability } = choice;
  const [isWarningOpen, setIsWarningOpen] = useState(false);

  const plan = useGetEditAbilitiesDataQuery({ notifyOnNetworkStatusChange: true });
  const order = plan.data?.getActiveOrderV2;
  const runsPerWeek = Number(order?.runsPerWeek);
  const input = planAllowedAbilities ? undefined : allowedAbilitiesInput(order);
  const allowed = useGetAllowedAbilitiesQuery({ variables: input && { input }, skip: !input });

  const options = createAbilityOptions({
    theme: useTheme(),
    allowedAbilities: planAllowedAbilities ?? allowed.data?.getAllowedAbilities,
    excludedAbilities: plan.data?.plansV3?.find((each) => each?.id === planId)?.excludedAbilities,
    isUomMiles: useNamesMiles(),
  });

  const save = () => {
    if (answer === params.ability) planUpdate.leave();
    else if (plan.error && !order) plan.refetch().catch((error) => logger.info('The plan was not loaded', error));
    else if (getNumberOfDays({ planId, ability: answer }).includes(runsPerWeek))
      void planUpdate.update({ runningAbility: answer });
    else if (runsPerWeek) setIsWarningOpen(true);
  };

  const editRunsPerWeek = () =>
    navigateTo(navigation, ROUTE_HOW_MANY_DAYS_PLAN_EDIT, { ability: answer, planId, runsPerWeek });

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        testID={whatsYourRunningAbilityScreenTestIDs.screen}
        button={{
          text: texts.updateBtn,
          loading: planUpdate.loading,
          onPress: save,
          trackingEvent: {
            name: 'Whats Your Ability Update Pressed',
            type: TrackingEventType.EVENT,
            properties: { ability },
          },
        }}
      >
        {(footerButtonsHeight) => (
          <AbilitySelection
            {...choice}
            footerButtonsHeight={footerButtonsHeight}
            options={options}
            loading={(plan.loading && !order) || allowed.loading}
            error={planUpdate.error ?? plan.error}
          />
        )}
      </QuestionScreen>
      <AppAlertModalV2
        isOpen={isWarningOpen}
        onClose={() => setIsWarningOpen(false)}
        type={AppAlertType.INFO}
        title={texts.alertModalTitle}
        message={texts.alertModalText(ability, runsPerWeek)}
        confirmBtn={{
          text: texts.updateBtn,
          next: editRunsPerWeek,
          trackingEvent: {
            name: 'Update Runs Per Week Pressed',
            type: TrackingEventType.EVENT,
            properties: { ability, runsPerWeek },
          },
        }}
      />
    </PlanEditUpdateScreen>
  );
}
