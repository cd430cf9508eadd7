import { useGenerateCommunitySignedUploadUrlMutation } from '@/api';

import type { CommunitySignedUploadUrl } from './uploadPicture';

/** Asks for places for as many pictures as are to be uploaded. */
export function useUploadTargets() {
  const [generateUrls] = useGenerateCommunitySignedUploadUrlMutation();
  return async (count: number): Promise<readonly CommunitySignedUploadUrl[]> => {
    const { data } = await generateUrls({ variables: { count } });
    return data?.generateCommunitySignedUploadUrl ?? [];
  };
}
