import { supportChat, type SupportChatUser } from '@/platform/supportChat';

import { logger } from '../logger';

export interface SupportChatTraits {
  email?: string;
  name?: string;
  [attribute: string]: string | number | boolean | null | undefined;
}

/** What the support team sees beside a conversation. Everything but e-mail and name is an attribute of our own. */
export async function intercomUpdateUser(traits?: SupportChatTraits): Promise<void> {
  if (!traits) return;
  logger.info('Intercom update user');
  const { email, name, ...attributes } = traits;
  const user: SupportChatUser = {
    email,
    name,
    custom: Object.fromEntries(Object.entries(attributes).filter(([, value]) => value != null)),
  };
  try {
    await supportChat.updateUser(user);
    logger.info('Intercom update user successful with traits');
  } catch (error) {
    logger.info('Intercom update user error', error);
  }
}
