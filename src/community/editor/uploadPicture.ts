import type { GenerateCommunitySignedUploadUrlMutation } from '@/api';
import { files } from '@/platform/files';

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

/** Rejects unless storage has the picture afterwards. */
export async function uploadPicture(
  { url, key, fields }: CommunitySignedUploadUrl,
  { path, mime, fileName }: Picture,
): Promise<void> {
  const signed = (fields ?? []).map((field) => [field.key ?? '', field.value ?? ''] as const);
  const status = await files.upload(url ?? '', {
    fields: [...signed, ['Content-Type', mime], ['Content-Encoding', 'base64']],
    field: 'file',
    file: path,
    fileName: fileName ?? key ?? '',
    mime,
  });
  if (status !== KEPT) throw new Error('Failed to upload image');
}
