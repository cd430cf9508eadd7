import { type ReactNode, useState } from 'react';

import type { CreateCommunityPostInput } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { CommunityPostTag } from '@/api/enums';
import type { Attempt } from '@/running/saving/createOnce';
import { logger } from '@/services/logger';
import { community } from '@/text/table/community';
import { Toast } from '@/ui/Toast';

import type { ContentForm, ContentFormValues } from './contentForm';
import { CreateContent } from './CreateContent';
import { CreateShareYourRunPost } from './CreateShareYourRunPost';
import { createPost } from './sendContent';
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
  const [attempt] = useState<Attempt<CreateCommunityPostInput>>({});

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
    if (!created) Toast.show({ type: 'error', text1: community.errors.createPost });
    else if (!form.isClosed()) onComplete?.();
  };

  const form: ContentForm = useNewContentForm({
    initial: { type: 'post', spaceId: isShareYourRunPost ? '' : (defaultSpaceId ?? '') },
    isValid: ({ title, spaceId, images }) => title.trim() !== '' && spaceId !== '' && images.length <= limit,
    deliver,
  });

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
