import { type ReactNode, useEffect, useState } from 'react';

import type { CreateCommunityPostInput } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { CommunityPostTag } from '@/api/enums';
import type { Attempt } from '@/running/saving/createOnce';
import { logger } from '@/services/logger';
import { signInAgain } from '@/services/unsavedWork';
import { community } from '@/text/table/community';
import { Toast } from '@/ui/Toast';

import type { ContentForm, ContentFormValues } from './contentForm';
import { CreateContent } from './CreateContent';
import { CreateShareYourRunPost } from './CreateShareYourRunPost';
import { createPost } from './sendContent';
import { keepAsNewPost, NEW_POST, readDraft, storeDraft, watchedAttempt } from './storedDrafts';
import { ContentFormContext, useNewContentForm } from './useContentForm';
import { useImageLimit } from './useImageLimit';

interface PostInputProps {
  defaultSpaceId?: string;
  isShareYourRunPost?: boolean;
  /** The captured card, which becomes the post's picture. */
  tempImageFilePath?: string;
  /** The bar of the sheet that it is written in. */
  header?: ReactNode;
  /** The post is out, and the runner hasn't closed the editor meanwhile. */
  onComplete?: () => void;
}

/** Writes a new post. It keeps what was written until the server has taken it. */
export function PostInput({
  defaultSpaceId,
  isShareYourRunPost = false,
  tempImageFilePath,
  header,
  onComplete,
}: PostInputProps) {
  const limit = useImageLimit();
  const client = useAppClient();
  // A run's card would be missing.
  const [kept] = useState(() => (isShareYourRunPost ? undefined : readDraft<CreateCommunityPostInput>(NEW_POST)));
  const [attempt] = useState<Attempt<CreateCommunityPostInput>>(() =>
    isShareYourRunPost
      ? {}
      : watchedAttempt(kept?.open, (open) => storeDraft(NEW_POST, { textContent: '', ...readDraft(NEW_POST), open })),
  );

  const deliver = async ({ title, textContent, images, spaceId }: ContentFormValues) => {
    const input = {
      title: title.trim(),
      content: textContent.trim(),
      spaceId,
      imageKeys: images.flatMap(({ s3Key }) => s3Key ?? []),
      tags: isShareYourRunPost ? [CommunityPostTag.ShareYourRun] : undefined,
    };
    const created = await createPost(client, attempt, input).catch((error: unknown) =>
      logger.error('Error creating post', error),
    );
    // Of an earlier attempt, which would contradict this one.
    Toast.hide();
    if (created) return form.isClosed() ? undefined : onComplete?.();
    const isKept = signInAgain(() => isShareYourRunPost && keepAsNewPost({ title, textContent }));
    if (!isKept) Toast.show({ type: 'error', text1: community.errors.createPost });
  };

  const form: ContentForm = useNewContentForm({
    initial: {
      type: 'post',
      title: kept?.title ?? '',
      textContent: kept?.textContent ?? '',
      spaceId: isShareYourRunPost ? '' : (defaultSpaceId ?? kept?.spaceId ?? ''),
    },
    isValid: ({ title, spaceId, images }) => title.trim() !== '' && spaceId !== '' && images.length <= limit,
    deliver,
  });

  // Until the runner closes its editor.
  useEffect(() => {
    if (isShareYourRunPost) return;
    const store = () => {
      const { title, textContent, spaceId } = form.read().values;
      storeDraft(NEW_POST, { title, textContent, spaceId, open: attempt.open });
    };
    const stop = form.subscribe(store);
    return () => {
      stop();
      storeDraft(NEW_POST);
    };
  }, [form, attempt, isShareYourRunPost]);

  return (
    <ContentFormContext value={form}>
      {isShareYourRunPost ? (
        <CreateShareYourRunPost tempImageFilePath={tempImageFilePath} />
      ) : (
        <CreateContent type="post" header={header} />
      )}
    </ContentFormContext>
  );
}
