import { AdaptabilityStatus } from '@/api/enums';
import type { IconName } from '@/ui/Icon';
import { COLORS_V2 } from '@/ui/theme';

interface StatusLook {
  icon: IconName;
  /** Of icon and title; white in the dark theme. */
  color: string;
  gradient: [string, string];
  /** The runner has become faster than the plan. */
  isPositive?: boolean;
}

const { neptune, burntSienna } = COLORS_V2.primary;
const { easyRun, purple, rose, longRun, cardGradientPurple, cardGradientTurquoise } = COLORS_V2.secondary;

const ahead: StatusLook = { icon: 'bolt', color: rose, gradient: [longRun, rose], isPositive: true };
const behind: StatusLook = { icon: 'pace', color: longRun, gradient: [neptune, longRun] };

/** How each finding about the runner's paces looks. The server may come to know more of them. */
export const STATUS_LOOKS: Partial<Record<AdaptabilityStatus, StatusLook>> = {
  [AdaptabilityStatus.OnPace]: {
    icon: 'target',
    color: easyRun,
    gradient: [neptune, burntSienna],
  },
  [AdaptabilityStatus.Determining]: {
    icon: 'lineChart',
    color: purple,
    gradient: [cardGradientPurple, cardGradientTurquoise],
  },
  [AdaptabilityStatus.ConfidentBeatingTargets]: ahead,
  [AdaptabilityStatus.UnconfidentBeatingTargets]: ahead,
  [AdaptabilityStatus.ConfidentMissingTargets]: behind,
  [AdaptabilityStatus.UnconfidentMissingTargets]: behind,
};

export const MONITORING_GRADIENT: [string, string] = [neptune, burntSienna];
