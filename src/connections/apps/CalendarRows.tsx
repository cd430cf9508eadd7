import { CompletedActivityCalendarSyncMode as Mode, useUpdateCalendarSyncingSettingsMutation } from '@/api';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import type { ConnectedRunner } from './connectedApps';

const texts = strings.connectedApps;

/** What of the past the calendar shows: nothing, the workouts of the plan, or all. */
export function PastWorkoutRows({ runner }: { runner: ConnectedRunner }) {
  const mode = runner.calendarSyncing?.completedActivitySyncMode;
  const [update] = useUpdateCalendarSyncingSettingsMutation();

  const setMode = (next: Mode) => {
    if (!mode) return;
    const calendarSyncing = { __typename: 'CalendarSyncing' as const, completedActivitySyncMode: next };
    update({
      variables: { input: { completedActivitySyncMode: next } },
      optimisticResponse: { updateCalendarSyncingSettings: { __typename: 'User', id: runner.id, calendarSyncing } },
    }).catch((error: unknown) => {
      logger.error('Unable to toggle syncing past plan workouts', error);
      Toast.hide();
      Toast.show({ type: 'error', text1: texts.calendarSyncSettingsError });
    });
  };

  return (
    <>
      <ToggleSwitchCard
        title={texts.syncPastPlanWorkouts}
        isChecked={mode === Mode.PlanOnly || mode === Mode.All}
        isDisabled={mode === Mode.All}
        onToggle={() => setMode(mode === Mode.None ? Mode.PlanOnly : Mode.None)}
      />
      <ToggleSwitchCard
        title={texts.syncAllPastWorkouts}
        isChecked={mode === Mode.All}
        onToggle={() => setMode(mode === Mode.All ? Mode.PlanOnly : Mode.All)}
      />
    </>
  );
}
