import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';

import {
  useGetCommunitySettingsQuery,
  useGetUserCommunityProfileQuery,
  useTriggerViewCommunityUserDetailsMutation,
} from '@/api';
import type { CommunityContentType } from '@/api/enums';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';
import { ROUTE_COMMUNITY_SPACE } from '@/services/routes';
import { community } from '@/text/table/community';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { useShareCurrentRoute } from '../content/share';
import type { CommunityContent } from '../content/types';
import { AppBottomModalMenu, type AppBottomModalMenuEntry } from './AppBottomModalMenu';
import { expectDone } from './expectDone';
import { ReportContentModal } from './ReportContentModal';
import { useBlockUser } from './useBlockUser';
import { usePinning } from './usePinning';
import { useRejection } from './useRejection';
import { useRemoval } from './useRemoval';

interface ContentMenuProps {
  isOpen: boolean;
  onClose: () => void;
  contentType: CommunityContentType;
  content: CommunityContent;
  /** The post shows among its space's pinned ones. */
  isPinned: boolean;
}

const texts = community.content.menu;

/** Somebody without a link to any space looks after all of them. */
const isUserAdminOfSpace = (
  profile: { badges: readonly { spaceId: string | null }[] | null } | null | undefined,
  spaceId: string | undefined,
) => !!profile?.badges?.some((badge) => !badge.spaceId || badge.spaceId === spaceId);

/** A reply is shared as the comment that it answers, and a comment as its post. */
const linkTo = (content: CommunityContent) =>
  'parentId' in content && content.parentId
    ? { path: content.parentType === 'POST' ? ('post' as const) : ('comment' as const), id: content.parentId }
    : { path: 'post' as const, id: content.id };

/** What can be done about a post, comment or reply, with the dialogs that follow. */
export function ContentMenu({ isOpen, onClose, contentType, content, isPinned }: ContentMenuProps) {
  const { red } = useThemeColors();
  const { evaluate } = useFeatureFlags();
  const { name: routeName } = useRoute();
  const runner = useGetCommunitySettingsQuery().data?.userProfile?.id;
  const profile = useGetUserCommunityProfileQuery().data?.getCommunityProfileById;
  const share = useShareCurrentRoute(linkTo(content));
  const pinning = usePinning(content, isPinned);
  const removal = useRemoval(content, contentType);
  const hideRejected = useRejection(content);
  const blocking = useBlockUser(content.author?.id);
  const [showUserDetails, { loading: isShowingDetails }] = useTriggerViewCommunityUserDetailsMutation();
  const [dialog, setDialog] = useState<'delete' | 'block'>();
  const contentReport = useRef<BottomSheetModal>(null);
  const userReport = useRef<BottomSheetModal>(null);

  const { author, space } = content;
  const authorName = author?.name ?? '';
  const isOwn = !!runner && author?.id === runner;
  /** Of somebody who still has an account. */
  const isOthers = !isOwn && !!author;
  const canPin =
    routeName === ROUTE_COMMUNITY_SPACE && contentType === 'POST' && isUserAdminOfSpace(profile, space?.id);

  const requestDetails = () => {
    const { error, success } = texts.viewCommunityUserDetails;
    return showUserDetails({ variables: { userId: author?.id ?? '', postId: content.id } })
      .then(({ data }) => expectDone(data?.triggerViewCommunityUserDetails))
      .then(
        () => Toast.show({ type: 'success', text1: success }),
        (failure: unknown) => {
          logger.error('ContentMenu: Error requesting user details', failure);
          Toast.show({ type: 'error', text1: error });
        },
      );
  };

  const entries: (AppBottomModalMenuEntry | false)[] = [
    { icon: 'share', text: texts.share.shareVia, onPress: share },
    canPin && {
      icon: 'pushPin',
      text: isPinned ? texts.pinPost.unpin : texts.pinPost.pin,
      onPress: pinning.toggle,
      isLoading: pinning.isLoading,
    },
    isOwn && {
      icon: 'delete',
      text: texts.deleteContent.button(contentType),
      textColor: red,
      next: () => setDialog('delete'),
    },
    isOthers && {
      icon: 'person',
      text: texts.reportContent.user.button(authorName),
      next: () => userReport.current?.present(),
    },
    !isOwn && {
      icon: 'warning',
      text: texts.reportContent.content.button(contentType),
      next: () => contentReport.current?.present(),
    },
    isOthers && {
      icon: 'notAllowed',
      text: texts.blockUser.button,
      textColor: red,
      next: () => setDialog('block'),
    },
    evaluate({ flag: FeatureFlag.VIEW_COMMUNITY_USER_DETAILS }) && {
      icon: 'info',
      text: texts.viewCommunityUserDetails.button,
      onPress: requestDetails,
      isLoading: isShowingDetails,
    },
  ];

  const closeDialog = () => setDialog(undefined);
  const block = async () => {
    const isBlocked = await blocking.block();
    closeDialog();
    if (isBlocked) hideRejected();
  };

  return (
    <>
      <AppBottomModalMenu buttons={entries} isOpen={isOpen} onClose={onClose} />
      <AppAlertModalV2
        isOpen={dialog === 'delete'}
        onClose={closeDialog}
        title={texts.deleteContent.confirmationTitle(contentType)}
        message={texts.deleteContent.confirmationMessage(contentType)}
        confirmBtn={{
          text: texts.deleteContent.confirmationButton,
          type: 'errorOutline',
          loading: removal.isLoading,
          onPress: () => void removal.remove().finally(closeDialog),
        }}
        secondaryBtn={{ text: texts.deleteContent.cancelButton }}
      />
      <AppAlertModalV2
        isOpen={dialog === 'block'}
        onClose={closeDialog}
        title={texts.blockUser.confirmationTitle}
        message={texts.blockUser.confirmationMessage(authorName)}
        confirmBtn={{
          text: texts.blockUser.confirmationButton,
          type: 'errorOutline',
          loading: blocking.isLoading,
          onPress: () => void block(),
        }}
        secondaryBtn={{ text: texts.blockUser.cancelButton }}
      />
      {!isOwn && (
        <ReportContentModal
          modalRef={contentReport}
          type="content"
          content={content}
          contentType={contentType}
          onRejected={hideRejected}
        />
      )}
      {isOthers && <ReportContentModal modalRef={userReport} type="user" profile={author} onRejected={hideRejected} />}
    </>
  );
}
