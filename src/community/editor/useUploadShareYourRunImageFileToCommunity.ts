import { type CommunitySignedUploadUrl, uploadPicture } from './uploadPicture';
import { useUploadTargets } from './useUploadTargets';

/** Uploads the JPEG file of a captured card. What comes back says under which key the card can be posted. */
export function useUploadShareYourRunImageFileToCommunity() {
  const getTargets = useUploadTargets();

  /** Rejects unless storage has the picture. */
  const handleUploadImage = async (path: string): Promise<CommunitySignedUploadUrl> => {
    const [target] = await getTargets(1);
    if (!target) throw new Error('An Invalid URL');
    await uploadPicture(target, { path, fileName: path, mime: 'image/jpeg' });
    return target;
  };
  return { handleUploadImage };
}
