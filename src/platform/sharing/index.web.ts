import { files } from '../files';
import { recordCall } from '../simulator';
import type { Sharing } from './types';

export type { Sharing } from './types';

/** A browser may keep its own clipboard shut; the simulated phone has the text all the same. */
const copy = async (text: string) => globalThis.navigator?.clipboard?.writeText(text).catch(() => {});

/** Few browsers have a share sheet: the others copy a link, and all save a file. */
export const sharing: Sharing = {
  async shareLink(link) {
    await recordCall('sharing', 'shareLink', link);
    const { message, url } = link;
    const text = message ? `${message} ${url}` : url;
    await (typeof navigator.share === 'function' ? navigator.share({ text: message, url }) : copy(text));
  },
  async shareFile(file) {
    await recordCall('sharing', 'shareFile', file);
    const { url, type, name } = file;
    const href = url.startsWith('data:') ? url : `data:${type};base64,${await files.readBase64(url)}`;
    Object.assign(document.createElement('a'), { href, download: `${name}.${type.split('/')[1]}` }).click();
    return true;
  },
  sharePicture: (path, app) => recordCall('sharing', 'sharePicture', path, app),
  async copyText(text) {
    await recordCall('sharing', 'copyText', text);
    await copy(text);
  },
};
