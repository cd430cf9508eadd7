import { useNavigation } from '@react-navigation/native';

import { navigateTo } from '@/services/navigation';
import { keepRecord, ROUTE_ACTIVITY_EDIT } from '@/services/routes';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { ActionMenu } from '@/ui/ActionMenu';
import { useCloseFor } from '@/ui/AppModal/useCloseFor';

import { activitySummaryScreenTestIDs as testIDs } from '../testIDs';
import { displayNameOf, type FullActivity } from './activityFacts';
import { useUnlink } from './useUnlink';

interface ActivityMenuProps {
  activity: FullActivity;
  isOpen: boolean;
  onClose: () => void;
  /** Comes once the menu has gone. */
  onDelete: () => void;
}

export function ActivityMenu({ activity, isOpen, onClose, onDelete }: ActivityMenuProps) {
  const navigation = useNavigation();
  const unlink = useUnlink(activity);
  const closeFor = useCloseFor(onClose);
  const texts = strings.activitySummary;

  const edit = () => {
    const { id, description, privateNote } = activity;
    const saved = { name: displayNameOf(activity), description: description ?? '', privateNote: privateNote ?? '' };
    navigateTo(navigation, ROUTE_ACTIVITY_EDIT, { activityId: id, textsKey: keepRecord(saved) });
  };

  const choose = (action: Action) => {
    if (action === 'delete') return closeFor(onDelete);
    onClose();
    if (action === 'edit') edit();
    else void unlink();
  };

  const actions: Action[] = activity.workoutId ? ['edit', 'unlink', 'delete'] : ['edit', 'delete'];

  return (
    <ActionMenu
      label={spoken.menu}
      isOpen={isOpen}
      onClose={onClose}
      actions={actions.map((action) => ({ title: texts[action], ...ROWS[action], onPress: () => choose(action) }))}
    />
  );
}

const ROWS = {
  edit: { icon: 'edit', trackingEvent: { name: 'Edit Activity Button Pressed' }, testID: testIDs.editButton },
  unlink: { icon: 'link', trackingEvent: { name: 'Unlink Activity Button Pressed' }, testID: testIDs.unlinkButton },
  delete: { icon: 'delete', trackingEvent: { name: 'Delete Activity Button Pressed' }, testID: testIDs.deleteButton },
} as const;

type Action = keyof typeof ROWS;
