import { recordCall } from '../simulator';

/** A browser looks after its own cache. */
export const clearPictureCache = (): Promise<void> => recordCall('pictureCache', 'clear');
