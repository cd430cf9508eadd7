import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { type Shoe, useUpdateShoeMutation } from '@/api';
import { ShoeSelectionModal } from '@/running/shoes/ShoeSelectionModal';

import { RODActiveShoePill } from './RODActiveShoePill';

interface ActiveShoeProps {
  activeShoe?: Shoe | null;
}

/** The pill with the shoe that the run will count for, and the list to choose another from. */
export function ActiveShoeChoice({ activeShoe }: ActiveShoeProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <RODActiveShoePill activeShoe={activeShoe} onPress={() => setIsOpen(true)} />
      <ActiveShoeModal activeShoe={activeShoe} isOpen={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

export function ActiveShoeModal({ activeShoe, ...modal }: ActiveShoeProps & { isOpen: boolean; onClose(): void }) {
  const navigation = useNavigation();
  const [updateShoe] = useUpdateShoeMutation({ refetchQueries: ['GetShoes'], awaitRefetchQueries: true });

  async function select(shoe: Shoe | undefined) {
    const changed = shoe ?? activeShoe;
    if (!changed || shoe?.id === activeShoe?.id) return;
    await updateShoe({ variables: { input: { id: changed.id, active: !!shoe } } });
  }

  return <ShoeSelectionModal {...modal} initialShoe={activeShoe} onSelectShoe={select} navigation={navigation} />;
}
