import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { type RefObject, use, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { CommunityContentType } from '@/api/enums';
import { isIOS } from '@/platform/device';
import { photos } from '@/platform/photos';
import { spoken } from '@/text/spoken';
import { community } from '@/text/table/community';
import { AppButton } from '@/ui/AppButton';
import { AppIconButton } from '@/ui/AppIconButton';
import { useAfterTyping } from '@/ui/AppTextInput/useAfterTyping';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { useIsKeyboardVisible } from '@/ui/useIsKeyboardVisible';

import { answerTexts } from './answerTexts';
import { attachPhotos, reportFailedPicture } from './attachPhotos';
import type { ContentFormValues } from './contentForm';
import { createContentTestIDs } from './testIDs';
import { ContentFormContext, useContentForm } from './useContentForm';
import { useImageLimit } from './useImageLimit';
import { useUploadTargets } from './useUploadTargets';

const { maxOneImage } = community.postScreen.commentInput.validation;
/** In pixels. */
const LONGEST_SIDE = 1500;

interface CreateContentControlsProps {
  type: ContentFormValues['type'];
  /** What a comment answers. */
  parentContentType?: CommunityContentType;
  /** The row stands in the full editor. */
  isModalExpanded?: boolean;
  /** Opens when pictures are added, to show them. */
  bottomSheetModalRef?: RefObject<BottomSheetModal | null>;
}

/** The row under every editor: adds pictures and sends. */
export function CreateContentControls({
  type,
  parentContentType,
  isModalExpanded = false,
  bottomSheetModalRef,
}: CreateContentControlsProps) {
  const { codBlack } = useThemeColors();
  const form = use(ContentFormContext)!;
  const { canSend, isSending, send } = useContentForm((state) => state);
  const onPressSend = useAfterTyping(send);
  const getTargets = useUploadTargets();
  const limit = useImageLimit();
  const isKeyboardVisible = useIsKeyboardVisible();
  const { bottom } = useSafeAreaInsets();
  const isPost = type === 'post';
  const isPicking = useRef(false);
  const marginBottom = isIOS() ? SPACING.s20 : bottom;

  const pickPictures = async () => {
    const selection = await photos.pick({ longestSide: LONGEST_SIDE, severalAtOnce: isPost && limit > 1 });
    if (selection.length === 0) return;
    attachPhotos(form, selection, limit, getTargets);
    // It can't be sent until all but one are taken out.
    if (!isPost && form.read().values.images.length > 1) Toast.show({ type: 'error', text1: maxOneImage });
    bottomSheetModalRef?.current?.present();
  };

  const onImagePickerPress = () => {
    if (isPicking.current) return;
    isPicking.current = true;
    const picking = pickPictures()
      .then(
        () => true,
        (error: unknown) => {
          reportFailedPicture(error);
          return false;
        },
      )
      .finally(() => {
        isPicking.current = false;
      });
    // A phone prepares large photos for seconds after its picker has closed: a post that is sent meanwhile waits for them.
    form.read().start(() => picking);
  };

  return (
    <View style={[styles.row, isModalExpanded && !isKeyboardVisible && { marginBottom }]}>
      <AppIconButton
        type="transparent"
        round
        size="small"
        iconSize={SPACING.s24}
        icon={<Icon name="gallery" color={codBlack} />}
        accessibilityLabel={spoken.addPictures}
        hitSlop={HIT_SLOP.s12}
        disabled={isSending}
        onPress={onImagePickerPress}
      />
      <AppButton
        size="small"
        type="action"
        textStyle={styles.label}
        disabled={!canSend}
        loading={isSending}
        onPress={onPressSend}
        testID={isPost ? createContentTestIDs.submitPostBtn : createContentTestIDs.submitCommentBtn}
      >
        {isPost ? community.createPost.postButton : answerTexts(parentContentType).button}
      </AppButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: SPACING.s16,
  },
  label: { textTransform: 'uppercase' },
});
