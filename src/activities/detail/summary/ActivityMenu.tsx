import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { navigateTo } from '@/services/navigation';
import { keepRecord, ROUTE_ACTIVITY_EDIT } from '@/services/routes';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { AppAlertModalAlignment, AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { Cell, cellPosition } from '@/ui/Cell';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { activitySummaryScreenTestIDs as testIDs } from '../testIDs';
import { displayNameOf, type FullActivity } from './activityFacts';
import { useUnlink } from './useUnlink';

interface ActivityMenuProps {
  activity: FullActivity;
  isOpen: boolean;
  onClose: () => void;
  /** Comes once the menu has hidden: iOS shows no dialog while another is still there. */
  onDelete: () => void;
}

export function ActivityMenu({ activity, isOpen, onClose, onDelete }: ActivityMenuProps) {
  const navigation = useNavigation();
  const unlink = useUnlink(activity);
  const { codBlack } = useThemeColors();
  const wantsDeletion = useRef(false);
  const texts = strings.activitySummary;

  const edit = () => {
    const { id, description, privateNote } = activity;
    const saved = { name: displayNameOf(activity), description: description ?? '', privateNote: privateNote ?? '' };
    navigateTo(navigation, ROUTE_ACTIVITY_EDIT, { activityId: id, textsKey: keepRecord(saved) });
  };

  const finishHiding = () => {
    if (wantsDeletion.current) onDelete();
    wantsDeletion.current = false;
  };

  const choose = (action: Action) => {
    onClose();
    if (action === 'edit') edit();
    else if (action === 'unlink') void unlink();
    else wantsDeletion.current = true;
  };

  const actions: Action[] = activity.workoutId ? ['edit', 'unlink', 'delete'] : ['edit', 'delete'];

  return (
    <AppAlertModalV2
      label={spoken.menu}
      isOpen={isOpen}
      onClose={onClose}
      onModalHide={finishHiding}
      hideCloseBtn
      closesOnBack
      alignment={AppAlertModalAlignment.BOTTOM}
      backgroundColorOverride={COLORS_V2.primary.transparent}
      secondaryBtn={{ text: texts.cancel, type: 'secondary', onPress: onClose }}
    >
      {actions.map((action, index) => (
        <Cell key={action} position={cellPosition(index, actions.length)}>
          <AccountInfoCard
            title={texts[action]}
            icon={<Icon name={ROWS[action].icon} color={codBlack} />}
            showChevron={false}
            allowsFontScaling={false}
            onPress={() => choose(action)}
            trackingEvent={{ name: ROWS[action].event }}
            containerStyle={styles.row}
            testID={ROWS[action].testID}
          />
        </Cell>
      ))}
    </AppAlertModalV2>
  );
}

const ROWS = {
  edit: { icon: 'edit', event: 'Edit Activity Button Pressed', testID: testIDs.editButton },
  unlink: { icon: 'link', event: 'Unlink Activity Button Pressed', testID: testIDs.unlinkButton },
  delete: { icon: 'delete', event: 'Delete Activity Button Pressed', testID: testIDs.deleteButton },
} satisfies Record<string, { icon: IconName; event: string; testID: string }>;

type Action = keyof typeof ROWS;

const styles = StyleSheet.create({ row: { height: SPACING.s56 } });
