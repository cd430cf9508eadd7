import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import type { CommunityContentType } from '@/api/enums';
import { MOST_CHARACTERS } from '@/api/limits';
import { community } from '@/text/table/community';
import { AppTextInput } from '@/ui/AppTextInput';
import { AppTouchable } from '@/ui/AppTouchable';
import { SPACING } from '@/ui/theme';

import { answerTexts } from './answerTexts';
import type { ContentFormValues } from './contentForm';
import { CreateContentImage } from './CreateContentImage';
import { createContentTestIDs } from './testIDs';
import { useContentForm } from './useContentForm';

interface CreateContentInputProps {
  type: ContentFormValues['type'];
  /** What a comment answers. */
  parentContentType?: CommunityContentType;
  isBottomSheet?: boolean;
}

/** The fields of the nearest form, and its pictures. */
export function CreateContentInput({ type, parentContentType, isBottomSheet }: CreateContentInputProps) {
  const { title, textContent } = useContentForm(({ values }) => values);
  const change = useContentForm((form) => form.change);
  const isSending = useContentForm((form) => form.isSending);
  const hasPictures = useContentForm(({ values }) => values.images.length > 0);
  const body = useRef<TextInputInstance>(null);
  const field = { isBottomSheet, variant: 'ghost', editable: !isSending } as const;

  const text = {
    ...field,
    multiline: true,
    maxLength: MOST_CHARACTERS.text,
    value: textContent,
    onChangeText: (value: string) => change({ textContent: value }),
  };
  if (type === 'comment') {
    return (
      <>
        <AppTextInput
          {...text}
          autoFocus
          textType="bodyMd"
          placeholder={answerTexts(parentContentType).placeholder}
          style={styles.text}
          testID={createContentTestIDs.contentInput}
        />
        <Pictures />
      </>
    );
  }
  return (
    <>
      <AppTextInput
        {...field}
        autoFocus
        textType="bodyMdBold"
        maxLength={MOST_CHARACTERS.title}
        placeholder={community.createPost.titlePlaceholder}
        value={title}
        onChangeText={(value) => change({ title: value })}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => body.current?.focus()}
        style={styles.text}
        testID={createContentTestIDs.titleInput}
      />
      {/* A touch anywhere below the title starts the text. */}
      <AppTouchable accessible={false} onPress={() => body.current?.focus()} style={!hasPictures && styles.rest}>
        <AppTextInput
          {...text}
          textInputRef={body}
          textType="bodySm"
          scrollEnabled={false}
          placeholder={community.createPost.contentPlaceholder}
          style={styles.text}
        />
      </AppTouchable>
      <Pictures />
    </>
  );
}

function Pictures() {
  const images = useContentForm(({ values }) => values.images);
  const changeImage = useContentForm((form) => form.changeImage);
  if (images.length === 0) return null;
  return (
    <View style={styles.pictures}>
      {images.map((image) => (
        <View key={image.path} style={styles.picture}>
          <CreateContentImage image={image} onRemove={() => changeImage(image.path, null)} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { paddingVertical: SPACING.s8, paddingHorizontal: 0 },
  rest: { flexGrow: 1 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACING.s8, marginTop: SPACING.s4 },
  picture: { width: '48%' },
});
