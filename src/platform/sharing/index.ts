import { setStringAsync } from 'expo-clipboard';
import { Linking, Share } from 'react-native';
import FileShare, { Social } from 'react-native-share';

import { buildConfig } from '../buildConfig';
import { isIOS } from '../device';
import type { PictureApp, Sharing } from './types';

export type { Sharing } from './types';

const APPS: Record<PictureApp, { link: string; onAndroid: string; onIOS: string }> = {
  whatsApp: { link: 'whatsapp://app', onAndroid: 'com.whatsapp', onIOS: 'id310633997' },
  instagramStory: { link: 'instagram-stories://share', onAndroid: 'com.instagram.android', onIOS: 'id389801252' },
};

/** Without the app, Android would show the picture in some other one. The store offers it instead. */
async function demandApp(app: PictureApp): Promise<void> {
  const { link, onAndroid, onIOS } = APPS[app];
  const isThere = isIOS()
    ? await Linking.canOpenURL(link)
    : (await FileShare.isPackageInstalled(onAndroid)).isInstalled;
  if (isThere) return;
  await Linking.openURL(isIOS() ? `itms-apps://apps.apple.com/app/${onIOS}` : `market://details?id=${onAndroid}`);
  throw new Error('The phone lacks this app');
}

export const sharing: Sharing = {
  async shareLink({ message, url }) {
    // Android shares one text and would drop the address.
    const { action } = await Share.share(
      isIOS() ? { ...(message && { message }), url } : { message: message ? `${message} ${url}` : url },
    );
    if (action === Share.dismissedAction) throw new Error('User did not share');
  },
  async shareFile({ url, type, name }) {
    // Android hands data over as a file, and the library lets other apps read only those of the inner cache.
    const options = { url, type, filename: name, title: name, useInternalStorage: true, failOnCancel: false };
    const { success } = await FileShare.open(options);
    // On Android the library calls each share cancelled.
    return success || !isIOS();
  },
  async sharePicture(url, app) {
    await demandApp(app);
    const type = 'image/jpeg';
    if (app === 'whatsApp') {
      await FileShare.shareSingle({ social: Social.Whatsapp, url, type, message: '', useInternalStorage: true });
    } else {
      const appId = buildConfig('FACEBOOK_APP_ID') ?? '';
      const picture = { backgroundImage: url, type, useInternalStorage: true };
      await FileShare.shareSingle({ social: Social.InstagramStories, appId, ...picture });
    }
  },
  async copyText(text) {
    await setStringAsync(text);
  },
};
