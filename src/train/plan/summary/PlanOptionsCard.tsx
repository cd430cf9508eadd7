import { View } from 'react-native';

import { strings } from '@/text';
import type { IconName } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { trainWeekDetailScreenTestIDs } from '../testIDs';
import { PlanOptionsTouchable } from './PlanOptionsTouchable';

interface PlanOptionsCardProps {
  onPressCurrentWeek?: () => void;
  currentWeekDisabled?: boolean;
  onPressPlanOverview?: () => void;
  planOverviewDisabled?: boolean;
  onPressEditWeek?: () => void;
  editWeekDisabled?: boolean;
  onPressConnectedApps?: () => void;
  connectedAppsDisabled?: boolean;
  onPressPlanEdit?: () => void;
  planEditDisabled?: boolean;
  onPressStartNewPlan?: () => void;
  startNewPlanDisabled?: boolean;
  /** Bare, to stand in another card. */
  type?: 'card' | 'inline';
  border?: boolean;
  /** Greys the others, so that the first one stands out. */
  highlightPrimaryAction?: boolean;
}

interface PlanOption {
  icon: IconName;
  label: { line1: string; line2: string };
  onPress?: () => void;
  disabled?: boolean;
  isSecondary?: boolean;
  testID?: string;
}

const labels = strings.trainWeekDetailScreen;

/** What can be done with the plan: an action for each handler given. */
export function PlanOptionsCard({
  type = 'card',
  border = true,
  highlightPrimaryAction,
  ...props
}: PlanOptionsCardProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const options: PlanOption[] = [
    {
      icon: 'target',
      label: labels.currentWeekBtn,
      onPress: props.onPressCurrentWeek,
      disabled: props.currentWeekDisabled,
    },
    {
      icon: 'plan',
      label: labels.planOverviewBtn,
      onPress: props.onPressPlanOverview,
      disabled: props.planOverviewDisabled,
    },
    {
      icon: 'swap',
      label: labels.rearrangeWorkoutsBtn,
      onPress: props.onPressEditWeek,
      disabled: props.editWeekDisabled,
      isSecondary: true,
    },
    {
      icon: 'watch',
      label: labels.connectedAppsBtn,
      onPress: props.onPressConnectedApps,
      disabled: props.connectedAppsDisabled,
      isSecondary: true,
    },
    {
      icon: 'sliders',
      label: labels.managePlanBtn,
      onPress: props.onPressPlanEdit,
      disabled: props.planEditDisabled,
      isSecondary: true,
      testID: trainWeekDetailScreenTestIDs.managePlanButton,
    },
    {
      icon: 'plus',
      label: labels.startNewPlan,
      onPress: props.onPressStartNewPlan,
      disabled: props.startNewPlanDisabled,
    },
  ];

  const row = (
    <View style={styles.row}>
      {options.map(
        ({ onPress, label, isSecondary, ...option }) =>
          onPress && (
            <PlanOptionsTouchable
              key={option.icon}
              {...option}
              onPress={onPress}
              labelLine1={label.line1}
              labelLine2={label.line2}
              primaryColorOverride={highlightPrimaryAction && isSecondary ? colors.darkGrey : undefined}
            />
          ),
      )}
    </View>
  );
  if (type === 'inline') return row;
  return (
    <SkiaShadow type="card" canvasRadius={RADIUS}>
      <View style={[styles.card, border && styles.bordered]}>{row}</View>
    </SkiaShadow>
  );
}

const RADIUS = SPACING.s12;

const useStyles = makeStyles((colors) => ({
  row: { flexDirection: 'row' },
  card: { paddingVertical: SPACING.s16, borderRadius: RADIUS, backgroundColor: colors.white },
  bordered: { borderWidth: 1, borderColor: colors.porcelain.border },
}));
