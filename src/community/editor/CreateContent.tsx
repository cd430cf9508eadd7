import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';

import { isAndroid } from '@/platform/device';
import { alreadyStored, useUnsavedWork } from '@/services/unsavedWork';
import { useUnsentText } from '@/services/unsentText';
import { SHEET_RADIUS } from '@/ui/AppBottomSheetModal';
import { SheetHost } from '@/ui/AppBottomSheetModal/SheetHost';
import { makeStyles, SPACING } from '@/ui/theme';

import { useCreatePostControllerSelector } from '../CreatePostControllerProvider';
import { CreateContentControls } from './CreateContentControls';
import { CreateContentInput } from './CreateContentInput';
import { CreateContentInputWrapper, type CreateContentInputWrapperProps } from './inputWrappers';
import { useContentForm } from './useContentForm';

interface CreateContentProps extends Omit<CreateContentInputWrapperProps, 'children' | 'isActive'> {
  /** Stands here and not in the sheet's handle where the shade of another sheet has to cover it. */
  header?: ReactNode;
}

/** Edits the nearest form in a bottom sheet, which keeps clear of the keyboard itself. */
export function CreateContent({ header, ...props }: CreateContentProps) {
  const styles = useStyles();
  const { type, parentContentType } = props;
  useSwipeLock(type === 'post');
  return (
    // Screen readers pass over all that lies beside an open sheet, so the choice of a space opens inside this one; and
    // inside a view of its own, since the outer sheet reaches below the window.
    <View style={styles.fill}>
      <SheetHost>
        {header}
        <BottomSheetScrollView
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          <CreateContentInputWrapper {...props}>
            <CreateContentInput type={type} parentContentType={parentContentType} isBottomSheet />
          </CreateContentInputWrapper>
        </BottomSheetScrollView>
        <View style={styles.controls}>
          <CreateContentControls type={type} parentContentType={parentContentType} isModalExpanded />
        </View>
      </SheetHost>
    </View>
  );
}

/** What a post says isn't thrown away by a swipe or a message. */
function useSwipeLock(isPost: boolean) {
  const hasText = useContentForm(({ values }) => values.title !== '' || values.textContent !== '');
  const setIsLocked = useCreatePostControllerSelector((controller) => controller.setDisablePostModalSwipeDown);
  useUnsentText(isPost && hasText);
  useUnsavedWork(isPost && hasText, alreadyStored);
  useEffect(() => {
    if (!isPost) return;
    setIsLocked(hasText);
    return () => setIsLocked(false);
  }, [isPost, hasText, setIsLocked]);
}

const useStyles = makeStyles((colors) => ({
  fill: { flex: 1, borderTopLeftRadius: SHEET_RADIUS, borderTopRightRadius: SHEET_RADIUS, overflow: 'hidden' },
  content: {
    flexGrow: 1,
    paddingHorizontal: SPACING.s16,
    paddingBottom: isAndroid() ? SPACING.s52 : SPACING.s12,
  },
  controls: { borderTopWidth: 1, borderColor: colors.porcelain.border, backgroundColor: colors.whiteBackground },
}));
