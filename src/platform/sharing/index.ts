import { setStringAsync } from 'expo-clipboard';
import { Share } from 'react-native';

import { isIOS } from '../device';
import type { Sharing } from './types';

export type { SharedLink, Sharing } from './types';

export const sharing: Sharing = {
  async shareLink({ message, url }) {
    // Android shares one text and would drop the address.
    const { action } = await Share.share(isIOS() ? { message, url } : { message: `${message} ${url}` });
    if (action === Share.dismissedAction) throw new Error('User did not share');
  },
  async copyText(text) {
    await setStringAsync(text);
  },
};
