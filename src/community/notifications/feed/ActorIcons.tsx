import { StyleSheet, View } from 'react-native';

import { CircleView } from '@/ui/CircleView';
import { Icon } from '@/ui/Icon';
import { PROFILE_ICON_SIZES, ProfileIcon } from '@/ui/ProfileIcon';
import { CIRCLE_BORDER_RADIUS, COLORS_V2, SPACING } from '@/ui/theme';

import type { Notification } from '../../NotificationCentreProvider';

const { burntSienna, white } = COLORS_V2.primary;

const TYPE_ICONS = {
  CommunityReactionNotification: { name: 'heartFilled', color: burntSienna },
  CommunityReplyNotification: { name: 'comment', color: COLORS_V2.secondary.blue },
} as const;

interface ActorIconsProps {
  /** At least one; the third and further ones aren't drawn. */
  actors: readonly { profileImageUrl?: string | null }[];
  isRead: boolean;
  iconType: Notification['__typename'];
}

/** Who did it, with a badge that tells what. */
export function ActorIcons({ actors: [first, second], isRead, iconType }: ActorIconsProps) {
  const unread = COLORS_V2.secondary.unreadNotification;
  if (!second) {
    return (
      <View style={styles.column}>
        <ProfileIcon profileUri={first?.profileImageUrl} disableIconOffset />
        <View style={styles.badgeOfOne}>
          <NotificationTypeIcon type={iconType} borderColor={unread} />
        </View>
      </View>
    );
  }
  return (
    <View style={[styles.column, styles.pair]}>
      <ProfileIcon size="small" profileUri={first?.profileImageUrl} disableIconOffset />
      <View style={styles.second}>
        <ProfileIcon size="small" profileUri={second.profileImageUrl} disableIconOffset />
        <View style={styles.badgeOfTwo}>
          <NotificationTypeIcon type={iconType} borderColor={isRead ? white : unread} />
        </View>
      </View>
    </View>
  );
}

interface NotificationTypeIconProps {
  type: Notification['__typename'];
  borderColor: string;
}

function NotificationTypeIcon({ type, borderColor }: NotificationTypeIconProps) {
  const { name, color } = TYPE_ICONS[type];
  return (
    <View style={[styles.badge, { borderColor }]}>
      <CircleView size={SPACING.s24 - 2} color={color}>
        <Icon name={name} size={SPACING.s12} color={white} />
      </CircleView>
    </View>
  );
}

const { small, medium } = PROFILE_ICON_SIZES;

const styles = StyleSheet.create({
  // The badge stays with the picture, however high the row.
  column: { alignSelf: 'flex-start', width: medium },
  pair: { height: small + SPACING.s16 },
  second: { position: 'absolute', top: SPACING.s8, left: medium - small },
  badge: { borderWidth: 1, borderRadius: CIRCLE_BORDER_RADIUS },
  badgeOfOne: { position: 'absolute', right: -SPACING.s4, bottom: -SPACING.s4 },
  badgeOfTwo: { position: 'absolute', right: -SPACING.s8, bottom: -SPACING.s8 },
});
