import type { RunType } from '@/api/enums';
import { strings } from '@/text';
import { AppHeader } from '@/ui/AppHeader';
import { WorkoutIcon } from '@/ui/WorkoutIcon';

/** Over the explanation of a type of run. */
export const RunTypeHeader = ({ runType }: { runType: RunType }) => (
  <AppHeader
    headerTitle={strings.runTitle(runType)}
    inlineHeaderIcon={<WorkoutIcon runType={runType} />}
    headerRight="close"
    screenPresentationType="modal"
  />
);

/** Over a coach's page. */
export const MeetCoachHeader = ({ title }: { title?: string }) => (
  <AppHeader headerTitle={title} headerRight="close" screenPresentationType="modal" />
);
