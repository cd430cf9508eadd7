import { File } from 'expo-file-system';
import { captureRef } from 'react-native-view-shot';

import { files } from '../files';
import { random } from '../random';
import type { Capture } from './types';

export type { Capture } from './types';

const QUALITY = 0.92;

export const capture: Capture = {
  async view(view, name) {
    const path = await captureRef(view, { format: 'jpg', quality: QUALITY, result: 'tmpfile' });
    // iOS gives a bare path. Android may have put the file where no other app can be shown it.
    const captured = new File(path.startsWith('/') ? `file://${path}` : path);
    const place = files.addressOf({ folder: 'cache', name: `${name}${random.uuid()}.jpg` });
    await captured.move(new File(place));
    return place;
  },
};
