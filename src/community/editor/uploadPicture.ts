import type { GenerateCommunitySignedUploadUrlMutation } from '@/api';
import { files } from '@/platform/files';
import { withPatience } from '@/platform/patience';

type Targets = NonNullable<GenerateCommunitySignedUploadUrlMutation['generateCommunitySignedUploadUrl']>;

/** Where one picture goes: straight to storage, which accepts it for the sake of the signed fields. */
export type CommunitySignedUploadUrl = Targets[number];

interface Picture {
  path: string;
  mime: string;
  fileName?: string;
}

/** What storage answers to a picture that it has kept. */
const KEPT = 204;
/** A post waits for its pictures, and several may share a slow line. */
const LIMIT_MS = 180_000;

/** Rejects unless storage has the picture afterwards. */
export async function uploadPicture(
  { url, key, fields }: CommunitySignedUploadUrl,
  { path, mime, fileName }: Picture,
): Promise<void> {
  const signed = (fields ?? []).map((field) => [field.key ?? '', field.value ?? ''] as const);
  const status = await withPatience(LIMIT_MS, (signal) =>
    files.upload(url ?? '', {
      fields: [...signed, ['Content-Type', mime], ['Content-Encoding', 'base64']],
      field: 'file',
      file: path,
      fileName: fileName ?? key ?? '',
      mime,
      signal,
    }),
  );
  if (status !== KEPT) throw new Error('Failed to upload image');
}
