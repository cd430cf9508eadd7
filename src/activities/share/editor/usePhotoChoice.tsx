import { useState } from 'react';

import { type Photo, photos } from '@/platform/photos';
import { logger } from '@/services/logger';
import { appRequestCameraPermissions, appRequestGalleryPermissions } from '@/services/permissions';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { Toast } from '@/ui/Toast';

type Source = 'camera' | 'gallery';

const PHOTO = { crop: 'square', longestSide: 1500 } as const;
const texts = strings.shareToScreen;
const TOAST_MS = 1500;

const ask = { camera: appRequestCameraPermissions, gallery: appRequestGalleryPermissions };
const open: Record<Source, () => Promise<Photo | null | undefined>> = {
  camera: () => photos.take(PHOTO),
  gallery: async () => (await photos.pick(PHOTO))[0],
};

/** Lets the runner take or pick a photo for the card, and explains where the system forbids it. */
export function usePhotoChoice(onPhoto: (path: string, source: Source) => void) {
  const [blocked, setBlocked] = useState<Source>();

  async function choose(source: Source) {
    if (!(await ask[source](() => setBlocked(source)))) return;
    const photo = await open[source]();
    if (photo) onPhoto(photo.path, source);
  }
  const choosePhoto = (source: Source) =>
    choose(source).catch((error: unknown) => {
      logger.info(`No photo from the ${source}`, error);
      Toast.hide();
      Toast.show({ type: 'error', text1: strings.imageUpload.error, visibilityTime: TOAST_MS });
    });

  const [shown, setShown] = useState<Source>('gallery');
  if (blocked && blocked !== shown) setShown(blocked);
  const message =
    shown === 'gallery' ? texts.galleryPermissionsBlockedMessage() : texts.cameraPermissionsBlockedMessage();

  const blockedAlert = (
    <AppAlertModalV2
      isOpen={!!blocked}
      onClose={() => setBlocked(undefined)}
      type={AppAlertType.INFO}
      showIcon
      title={texts.permissionsBlockedTitle}
      message={message}
    />
  );
  return { choosePhoto, blockedAlert };
}
