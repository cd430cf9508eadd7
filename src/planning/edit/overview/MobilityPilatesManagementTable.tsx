import { type DaysOfWeek, MobilityPilates } from '@/api/enums';
import { ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS } from '@/services/routes';
import { strings } from '@/text';
import { capitalise } from '@/text/words';

import { Section } from './Section';
import { type SettingRow, weekdayText } from './settingRows';
import { SettingsGroup } from './SettingsGroup';

interface MobilityPilatesManagementTableProps {
  workoutType: MobilityPilates;
  dayAvailable: DaysOfWeek;
  onPressDelete: () => void;
}

export function MobilityPilatesManagementTable({
  workoutType,
  dayAvailable,
  onPressDelete,
}: MobilityPilatesManagementTableProps) {
  const { manageMobilityPlanTitle, managePilatesPlanTitle, available } = strings.planEditOverview;
  const isPilates = workoutType === MobilityPilates.Pilates;
  const word = capitalise(workoutType);
  const day: SettingRow = {
    title: available,
    value: weekdayText(dayAvailable),
    trackingEvent: { name: `Edit ${word} Availability Pressed` },
    target: { route: ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS, params: { workoutType, selectedDays: dayAvailable } },
  };
  return (
    <Section
      icon={isPilates ? 'pilates' : 'mobility'}
      title={isPilates ? managePilatesPlanTitle : manageMobilityPlanTitle}
      deleteButton={{ onPress: onPressDelete, eventName: `Delete ${word} Icon Pressed` }}
    >
      <SettingsGroup rows={[day]} />
    </Section>
  );
}
