import { GetDeletedUsersDocument } from '../generated/account';
import type { AppClient } from './AppClient';

/** Which of these accounts are gone. Only the server knows that for certain: a session ends in other ways, too. */
export async function findDeletedUsers(client: AppClient, ids: string[]): Promise<string[]> {
  const query = { query: GetDeletedUsersDocument, variables: { ids }, fetchPolicy: 'no-cache' } as const;
  const { data } = await client.query(query);
  if (!data?.getDeletedUsers) throw new Error('Whether accounts were deleted is unknown');
  return data.getDeletedUsers;
}
