import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type TextInputInstance, useWindowDimensions, View } from 'react-native';

import type { CommunityProfileFragment } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import type { CommunityContentType } from '@/api/enums';
import { MOST_CHARACTERS } from '@/api/limits';
import { logger } from '@/services/logger';
import { alreadyStored, holdWork, signInAgain, useUnsavedWork } from '@/services/unsavedWork';
import { spoken } from '@/text/spoken';
import { community } from '@/text/table/community';
import { announce } from '@/ui/announce';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppKeyboardAvoidingView } from '@/ui/AppKeyboardAvoidingView';
import { AppTextInput } from '@/ui/AppTextInput';
import { keepFocus } from '@/ui/AppTextInput/FieldButton';
import { BottomSheetPickerHeader } from '@/ui/BottomSheetPickerHeader';
import { Icon } from '@/ui/Icon';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { useBottomInset } from '@/ui/useBottomInset';
import { useIsKeyboardVisible } from '@/ui/useIsKeyboardVisible';

import { tellOfFailure } from '../content/gone';
import { answerTexts } from './answerTexts';
import { draftFor } from './commentDrafts';
import type { ContentForm, ContentFormValues } from './contentForm';
import { CreateContent } from './CreateContent';
import { CreateContentControls } from './CreateContentControls';
import { CommentInputWrapper } from './inputWrappers';
import { createComment } from './sendContent';
import { createContentTestIDs } from './testIDs';
import { ContentFormContext, useContentForm, useNewContentForm } from './useContentForm';

interface CommentReplyInputProps {
  /** The list above the bar. */
  children: ReactNode;
  /** What is answered. */
  contentId: string;
  contentType: CommunityContentType;
  /** Unset until that is known; null for somebody who has deleted their account. */
  author?: Pick<CommunityProfileFragment, 'name'> | null;
  /** The server has taken an answer, which is on the list now. */
  onSent: () => void;
}

/** The bar under a post or comment in which the runner answers it. */
export function CommentReplyInput({ children, contentId, contentType, author, onSent }: CommentReplyInputProps) {
  const styles = useStyles();
  const bottom = useBottomInset();
  const isKeyboardVisible = useIsKeyboardVisible();
  const [isEditorOpen, setIsEditorOpen] = useState(false);
  const editor = useRef<BottomSheetModal>(null);
  const field = useRef<TextInputInstance>(null);
  const client = useAppClient();
  const [draft] = useState(() => draftFor(contentId));

  const form: ContentForm = useNewContentForm({
    initial: { type: 'comment', textContent: draft.text() },
    isValid: ({ textContent, images }) => images.length <= 1 && (textContent.trim() !== '' || images.length === 1),
    // The bar is free for the next comment at once.
    deliver: async (values) => {
      form.read().change({ textContent: '', images: [] });
      editor.current?.close();
      field.current?.blur();
      void send(values);
    },
  });
  useEffect(() => draft.showIn(form), [draft, form]);

  /** Puts the comment back into the form if it fails: in front of what has been typed since. */
  const send = async ({ textContent, images }: ContentFormValues) => {
    const input = { parentId: contentId, content: textContent.trim(), imageKey: images[0]?.s3Key };
    const letGo = holdWork();
    try {
      await draft.inTurn(textContent, () => createComment(client, draft.attempt, contentType, input));
      letGo();
      // Of an earlier attempt, which would contradict this one.
      Toast.hide();
      announce(spoken.commentSent);
      onSent();
    } catch (error) {
      letGo();
      logger.error('Error creating comment', error);
      Toast.hide();
      if (form.isClosed()) draft.giveBack(textContent);
      else {
        const { values, change } = form.read();
        change({
          textContent: [textContent, values.textContent].filter(Boolean).join('\n'),
          images: [...images, ...values.images],
        });
      }
      if (!signInAgain()) void tellOfFailure(client, { contentId, contentType }, community.errors.createComment);
    }
  };

  if (author === undefined) return null;
  const answered = { replyingTo: author, parentContentType: contentType };

  return (
    <AppKeyboardAvoidingView scrollView keyboardAdjust={isEditorOpen ? 'adjustPan' : 'adjustResize'}>
      <View style={styles.list}>{children}</View>
      <ContentFormContext value={form}>
        <View style={[styles.bar, { paddingBottom: isKeyboardVisible ? 0 : bottom }]}>
          <CompactInput {...answered} field={field} editor={editor} />
        </View>
      </ContentFormContext>
      <AppBottomSheetModal
        ref={editor}
        aria-label={answerTexts(contentType).placeholder}
        snapPoints={SNAP_POINTS}
        enableDynamicSizing={false}
        keyboardBehavior="extend"
        onChange={(index) => setIsEditorOpen(index >= 0)}
        onDismiss={() => setIsEditorOpen(false)}
        handleComponent={() => (
          <BottomSheetPickerHeader bottomSheetRef={editor} cancelButtonText={community.createPost.cancel} />
        )}
      >
        <ContentFormContext value={form}>
          <CreateContent type="comment" {...answered} />
        </ContentFormContext>
      </AppBottomSheetModal>
    </AppKeyboardAvoidingView>
  );
}

