import { StyleSheet, View } from 'react-native';

import { PROFILE_ICON_SIZES } from '@/ui/ProfileIcon';
import { Skeleton } from '@/ui/Skeleton';
import { CIRCLE_BORDER_RADIUS, SPACING, useThemeColors } from '@/ui/theme';

type PictureSize = keyof typeof PROFILE_ICON_SIZES;

function SkeletonContentHeaderProfilePicture({ size = 'medium' }: { size?: PictureSize }) {
  const side = PROFILE_ICON_SIZES[size];
  return <Skeleton width={side} height={side} borderRadius={CIRCLE_BORDER_RADIUS} />;
}

interface SkeletonContentHeaderProps {
  shouldShowSpaceDetails?: boolean;
  shouldShowProfilePicture?: boolean;
  profilePictureSize?: PictureSize;
}

export function SkeletonContentHeader({
  shouldShowSpaceDetails,
  shouldShowProfilePicture,
  profilePictureSize,
}: SkeletonContentHeaderProps) {
  return (
    <View style={styles.header}>
      {shouldShowProfilePicture && <SkeletonContentHeaderProfilePicture size={profilePictureSize} />}
      <View style={styles.names}>
        <Skeleton width="60%" borderRadius={SPACING.s4} />
        {shouldShowSpaceDetails && <Skeleton width="40%" borderRadius={SPACING.s4} />}
      </View>
      <View style={styles.right}>
        <Skeleton width={SPACING.s16} borderRadius={SPACING.s4} />
        <Skeleton width={SPACING.s16} borderRadius={SPACING.s4} />
      </View>
    </View>
  );
}

export function SkeletonContentReactionControls({ shouldShowComments }: { shouldShowComments?: boolean }) {
  return (
    <View style={styles.controls}>
      <Skeleton height={SPACING.s28} style={styles.control} />
      {shouldShowComments && <Skeleton height={SPACING.s28} style={styles.control} />}
    </View>
  );
}

export function SkeletonComment({ isReply }: { isReply?: boolean }) {
  const { white } = useThemeColors();
  return (
    <View style={[styles.comment, { backgroundColor: white }, isReply && styles.reply]}>
      <SkeletonContentHeaderProfilePicture size={isReply ? 'small' : 'medium'} />
      <View style={styles.column}>
        <SkeletonContentHeader />
        <Skeleton borderRadius={SPACING.s4} style={styles.text} />
        <SkeletonContentReactionControls shouldShowComments={!isReply} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', width: '100%', gap: SPACING.s4 },
  names: { flex: 4, gap: SPACING.s4 },
  right: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: SPACING.s4 },
  controls: { flexDirection: 'row', gap: SPACING.s8 },
  control: { flex: 1 },
  comment: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: SPACING.s6,
    marginTop: SPACING.s1,
    paddingVertical: SPACING.s12,
    paddingHorizontal: SPACING.s16,
  },
  reply: { paddingLeft: SPACING.s16 + SPACING.s48 },
  column: { flex: 1 },
  text: { marginTop: SPACING.s16, marginBottom: SPACING.s12 },
});
