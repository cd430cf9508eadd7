import { StyleSheet } from 'react-native';

import type { TrackingEvent } from '@/services/analytics';
import { strings } from '@/text';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { AppAlertModalAlignment, AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { Cell, cellPosition } from '@/ui/Cell';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

interface Action {
  title: string;
  icon: IconName;
  onPress: () => unknown;
  /** Marks an action that deletes. */
  color?: string;
  trackingEvent?: TrackingEvent;
  testID?: string;
}

interface ActionMenuProps {
  isOpen: boolean;
  onClose: () => void;
  /** Neither a touch beside it nor a notification closes it. */
  staysOpen?: boolean;
  /** What a screen reader calls it. */
  label: string;
  actions: Action[];
}

/** A few actions at the bottom of the screen, in reach of a thumb. */
export function ActionMenu({ label, actions, ...modal }: ActionMenuProps) {
  const { codBlack } = useThemeColors();
  return (
    <AppAlertModalV2
      {...modal}
      label={label}
      alignment={AppAlertModalAlignment.BOTTOM}
      backgroundColorOverride={COLORS_V2.primary.transparent}
      hideCloseBtn
      closesOnBack
      secondaryBtn={{ text: strings.common.cancel, type: 'secondary' }}
    >
      {actions.map(({ icon, color, ...action }, index) => (
        <Cell key={action.title} position={cellPosition(index, actions.length)}>
          <AccountInfoCard
            {...action}
            icon={<Icon name={icon} color={color ?? codBlack} />}
            textColor={color}
            showChevron={false}
            allowsFontScaling={false}
            containerStyle={styles.row}
          />
        </Cell>
      ))}
    </AppAlertModalV2>
  );
}

const styles = StyleSheet.create({ row: { minHeight: SPACING.s56 } });
