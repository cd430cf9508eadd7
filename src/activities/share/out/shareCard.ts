import { sharing } from '@/platform/sharing';
import { strings } from '@/text';

export const ShareMethod = {
  WHATSAPP: 'WHATSAPP',
  SHARE_MORE: 'SHARE_MORE',
  INSTAGRAM_STORY: 'INSTAGRAM_STORY',
} as const;
export type ShareMethod = keyof typeof ShareMethod;

/** How the log and the analytics name each way. */
export const SHARE_WAYS: Record<ShareMethod, { log: string; shareLocation: string }> = {
  WHATSAPP: { log: 'User shared run to WhatsApp', shareLocation: 'WhatsApp' },
  INSTAGRAM_STORY: { log: 'User shared run to Instagram Stories', shareLocation: 'Instagram' },
  SHARE_MORE: { log: 'User shared run via more options', shareLocation: 'More Options' },
};

/** Hands a card over. False when the runner thought better of it. */
export async function shareCard(url: string, method: ShareMethod): Promise<boolean> {
  if (method === ShareMethod.SHARE_MORE) {
    return sharing.shareFile({ url, type: 'image/jpeg', name: strings.shareWorkoutScreen.shareWorkoutTitle });
  }
  await sharing.sharePicture(url, method === ShareMethod.WHATSAPP ? 'whatsApp' : 'instagramStory');
  return true;
}
