import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { type Shoe, useUpdateShoeMutation } from '@/api';
import { ShoeSelectionModal } from '@/running/shoes/ShoeSelectionModal';

import { RODActiveShoePill } from './RODActiveShoePill';

/** The pill with the shoe that the run will count for, and the list to choose another from. */
export function ActiveShoeChoice({ activeShoe }: { activeShoe?: Shoe | null }) {
  const navigation = useNavigation();
  const [isOpen, setIsOpen] = useState(false);
  const [updateShoe] = useUpdateShoeMutation({ refetchQueries: ['GetShoes'], awaitRefetchQueries: true });

  async function select(shoe: Shoe | undefined) {
    const changed = shoe ?? activeShoe;
    if (!changed || shoe?.id === activeShoe?.id) return;
    await updateShoe({ variables: { input: { id: changed.id, active: !!shoe } } });
  }

  return (
    <>
      <RODActiveShoePill activeShoe={activeShoe} onPress={() => setIsOpen(true)} />
      <ShoeSelectionModal
        isOpen={isOpen}
        initialShoe={activeShoe}
        onSelectShoe={select}
        onClose={() => setIsOpen(false)}
        navigation={navigation}
      />
    </>
  );
}
