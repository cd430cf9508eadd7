import { StyleSheet, View } from 'react-native';

import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { convertBoldTextToNestedAppText } from '@/ui/AppText/convertBoldTextToNestedAppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { SPACING, useThemeColors } from '@/ui/theme';

import type { Notification } from '../../NotificationCentreProvider';
import { useTimeAgo } from '../../text/useTimeAgo';
import { ActorIcons } from './ActorIcons';
import { actorsOf, getParentContentPreviewImage, getParentContentPreviewText, headlineOf } from './describe';

interface CommunityNotificationProps {
  notification: Notification;
  onPress: () => void;
}

/** Who did what with which of the runner's posts or comments. */
export function CommunityNotification({ notification, onPress }: CommunityNotificationProps) {
  const colors = useThemeColors();
  const { createdAt, parentContent } = notification;
  const timeAgo = useTimeAgo(createdAt);
  const isRead = !!notification.read;
  const text = getParentContentPreviewText(parentContent);
  const image = getParentContentPreviewImage(parentContent);
  return (
    <AppTouchable
      onPress={onPress}
      style={[styles.row, { backgroundColor: isRead ? colors.notificationRead : colors.notificationUnread }]}
    >
      <ActorIcons actors={actorsOf(notification)} isRead={isRead} iconType={notification.__typename} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <AppText type="bodySm" style={styles.fills}>
            {convertBoldTextToNestedAppText(headlineOf(notification))}
          </AppText>
          <AppText type="bodyXs" color={colors.shuttleGrey.text}>
            {timeAgo}
          </AppText>
        </View>
        {(!!text || !!image) && (
          <View style={styles.line}>
            <AppText type="bodySm" color={colors.shuttleGrey.text} numberOfLines={3} style={styles.fills}>
              {text}
            </AppText>
            {image && <AppImage source={{ uri: image }} style={styles.picture} />}
          </View>
        )}
      </View>
    </AppTouchable>
  );
}

const PICTURE_SIDE = 40;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACING.s16, padding: SPACING.s16 },
  texts: { flex: 1, gap: SPACING.s4 },
  line: { flexDirection: 'row', gap: SPACING.s8 },
  fills: { flex: 1 },
  picture: { width: PICTURE_SIDE, height: PICTURE_SIDE, borderRadius: SPACING.s8 },
});
