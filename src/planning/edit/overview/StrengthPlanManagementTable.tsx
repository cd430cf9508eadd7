import type { PlanOrder } from '@/running/plan/data/usePlan';
import { strings } from '@/text';

import { Section } from './Section';
import { SettingsGroup } from './SettingsGroup';
import { strengthRows } from './strengthRows';
import { strengthPlanManagementTableTestIDs as testIDs } from './testIDs';

interface StrengthPlanManagementTableProps {
  activeOrder: PlanOrder;
  onPressDelete: () => void;
}

export function StrengthPlanManagementTable({ activeOrder, onPressDelete }: StrengthPlanManagementTableProps) {
  return (
    <Section
      icon="strength"
      title={strings.planEditOverview.manageStrengthPlanTitle}
      headerTestID={testIDs.header}
      deleteButton={{ onPress: onPressDelete, eventName: 'Delete Strength Icon Pressed', testID: testIDs.delete }}
    >
      <SettingsGroup rows={strengthRows(activeOrder)} />
    </Section>
  );
}
