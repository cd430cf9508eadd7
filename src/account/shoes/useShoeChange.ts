import { type Shoe, type UpdateShoeInput, useAppClient, useUpdateShoeMutation } from '@/api';
import { logger } from '@/services/logger';

/** Changes what a shoe is used for. That can change other shoes too, so the list is there anew before `onDone`. */
export function useShoeChange(shoe: Shoe, onDone: () => void) {
  const client = useAppClient();
  const [update, { loading, error, reset }] = useUpdateShoeMutation();

  /** Says whether it was changed. */
  async function change(input: Omit<UpdateShoeInput, 'id'>): Promise<boolean> {
    try {
      await update({ variables: { input: { id: shoe.id, ...input } } });
    } catch (failure) {
      logger.info('The shoe was not changed', failure);
      return false;
    }
    await client.refetch(['GetShoes']).catch(() => {});
    onDone();
    return true;
  }

  return { change, loading, error, reset };
}
