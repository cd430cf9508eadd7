import { ExperimentActivationParameter, ExperimentFlag, useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ACCOUNT_STACK, ROUTE_CALENDAR_SYNC, ROUTE_TRAIN_WEEK_DETAIL } from '@/services/routes';
import { getBooleanFromMkkvStorage, HAS_OPENED_TRAIN_WEEK_DETAIL, setBooleanToMkkvStorage } from '@/services/store';

/** Opens a week, counted from 1. The first time on a phone some runners are offered their calendar instead. */
export function useOpenWeek(navigation: Parameters<typeof navigateTo>[0]) {
  const { evaluateExperimentParameters } = useFeatureFlags();

  return (weekIndex: number) => {
    if (!getBooleanFromMkkvStorage(HAS_OPENED_TRAIN_WEEK_DETAIL)) {
      setBooleanToMkkvStorage(HAS_OPENED_TRAIN_WEEK_DETAIL, true);
      const offersCalendar = evaluateExperimentParameters({
        flag: ExperimentFlag.CALENDAR_SYNC_SCREEN,
        activationParameter: ExperimentActivationParameter.IS_ENABLED,
        defaultValue: false,
      });
      if (offersCalendar) return navigateTo(navigation, ROUTE_ACCOUNT_STACK, { screen: ROUTE_CALENDAR_SYNC });
    }
    navigateTo(navigation, ROUTE_TRAIN_WEEK_DETAIL, { weekIndex });
  };
}
