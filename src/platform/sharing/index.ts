import { setStringAsync } from 'expo-clipboard';
import { Share } from 'react-native';
import FileShare from 'react-native-share';

import { isIOS } from '../device';
import type { Sharing } from './types';

export type { SharedFile, SharedLink, Sharing } from './types';

export const sharing: Sharing = {
  async shareLink({ message, url }) {
    // Android shares one text and would drop the address.
    const { action } = await Share.share(isIOS() ? { message, url } : { message: `${message} ${url}` });
    if (action === Share.dismissedAction) throw new Error('User did not share');
  },
  async shareFile({ url, type, name }) {
    // Android hands data over as a file, and the library lets other apps read only those of the inner cache.
    await FileShare.open({ url, type, filename: name, title: name, useInternalStorage: true, failOnCancel: false });
  },
  async copyText(text) {
    await setStringAsync(text);
  },
};
