import { files } from '@/platform/files';
import type { Photo } from '@/platform/photos';
import { logger } from '@/services/logger';
import { community } from '@/text/table/community';
import { Toast } from '@/ui/Toast';

import type { ContentForm, ContentImageDraft } from './contentForm';
import { type CommunitySignedUploadUrl, uploadPicture } from './uploadPicture';

const { imageUploadFailed, maxImagesExceeded } = community.errors;

export function reportFailedPicture(error: unknown): void {
  logger.warn('Failed to upload Community image', error);
  Toast.show({ type: 'error', text1: imageUploadFailed });
}

type Form = Pick<ContentForm, 'read'>;
type GetTargets = (count: number) => Promise<readonly CommunitySignedUploadUrl[]>;

export const toDraft = ({ path, width, height }: Photo): ContentImageDraft => ({
  path,
  status: 'uploading',
  dimensions: { width, height },
});

/** Adds picked photos to a form and uploads them all together. Beyond the limit the first ones are left out. */
export function attachPhotos(form: Form, selection: readonly Photo[], limit: number, getTargets: GetTargets): void {
  const { values, addImages, start } = form.read();
  const excess = Math.max(0, selection.length + values.images.length - limit);
  if (excess > 0) Toast.show({ type: 'error', text1: maxImagesExceeded });
  for (const { path } of selection.slice(0, excess)) void files.delete(path).catch(() => {});
  const photos = selection.slice(excess);
  if (photos.length === 0) return;
  addImages(photos.map(toDraft));
  for (const upload of uploadsOf(form, photos, getTargets)) start(() => upload);
}

/** Uploads pictures that the form shows. One that fails leaves it. */
export function uploadsOf(form: Form, photos: readonly Photo[], getTargets: GetTargets): Promise<boolean>[] {
  const { changeImage } = form.read();
  const targets = getTargets(photos.length);
  let isReported = false;

  return photos.map(async (photo, index) => {
    try {
      const target = (await targets)[index];
      if (!target?.key) throw new Error('There is no place for the picture');
      changeImage(photo.path, { s3Key: target.key });
      await uploadPicture(target, photo);
      changeImage(photo.path, { status: 'complete' });
      return true;
    } catch (error) {
      // Nobody needs to hear it of a form that has been closed, or several times of one selection.
      const isShown = form.read().values.images.some(({ path }) => path === photo.path);
      if (isShown && !isReported) reportFailedPicture(error);
      isReported = true;
      changeImage(photo.path, null);
      return false;
    }
  });
}
