import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { useGetAdvancedSettingsPlanEditDataQuery } from '@/api';
import { navigateTo } from '@/services/navigation';
import {
  type ROUTE_ADVANCED_SETTINGS_PLAN_EDIT,
  ROUTE_LONGEST_RUN_PLAN_EDIT,
  ROUTE_WEEKLY_MILEAGE_PLAN_EDIT,
  type RouteParams,
} from '@/services/routes';
import { AppScreen } from '@/ui/AppScreen';
import { LoadedContent } from '@/ui/LoadedContent';

import {
  AdvancedSettingsSelection,
  AdvancedSettingsSkeletons,
  advancedSettingsTestIDs,
} from '../../questionnaire/advanced/AdvancedSettingsSelection';
import { type MileageRange, mileageRangeOf } from '../../questionnaire/advanced/mileage';
import { ADVANCED_OPTIONS_DEFAULT_VALUES } from '../../questionnaire/planModel';

/** From this engine on, the ranges that come with the plan hold its own distances. */
const FIRST_ENGINE_WITH_OWN_RANGES = 9;

/** The plan's own distance if it has one, and the range with it as the place to start from. */
function setting(own: string | null | undefined, range: MileageRange | undefined) {
  const value = own ? parseFloat(own) : range?.default;
  if (value === undefined || Number.isNaN(value)) return undefined;
  return { value, range: range && { ...range, default: value } };
}

/** Shows the weekly distance and the longest run that the plan builds on. */
export function AdvancedSettingsPlanEditScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ADVANCED_SETTINGS_PLAN_EDIT>) {
  const { ability, raceDistance, runsPerWeek, planStartDate, goalRaceDate, engineVersion } = params;
  const { planAllowedCurrentWeeklyMileage: weeklyRange, planAllowedCurrentLongestRun: longestRange } = params;
  const trainingMode = params.existingTrainingMode ?? ADVANCED_OPTIONS_DEFAULT_VALUES.trainingMode;
  const skip = !!weeklyRange && !!longestRange && (engineVersion ?? 0) >= FIRST_ENGINE_WITH_OWN_RANGES;
  const { data, loading, refetch } = useGetAdvancedSettingsPlanEditDataQuery({
    variables: {
      defaultMileagesInput: {
        ability,
        raceDistance,
        runsPerWeek,
        trainingMode,
        planStartDate,
        goalRaceDate,
        engineVersion,
      },
    },
    skip,
    notifyOnNetworkStatusChange: true,
  });

  const order = data?.getActiveOrderV2;
  const suggested = data?.getUserDefaultMileages;
  const weekly = setting(order?.currentWeeklyMileage, weeklyRange ?? mileageRangeOf(suggested?.totalWeekly));
  const longest = setting(order?.currentLongestRun, longestRange ?? mileageRangeOf(suggested?.longRun));

  const editWeeklyMileage = () =>
    weekly?.range &&
    navigateTo(navigation, ROUTE_WEEKLY_MILEAGE_PLAN_EDIT, {
      ...params,
      planAllowedCurrentWeeklyMileage: weekly.range,
    });
  const editLongestRun = () =>
    longest?.range &&
    navigateTo(navigation, ROUTE_LONGEST_RUN_PLAN_EDIT, { ...params, planAllowedCurrentLongestRun: longest.range });

  const isKnown = skip || !!data;
  return (
    <AppScreen testID={advancedSettingsTestIDs.screen}>
      <LoadedContent
        data={isKnown && weekly && longest ? { weeklyMileage: weekly.value, longestRun: longest.value } : undefined}
        loading={loading}
        onPressRefresh={() => refetch()}
        placeholder={<AdvancedSettingsSkeletons />}
      >
        {(distances) => (
          <AdvancedSettingsSelection
            {...distances}
            uom={params.uom ?? 'KILOMETERS'}
            showTrainingMode={false}
            weeklyMileagePressed={editWeeklyMileage}
            longestRunPressed={editLongestRun}
          />
        )}
      </LoadedContent>
    </AppScreen>
  );
}
