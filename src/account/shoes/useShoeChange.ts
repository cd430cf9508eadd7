import { type Shoe, type UpdateShoeInput, useAppClient, useUpdateShoeMutation } from '@/api';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

/** Changes what a shoe is used for. That can change other shoes too, so the list is there anew before `onDone`. */
export function useShoeChange(shoe: Shoe, onDone: () => void) {
  const client = useAppClient();
  const [update, { loading }] = useUpdateShoeMutation();

  async function change(input: Omit<UpdateShoeInput, 'id'>) {
    try {
      await update({ variables: { input: { id: shoe.id, ...input } } });
    } catch (error) {
      logger.info('The shoe was not changed', error);
      return Toast.show({ type: 'error', text1: strings.common.error });
    }
    await client.refetch(['GetShoes']).catch(() => {});
    onDone();
  }

  return { change, loading };
}
