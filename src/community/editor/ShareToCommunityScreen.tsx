import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  type TextInputInstance,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ShareRunCommunityInputV3 } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { MOST_CHARACTERS } from '@/api/limits';
import type { Attempt } from '@/running/saving/createOnce';
import { useScrollToFocusedField } from '@/running/saving/useScrollToFocusedField';
import { logger } from '@/services/logger';
import type { ROUTE_SHARE_TO_COMMUNITY_SCREEN, RouteParams } from '@/services/routes';
import { signInAgain, useUnsavedWork } from '@/services/unsavedWork';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppHeader } from '@/ui/AppHeader';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import { useAfterTyping } from '@/ui/AppTextInput/useAfterTyping';
import { SPACING } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { refetchFeeds } from '../feed/feedCache';
import { shareRun } from './sendContent';
import { keepAsNewPost } from './storedDrafts';
import { useUploadShareYourRunImageFileToCommunity } from './useUploadShareYourRunImageFileToCommunity';

const texts = strings.shareToCommunityScreen;
const TOAST_MS = 1500;
/** Between the caption and the keyboard. */
const SPARE_ROOM = 150;

/** Posts a photographed card, with a title and a caption, to the space for shared runs. */
export function ShareToCommunityScreen({
  route: {
    params: {
      cardDimensions: [across, down],
      shareImage: { tempFileRef },
    },
  },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_SHARE_TO_COMMUNITY_SCREEN>) {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const scroller = useRef<ScrollViewInstance>(null);
  const caption = useRef<TextInputInstance>(null);
  const scrollToField = useScrollToFocusedField(scroller, SPARE_ROOM);
  const [title, setTitle] = useState('');
  const [content, setContent] = useState('');
  const [isPosting, setIsPosting] = useState(false);
  const [isPosted, setIsPosted] = useState(false);
  const { handleUploadImage } = useUploadShareYourRunImageFileToCommunity();
  const [attempt] = useState<Attempt<ShareRunCommunityInputV3>>({});
  const client = useAppClient();
  const keep = () => keepAsNewPost({ title, textContent: content });
  // Of one that is on its way, the answer decides.
  useUnsavedWork(!isPosted && (title !== '' || content !== ''), isPosting ? undefined : keep);

  async function send() {
    const { key } = await handleUploadImage(tempFileRef);
    await shareRun(client, attempt, { imageKey: key ?? '', title, content });
  }

  const post = useAfterTyping(() => {
    setIsPosting(true);
    send()
      .then(
        () => {
          setIsPosted(true);
          // The answer holds no post that could be added to them.
          void refetchFeeds(client);
          Toast.hide();
          Toast.show({ type: 'success', text1: texts.successToast, visibilityTime: TOAST_MS });
        },
        (error: unknown) => {
          logger.error('Error sharing to community:', error);
          Toast.hide();
          if (signInAgain(keep)) return;
          Toast.show({ type: 'error', text1: texts.errorToast, visibilityTime: TOAST_MS });
        },
      )
      .finally(() => setIsPosting(false));
  });

  return (
    <AppScreen keyboardAware scrollView>
      <AppHeader
        headerLeft="back"
        headerTitle={texts.title}
        customHeaderRight={
          <AppButton
            type="text"
            size="small"
            loading={isPosting}
            disabled={!title || !content || isPosted}
            trackingEvent={{ name: 'Share to community pressed' }}
            onPress={post}
          >
            {texts.post}
          </AppButton>
        }
      />
      <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: bottom }}>
        <AppImage
          source={{ uri: tempFileRef }}
          contentFit="contain"
          style={[styles.card, { height: width, width: (width * across) / down }]}
        />
        <View style={styles.form}>
          {isPosted ? (
            <AppText textAlign="center">{texts.postShared}</AppText>
          ) : (
            <>
              <AppText>{strings.shareRunModal.communityDescription}</AppText>
              <AppTextInput
                aria-label={texts.postTitlePlaceholder}
                placeholder={texts.postTitlePlaceholder}
                maxLength={MOST_CHARACTERS.title}
                value={title}
                onChangeText={setTitle}
              />
              <AppTextInput
                multiline
                textInputRef={caption}
                scrollEnabled={false}
                aria-label={texts.postCaptionPlaceholder}
                placeholder={texts.postCaptionPlaceholder}
                maxLength={MOST_CHARACTERS.text}
                value={content}
                onChangeText={setContent}
                onFocus={() => caption.current && scrollToField(caption.current)}
                style={styles.caption}
              />
            </>
          )}
        </View>
      </ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center' },
  form: { gap: SPACING.s16, padding: SPACING.s16 },
  caption: { minHeight: 150, textAlignVertical: 'top' },
});