interface CompactInputProps {
  replyingTo: Pick<CommunityProfileFragment, 'name'> | null;
  parentContentType: CommunityContentType;
  field: React.RefObject<TextInputInstance | null>;
  editor: React.RefObject<BottomSheetModal | null>;
}

/** One field until the runner writes, then with all that belongs to a comment. */
function CompactInput({ replyingTo, parentContentType, field, editor }: CompactInputProps) {
  const styles = useStyles();
  const { shuttleGrey } = useThemeColors();
  const { width } = useWindowDimensions();
  const [isFocused, setIsFocused] = useState(false);
  const text = useContentForm(({ values }) => values.textContent);
  const hasPicture = useContentForm(({ values }) => values.images.length > 0);
  const isSending = useContentForm((form) => form.isSending);
  const change = useContentForm((form) => form.change);
  const isActive = isFocused || hasPicture || text !== '';
  useUnsavedWork(text !== '', alreadyStored);

  const expand = () => {
    field.current?.blur();
    editor.current?.present();
  };

  return (
    <>
      <View style={styles.padded}>
        <CommentInputWrapper isActive={isActive} replyingTo={replyingTo} parentContentType={parentContentType}>
          <View style={styles.inputRow}>
            <AppTextInput
              isCompact
              multiline
              textInputRef={field}
              testID={createContentTestIDs.compactInput}
              textType="bodySm"
              placeholder={answerTexts(parentContentType).placeholder}
              maxLength={MOST_CHARACTERS.text}
              value={text}
              editable={!isSending}
              onChangeText={(value) => change({ textContent: value })}
              onFocus={() => setIsFocused(true)}
              onBlur={() => setIsFocused(false)}
              style={styles.input}
              containerStyle={{ maxWidth: width - SPACING.s72 }}
            />
            {isActive && (
              <View {...keepFocus} style={styles.expand}>
                <AppIconButton
                  type="transparent"
                  size="small"
                  icon={<Icon name="fullScreen" color={shuttleGrey.text} />}
                  accessibilityLabel={spoken.largeEditor}
                  onPress={expand}
                />
              </View>
            )}
          </View>
        </CommentInputWrapper>
      </View>
      {isActive && (
        // In browsers a press would first take the focus from the field, and these controls with it.
        <View {...keepFocus}>
          <CreateContentControls type="comment" parentContentType={parentContentType} bottomSheetModalRef={editor} />
        </View>
      )}
    </>
  );
}

const SNAP_POINTS = ['90%'];

const useStyles = makeStyles((colors) => ({
  list: { flex: 1 },
  bar: { borderTopWidth: 1, borderColor: colors.porcelain.border, backgroundColor: colors.whiteBackground },
  padded: { paddingVertical: SPACING.s8, paddingHorizontal: SPACING.s16 },
  inputRow: { justifyContent: 'center' },
  input: { maxHeight: 120, paddingTop: SPACING.s10, paddingBottom: SPACING.s10, paddingRight: SPACING.s40 },
  expand: { position: 'absolute', right: SPACING.s4 },
}));
