import { supportChat, type SupportChatUser } from '@/platform/supportChat';

import { logger } from '../logger';

/** What the support team sees beside a conversation. Everything but e-mail and name is an attribute of our own. */
export async function intercomUpdateUser({ email, name, ...attributes }: Record<string, unknown>): Promise<void> {
  const custom = Object.fromEntries(Object.entries(attributes).filter(([, value]) => value != null));
  try {
    await supportChat.updateUser({ email, name, custom } as SupportChatUser);
  } catch (error) {
    logger.error('The support chat did not take the user’s details', error);
  }
}
