import { type AppClient, ClearPartnerRaceAttributionDocument } from '@/api';
import { logger } from '@/services/logger';
import { AF_RACE_REFER_PLAN_ID, deleteFromMkkvStorage, getStringFromMkkvStorage, USER_ID } from '@/services/store';

/** After this neither a link nor a partner's code leads the runner to the race again. */
export function forgetRaceLink(client: AppClient): void {
  deleteFromMkkvStorage(AF_RACE_REFER_PLAN_ID);
  const id = client.cache.identify({ __typename: 'User', id: getStringFromMkkvStorage(USER_ID) ?? '' });
  const forgetPartner = () => client.cache.modify({ id, fields: { partnerCodeRaceAttribution: () => null } });
  // At once, for the screen beneath; and again, since an older answer may have brought the race back meanwhile.
  forgetPartner();
  client
    .mutate({ mutation: ClearPartnerRaceAttributionDocument })
    .then(forgetPartner, (error: unknown) => logger.info('Could not clear the partner race', error));
}
