import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type CommunityProfileFragment, useGetUserInfoQuery } from '@/api';
import { CommunityContentType } from '@/api/enums';
import { AppText } from '@/ui/AppText';
import { ProfileIcon } from '@/ui/ProfileIcon';
import { SPACING, useThemeColors } from '@/ui/theme';

import { answerTexts } from './answerTexts';
import type { ContentFormValues } from './contentForm';
import { PostInputSpaceSelect } from './PostInputSpaceSelect';

interface CommentInputWrapperProps {
  /** Says what is answered. */
  isActive?: boolean;
  replyingTo?: Pick<CommunityProfileFragment, 'name'> | null;
  /** What the comment answers. */
  parentContentType?: CommunityContentType;
  children?: ReactNode;
}

interface PostInputWrapperProps {
  isShareYourRunPost?: boolean;
  children?: ReactNode;
}

export interface CreateContentInputWrapperProps extends CommentInputWrapperProps, PostInputWrapperProps {
  type: ContentFormValues['type'];
}

export function CreateContentInputWrapper({
  type,
  replyingTo,
  parentContentType,
  isShareYourRunPost,
  children,
}: Omit<CreateContentInputWrapperProps, 'isActive'>) {
  return type === 'comment' ? (
    <CommentInputWrapper isActive replyingTo={replyingTo} parentContentType={parentContentType}>
      {children}
    </CommentInputWrapper>
  ) : (
    <PostInputWrapper isShareYourRunPost={isShareYourRunPost}>{children}</PostInputWrapper>
  );
}

export function CommentInputWrapper({ isActive, replyingTo, parentContentType, children }: CommentInputWrapperProps) {
  const { burntSienna, shuttleGrey } = useThemeColors();
  const { subtitle } = answerTexts(parentContentType);
  return (
    <View style={[styles.row, isActive ? styles.atTop : styles.centred]}>
      <OwnPicture />
      <View style={styles.column}>
        {isActive && (
          <AppText type="labelLg" color={shuttleGrey.text} numberOfLines={1}>
            {`${subtitle} `}
            {parentContentType === CommunityContentType.Comment && (
              <AppText type="labelLg" color={burntSienna}>
                {replyingTo?.name}
              </AppText>
            )}
          </AppText>
        )}
        {children}
      </View>
    </View>
  );
}

const PostInputWrapper = ({ isShareYourRunPost, children }: PostInputWrapperProps) => (
  <View style={[styles.row, styles.atTop, styles.tall]}>
    <OwnPicture />
    <View style={styles.column}>
      <PostInputSpaceSelect isShareYourRunPost={isShareYourRunPost} />
      {children}
    </View>
  </View>
);

function OwnPicture() {
  const { data } = useGetUserInfoQuery();
  return <ProfileIcon size="small" profileUri={data?.userProfile?.picture} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACING.s8 },
  atTop: { alignItems: 'flex-start' },
  centred: { alignItems: 'center' },
  tall: { flexGrow: 1, alignItems: 'stretch' },
  column: { flex: 1, gap: SPACING.s4 },
});
