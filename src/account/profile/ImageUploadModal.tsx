import { files } from '@/platform/files';
import type { Photo } from '@/platform/photos';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { ActionMenu } from '@/ui/ActionMenu';
import { usePhotoChoice } from '@/ui/usePhotoChoice';

interface ImageUploadModalProps {
  isOpen: boolean;
  onClose: () => void;
  /** Given the picture in Base64. */
  handleImageUpload: (data: string, mime: string) => unknown;
}

/** Small enough to travel inside a request. */
const PICTURE = { crop: 'round', longestSide: 500, quality: 0.1, withFrontCamera: true } as const;

/** The picture has its place on the server, or in nobody's. */
async function readOnce({ path }: Photo): Promise<string> {
  const data = await files.readBase64(path);
  await files.delete(path).catch((error: unknown) => logger.info('A picture stays in the cache', error));
  return data;
}

/** Lets the runner take a picture of themselves or choose one, and cut it round. */
export function ImageUploadModal({ isOpen, onClose, handleImageUpload }: ImageUploadModalProps) {
  const { gallery, camera } = strings.imageUpload;
  const { choosePhoto, isChoosing, blockedAlert } = usePhotoChoice({
    ...PICTURE,
    onPhoto: async (photo) => handleImageUpload(await readOnce(photo), photo.mime),
    // iOS shows one dialog at a time.
    onFailure: onClose,
  });
  return (
    <>
      <ActionMenu
        isOpen={isOpen}
        onClose={onClose}
        // Closed under the system's own screen, iOS would close that instead and leave the menu behind, unseen.
        staysOpen={isChoosing}
        label={strings.manageProfile.title}
        actions={[
          { title: gallery, icon: 'gallery', onPress: () => choosePhoto('gallery') },
          { title: camera, icon: 'camera', onPress: () => choosePhoto('camera') },
        ]}
      />
      {blockedAlert}
    </>
  );
}
