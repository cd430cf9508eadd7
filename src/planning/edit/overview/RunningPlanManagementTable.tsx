import { useNavigation } from '@react-navigation/native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import type { PlanOrder } from '@/running/plan/data/usePlan';
import { navigateToTarget } from '@/services/navigation';
import { ROUTE_PLAN_EDIT_UNITS, type RouteTarget } from '@/services/routes';
import { strings } from '@/text';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { Cell } from '@/ui/Cell';
import { Icon, type IconName } from '@/ui/Icon';
import { useThemeColors } from '@/ui/theme';

import { advancedSettingsTarget, effortRows, scheduleRows } from './runningRows';
import { Section } from './Section';
import { SettingsGroup } from './SettingsGroup';
import { planEditOverviewScreenTestIDs } from './testIDs';

interface RunningPlanManagementTableProps {
  activeOrder: PlanOrder | undefined;
  uom: UnitOfMeasurementV2;
  /** What lies below the first group waits for the screen's first picture. */
  hasRendered: boolean;
  onLimit: () => void;
}

export function RunningPlanManagementTable({
  activeOrder,
  uom,
  hasRendered,
  onLimit,
}: RunningPlanManagementTableProps) {
  const { manageRunningPlanTitle, runningSchedule, preferredUnit, advancedSettings } = strings.planEditOverview;
  const advanced = activeOrder && advancedSettingsTarget(activeOrder, uom);
  return (
    <Section isFirst icon="run" title={manageRunningPlanTitle}>
      {activeOrder && <SettingsGroup rows={effortRows(activeOrder)} onLimit={onLimit} />}
      {hasRendered && (
        <>
          {activeOrder && <SettingsGroup label={runningSchedule} rows={scheduleRows(activeOrder)} onLimit={onLimit} />}
          <LinkCell icon="distance" title={preferredUnit} target={{ route: ROUTE_PLAN_EDIT_UNITS }} />
          {advanced && (
            <LinkCell
              icon="settings"
              title={advancedSettings}
              target={advanced}
              testID={planEditOverviewScreenTestIDs.optionSelectCards.advancedSettings}
            />
          )}
        </>
      )}
    </Section>
  );
}

interface LinkCellProps {
  icon: IconName;
  title: string;
  target: RouteTarget;
  testID?: string;
}

function LinkCell({ icon, target, ...card }: LinkCellProps) {
  const navigation = useNavigation();
  const { codBlack } = useThemeColors();
  return (
    <Cell>
      <AccountInfoCard
        {...card}
        icon={<Icon name={icon} color={codBlack} />}
        onPress={() => navigateToTarget(navigation, target)}
      />
    </Cell>
  );
}
