import { useIsFocused, useNavigation } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { ScrollView, View } from 'react-native';

import { isAndroid } from '@/platform/device';
import { photos } from '@/platform/photos';
import { system } from '@/platform/system';
import { signInAgain, useUnsavedWork } from '@/services/unsavedWork';
import { useUnsentText } from '@/services/unsentText';
import { AppKeyboardAvoidingView } from '@/ui/AppKeyboardAvoidingView';
import { makeStyles, SPACING } from '@/ui/theme';
import { useIsKeyboardVisible } from '@/ui/useIsKeyboardVisible';

import { reportFailedPicture, toDraft, uploadsOf } from './attachPhotos';
import { CreateContentControls } from './CreateContentControls';
import { CreateContentInput } from './CreateContentInput';
import { CreateContentInputWrapper } from './inputWrappers';
import { keepAsNewPost } from './storedDrafts';
import { ContentFormContext, useContentForm } from './useContentForm';
import { useImageLimit } from './useImageLimit';
import { useUploadTargets } from './useUploadTargets';

/** Edits a post about a run, whose captured card is its first picture. */
export function CreateShareYourRunPost({ tempImageFilePath }: { tempImageFilePath?: string }) {
  const styles = useStyles();
  const isKeyboardVisible = useIsKeyboardVisible();
  useCard(tempImageFilePath);
  useGuardedText();
  return (
    <AppKeyboardAvoidingView isIOS13Modal scrollView keyboardAdjust={isAndroid() ? 'adjustPan' : 'adjustResize'}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.fill}
        contentContainerStyle={styles.content}
      >
        <CreateContentInputWrapper type="post" isShareYourRunPost>
          <CreateContentInput type="post" />
        </CreateContentInputWrapper>
      </ScrollView>
      <View style={[styles.controls, isAndroid() && isKeyboardVisible && styles.raised]}>
        <CreateContentControls type="post" isModalExpanded />
      </View>
    </AppKeyboardAvoidingView>
  );
}

/** What the post says isn't thrown away by a swipe, down on an iPhone or back on Android: its screen has a button for that. */
function useGuardedText() {
  const navigation = useNavigation();
  const hasText = useContentForm(({ values }) => values.title !== '' || values.textContent !== '');
  useUnsentText(hasText);
  const form = use(ContentFormContext)!;
  const isSending = useContentForm((each) => each.isSending);
  useUnsavedWork(hasText, isSending ? undefined : () => keepAsNewPost(form.read().values));
  useEffect(() => navigation.setOptions({ gestureEnabled: !hasText }), [navigation, hasText]);
  // The runner may look for a space on a screen above this one.
  const isGuarded = useIsFocused() && hasText;
  useEffect(() => (isGuarded ? system.onBackKey(() => {}) : undefined), [isGuarded]);
}

/** Puts the card into the form. A post about a run never goes out without it: sending tries a failed upload again. */
function useCard(path: string | undefined) {
  const form = use(ContentFormContext)!;
  const getTargets = useUploadTargets();
  const limit = useImageLimit();

  const attach = useEffectEvent(async (card: string) => {
    const size = await photos.sizeOf(card).catch(reportFailedPicture);
    if (!size) return false;
    const photo = { ...size, path: card, fileName: card, mime: 'image/jpeg' } as const;
    const { values, change } = form.read();
    // The runner has picked others in its place.
    if (values.images.length >= limit) return true;
    change({ images: [toDraft(photo), ...values.images] });
    return uploadsOf(form, [photo], getTargets)[0]!;
  });
  useEffect(() => {
    if (!path) return;
    const attachCard = async () => {
      const isThere = await attach(path);
      if (!isThere && form.read().isSending) signInAgain(() => keepAsNewPost(form.read().values));
      return isThere;
    };
    form.read().start(attachCard, { isRequired: true });
  }, [form, path]);
}

const useStyles = makeStyles((colors) => ({
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: SPACING.s12 },
  controls: { borderTopWidth: 1, borderColor: colors.porcelain.border, backgroundColor: colors.whiteBackground },
  raised: { marginBottom: SPACING.s40 },
}));
