import { useNavigation } from '@react-navigation/native';
import { lazy, Suspense, useState } from 'react';
import { View } from 'react-native';

import type { CommunityContentType } from '@/api/enums';
import { navigateTo } from '@/services/navigation';
import { ROUTE_COMMUNITY_SPACE } from '@/services/routes';
import { spoken } from '@/text/spoken';
import { community } from '@/text/table/community';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { CIRCLE_BORDER_RADIUS, HIT_SLOP, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { useTimeAgo } from '../text/useTimeAgo';
import { ContentHeaderProfilePicture } from './ContentHeaderProfilePicture';
import type { CommunityContent } from './types';
import { UserProfileBadge } from './UserProfileBadge';

/** A feed draws many headers and opens few menus. */
const ContentMenu = lazy(async () => ({ default: (await import('../moderation/ContentMenu')).ContentMenu }));

interface ContentHeaderProps {
  content: CommunityContent;
  contentType: CommunityContentType;
  shouldShowSpaceDetails?: boolean;
  shouldShowProfilePicture?: boolean;
  isPinned?: boolean;
}

/** Who wrote a post or comment, where and when, with the menu of what can be done about it. */
export function ContentHeader({
  content,
  contentType,
  shouldShowSpaceDetails = false,
  shouldShowProfilePicture = false,
  isPinned = false,
}: ContentHeaderProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const navigation = useNavigation();
  const { id, author, space, createdOn } = content;
  const timeAgo = useTimeAgo(createdOn);
  const badge = author?.badges?.find(({ spaceId }) => !spaceId || spaceId === space?.id)?.badge;
  // A list gives its rows to other posts: a menu belongs to the post that it was opened for.
  const [menu, setMenu] = useState<{ id: string; isOpen: boolean }>();

  return (
    <View>
      {isPinned && (
        <View style={styles.pinned}>
          <Icon name="pushPin" size={SPACING.s12} color={colors.shuttleGrey.text} />
          <AppText type="bodySmBold" color={colors.shuttleGrey.text}>
            {community.postPreview.pinnedPost}
          </AppText>
        </View>
      )}
      <View style={styles.row}>
        {shouldShowProfilePicture && (
          <ContentHeaderProfilePicture
            profileImageUrl={author?.profileImageUrl}
            space={space}
            shouldShowSpaceDetails={shouldShowSpaceDetails}
          />
        )}
        <View style={styles.names}>
          <View style={styles.author}>
            <AppText type="bodySmBold" numberOfLines={1} style={styles.name}>
              {author?.name}
            </AppText>
            {badge && <UserProfileBadge badge={badge} />}
          </View>
          {shouldShowSpaceDetails && space && (
            <AppTouchable
              accessibilityRole="link"
              hitSlop={HIT_SLOP.s12}
              onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_SPACE, { spaceId: space.id })}
              style={styles.space}
            >
              <AppText type="bodySmBold" color={colors.shuttleGrey.text} numberOfLines={1}>
                {space.name}
              </AppText>
            </AppTouchable>
          )}
        </View>
        <View style={styles.right}>
          <AppText type="bodyXs" color={colors.newGrey} numberOfLines={1}>
            {timeAgo}
          </AppText>
          <AppTouchable
            aria-label={spoken.menu}
            hitSlop={HIT_SLOP.s16}
            onPress={() => setMenu({ id, isOpen: true })}
            style={styles.menu}
          >
            <Icon name="moreHorizontal" size={SPACING.s20} color={colors.shuttleGrey.text} />
          </AppTouchable>
        </View>
      </View>
      {menu?.id === id && (
        <Suspense fallback={null}>
          <ContentMenu
            key={id}
            isOpen={menu.isOpen}
            onClose={() => setMenu({ id, isOpen: false })}
            content={content}
            contentType={contentType}
            isPinned={isPinned}
          />
        </Suspense>
      )}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  pinned: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s4,
    marginTop: -SPACING.s4,
    marginBottom: SPACING.s4,
  },
  row: { flexDirection: 'row', width: '100%', gap: SPACING.s4 },
  names: { flex: 1, gap: SPACING.s4 },
  author: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  name: { flexShrink: 1 },
  space: { alignSelf: 'flex-start', maxWidth: '100%' },
  // Wide enough for "Just now", which a fifth of a small screen isn't.
  right: { flexShrink: 0, flexDirection: 'row', justifyContent: 'flex-end', gap: SPACING.s4 },
  menu: { padding: SPACING.s4, marginTop: -SPACING.s4, borderRadius: CIRCLE_BORDER_RADIUS },
}));
