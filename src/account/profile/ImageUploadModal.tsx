import { useState } from 'react';

import { files } from '@/platform/files';
import { type Photo, photos } from '@/platform/photos';
import { logger } from '@/services/logger';
import { appRequestCameraPermissions, appRequestGalleryPermissions } from '@/services/permissions';
import { strings } from '@/text';
import { ActionMenu } from '@/ui/ActionMenu';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

import { showUploadError } from './showUploadError';

interface ImageUploadModalProps {
  isOpen: boolean;
  onClose: () => void;
  /** Given the picture in Base64. */
  handleImageUpload: (data: string, mime: string) => unknown;
}

/** Small enough to travel inside a request. */
const PICTURE = { crop: 'round', longestSide: 500, quality: 0.1 } as const;

type Source = 'gallery' | 'camera';

const SOURCES = {
  gallery: {
    allow: appRequestGalleryPermissions,
    open: async () => (await photos.pick(PICTURE))[0],
    blocked: strings.shareToScreen.galleryPermissionsBlockedMessage,
  },
  camera: {
    allow: appRequestCameraPermissions,
    open: () => photos.take({ ...PICTURE, withFrontCamera: true }),
    blocked: strings.shareToScreen.cameraPermissionsBlockedMessage,
  },
} satisfies Record<Source, object>;

/** The picture has its place on the server, or in nobody's. */
async function readOnce({ path }: Photo): Promise<string> {
  const data = await files.readBase64(path);
  await files.delete(path).catch((error: unknown) => logger.info('A picture stays in the cache', error));
  return data;
}

/** Lets the runner take a picture of themselves or choose one, and cut it round. */
export function ImageUploadModal({ isOpen, onClose, handleImageUpload }: ImageUploadModalProps) {
  const [blocked, setBlocked] = useState<Source>('gallery');
  const [isBlockedOpen, setIsBlockedOpen] = useState(false);
  const { gallery, camera } = strings.imageUpload;

  const explainBlocked = (source: Source) => {
    onClose();
    setBlocked(source);
    setIsBlockedOpen(true);
  };

  async function choose(source: Source) {
    const { allow, open } = SOURCES[source];
    if (!(await allow(() => explainBlocked(source)))) return;
    try {
      const photo = await open();
      if (photo) handleImageUpload(await readOnce(photo), photo.mime);
    } catch (error) {
      logger.info('No picture was taken over', error);
      // On Android the sheet would hide the toast.
      onClose();
      showUploadError();
    }
  }

  return (
    <>
      <ActionMenu
        isOpen={isOpen}
        onClose={onClose}
        label={strings.manageProfile.title}
        actions={[
          { title: gallery, icon: 'gallery', onPress: () => choose('gallery') },
          { title: camera, icon: 'camera', onPress: () => choose('camera') },
        ]}
      />
      <AppAlertModalV2
        isOpen={isBlockedOpen}
        onClose={() => setIsBlockedOpen(false)}
        type={AppAlertType.INFO}
        showIcon
        title={strings.shareToScreen.permissionsBlockedTitle}
        message={SOURCES[blocked].blocked()}
      />
    </>
  );
}
