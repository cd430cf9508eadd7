import { useState } from 'react';

import { type Photo, type Photos, photos } from '@/platform/photos';
import { logger } from '@/services/logger';
import { appRequestCameraPermissions, appRequestGalleryPermissions } from '@/services/permissions';
import { imageUpload } from '@/text/table/imageUpload';
import { shareToScreen as texts } from '@/text/table/shareToScreen';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { Toast } from '@/ui/Toast';

type PhotoSource = 'camera' | 'gallery';
type Options = Parameters<Photos['take']>[0];

const SOURCES = {
  gallery: {
    allow: appRequestGalleryPermissions,
    open: async (options: Options) => (await photos.pick(options))[0],
    blocked: texts.galleryPermissionsBlockedMessage,
  },
  camera: {
    allow: appRequestCameraPermissions,
    open: (options: Options) => photos.take(options),
    blocked: texts.cameraPermissionsBlockedMessage,
  },
} satisfies Record<PhotoSource, object>;

export function showPhotoError(): void {
  Toast.hide();
  Toast.show({ type: 'error', text1: imageUpload.error, visibilityTime: 1500 });
}

interface PhotoChoice extends Options {
  /** The runner is told when it fails. */
  onPhoto: (photo: Photo, source: PhotoSource) => unknown;
  /** Makes room for what the runner is told when there is no photo. */
  onFailure?: () => void;
}

/** Lets the runner take or pick a photo, and explains where the system forbids it. */
export function usePhotoChoice({ onPhoto, onFailure, ...options }: PhotoChoice) {
  // The alert still shows its words while it fades out.
  const [blocked, setBlocked] = useState<PhotoSource>('gallery');
  const [isBlocked, setIsBlocked] = useState(false);
  const [isChoosing, setIsChoosing] = useState(false);

  const explainBlocked = (source: PhotoSource) => {
    onFailure?.();
    setBlocked(source);
    setIsBlocked(true);
  };

  async function choosePhoto(source: PhotoSource) {
    const { allow, open } = SOURCES[source];
    if (!(await allow(() => explainBlocked(source)))) return;
    setIsChoosing(true);
    try {
      const photo = await open(options).finally(() => setIsChoosing(false));
      if (photo) await onPhoto(photo, source);
    } catch (error) {
      logger.info(`No photo from the ${source}`, error);
      onFailure?.();
      showPhotoError();
    }
  }

  const blockedAlert = (
    <AppAlertModalV2
      isOpen={isBlocked}
      onClose={() => setIsBlocked(false)}
      type={AppAlertType.INFO}
      showIcon
      title={texts.permissionsBlockedTitle}
      message={SOURCES[blocked].blocked()}
    />
  );
  return { choosePhoto, isChoosing, blockedAlert };
}
