/*
 * Shows the weekly mileage, the longest run and, for abilities other than beginner, the training
 * mode, each opening its own question. Route params hold the answers, and a suggested default
 * fills in for a distance that the runner hasn't given. The question screens come back here with
 * changed params, and an effect copies those to the plan summary lower in the stack. Leaving by
 * the header passes the same params along itself.
 */
import { CommonActions } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';

import { navigateTo } from '@/services/navigation';
import {
  type ROUTE_ADVANCED_SETTINGS_ONBOARDING,
  ROUTE_LONGEST_RUN_ONBOARDING,
  ROUTE_PLAN_READY_ONBOARDING,
  ROUTE_TRAINING_MODE_ONBOARDING,
  ROUTE_WEEKLY_MILEAGE_ONBOARDING,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { LoadedContent } from '@/ui/LoadedContent';

import { AdvancedSettingsSelection, AdvancedSettingsSkeletons } from './AdvancedSettingsSelection';
import { useSuggestedMileages } from './useSuggestedMileages';

/** Lists the answers that have a suggested value, which the runner may change before the plan is ordered. */
export function AdvancedSettingsOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ADVANCED_SETTINGS_ONBOARDING>) {
  // Called even when both distances are already answered, since hooks can't be conditional. Its
  // result then has no effect on the values shown.
  const suggested = useSuggestedMileages(params);
  // Uses ?? and not ||, because 0 is a real answer: a runner who gave 0 sees 0, not the suggested
  // default.
  const weeklyMileage = params.weeklyMileage ?? suggested.weeklyMileage?.default;
  const longestRun = params.longestRun ?? suggested.longestRun?.default;
  const showTrainingMode = params.ability !== 'BEGINNER';

  // Handed down at once: a swipe or the system's back key closes this screen without asking it.
  useEffect(() => {
    // The search runs from the top of the stack, so the nearest summary is the one updated.
    // Without one there is nothing to hand down to. The source key aims the action at that route;
    // otherwise setParams would apply to this screen.
    const planReady = navigation.getState().routes.findLast(({ name }) => name === ROUTE_PLAN_READY_ONBOARDING);
    if (planReady) navigation.dispatch({ ...CommonActions.setParams(params), source: planReady.key });
  }, [navigation, params]);

  // The list gets data only once both distances are known, so one missing suggestion holds back
  // both rows. A beginner with both distances in the params sees the list even when the request
  // fails.
  return (
    <AppScreen>
      <AppHeader
        navigation={navigation}
        headerLeft="back"
        headerTitle={strings.advancedPlanSettings.title}
        customBackNavigation={{ route: ROUTE_PLAN_READY_ONBOARDING, params }}
      />
      <LoadedContent
        data={weeklyMileage === undefined || longestRun === undefined ? undefined : { weeklyMileage, longestRun }}
        loading={suggested.loading}
        onPressRefresh={() => suggested.refetch()}
        placeholder={<AdvancedSettingsSkeletons showTrainingMode={showTrainingMode} />}
      >
        {(distances) => (
          <AdvancedSettingsSelection
            {...distances}
            uom={params.uom ?? 'KILOMETERS'}
            trainingMode={params.trainingMode}
            showTrainingMode={showTrainingMode}
            weeklyMileagePressed={() => navigateTo(navigation, ROUTE_WEEKLY_MILEAGE_ONBOARDING, params)}
            longestRunPressed={() => navigateTo(navigation, ROUTE_LONGEST_RUN_ONBOARDING, params)}
            trainingModePressed={() => navigateTo(navigation, ROUTE_TRAINING_MODE_ONBOARDING, params)}
          />
        )}
      </LoadedContent>
    </AppScreen>
  );
}
