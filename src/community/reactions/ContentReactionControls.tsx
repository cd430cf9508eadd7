import { StyleSheet, View } from 'react-native';

import { CommunityReaction } from '@/api/enums';
import { formatNumber } from '@/text/numbers';
import { spoken } from '@/text/spoken';
import { community } from '@/text/table/community';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon, type IconName } from '@/ui/Icon';
import { HIT_SLOP, SPACING, type Themes, useThemeColors } from '@/ui/theme';

import type { LikedContent } from './likes';
import { type Reactions, useOptimisticReactions } from './useOptimisticReactions';

interface ContentReactionControlsProps extends Reactions, LikedContent {
  /** Without it there is no comment button. */
  onComment?: () => void;
  /** Writes the count out, as on posts. */
  isReply?: boolean;
  themeOverride?: Themes;
}

const { likesButton, commentsButton } = community.postPreview;

/** The like and comment buttons at the foot of every post, comment and reply. */
export function ContentReactionControls({
  onComment,
  isReply = false,
  themeOverride,
  ...content
}: ContentReactionControlsProps) {
  const { burntSienna } = useThemeColors();
  const { shuttleGrey } = useThemeColors(themeOverride);
  const { optimisticCurrentReaction, optimisticReactions, reactToContent, isLoading } = useOptimisticReactions(content);
  const isLiked = optimisticCurrentReaction === CommunityReaction.Like;
  const { like, comments } = optimisticReactions;
  const isPost = content.contentType === 'POST';

  return (
    <View style={styles.row}>
      <ReactionButton
        icon={isLiked ? 'heartFilled' : 'heart'}
        color={isLiked ? burntSienna : shuttleGrey.text}
        label={isPost || isReply ? likesButton(like) : formatNumber(like)}
        spokenLabel={isLiked ? spoken.liked(likesButton(like)) : likesButton(like)}
        onPress={reactToContent}
        themeOverride={themeOverride}
      />
      {onComment && (
        <ReactionButton
          icon="comment"
          color={shuttleGrey.text}
          label={isPost ? commentsButton(comments) : formatNumber(comments)}
          spokenLabel={commentsButton(comments)}
          disabled={isLoading}
          onPress={onComment}
          themeOverride={themeOverride}
        />
      )}
    </View>
  );
}

interface ReactionButtonProps {
  icon: IconName;
  color: string;
  label: string;
  spokenLabel: string;
  disabled?: boolean;
  onPress: () => void;
  themeOverride?: Themes;
}

function ReactionButton({ icon, color, label, spokenLabel, disabled, onPress, themeOverride }: ReactionButtonProps) {
  const { porcelain } = useThemeColors(themeOverride);
  return (
    <AppTouchable
      aria-label={spokenLabel}
      disabled={disabled}
      hitSlop={HIT_SLOP.s8}
      onPress={onPress}
      themeOverride={themeOverride}
      style={[styles.button, { borderColor: porcelain.border }]}
    >
      <Icon name={icon} size={SPACING.s20} color={color} />
      <AppText type="labelSm" color={color} textTransform="uppercase" allowFontScaling={false}>
        {label}
      </AppText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACING.s8 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s4,
    minHeight: SPACING.s28,
    borderWidth: 1,
    borderRadius: SPACING.s8,
  },
});
