import { strings } from '@/text';
import { ActionCard } from '@/ui/ActionCard';
import { useThemeColors } from '@/ui/theme';

import { CloudSyncIcon } from './CloudSyncIcon';

/** Stands in for a saved activity until the server lists it. */
export function PendingActivityCard({ failed = false }: { failed?: boolean }) {
  const { codBlack, white } = useThemeColors();
  const { processing, processingFailed } = strings.activitySummary;
  return (
    <ActionCard
      title={failed ? processingFailed : processing}
      borderColor={codBlack}
      textColor={codBlack}
      backgroundColor={white}
      icon={<CloudSyncIcon />}
    />
  );
}
