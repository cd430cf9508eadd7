import type { Shoe } from '@/api';
import { shoeSelectionModal } from '@/text/table/shoeSelectionModal';

/** Stands for no shoe wherever one is chosen. The server never gives out its id. */
export const DUMMY_SHOE: Shoe = { id: '0', name: shoeSelectionModal.otherCard, visible: true };

export const isDummyShoe = ({ id }: Shoe): boolean => id === DUMMY_SHOE.id;

const rank = ({ retired, active }: Shoe) => (retired ? 2 : 0) + (active ? 0 : 1);

/** The active shoe first and retired ones last; otherwise as they came. */
export function sortShoes<S extends Shoe>(shoes: readonly S[] | null | undefined, hideRetired = false): S[] {
  return (shoes ?? []).filter((shoe) => !hideRetired || shoe.retired === false).sort((a, b) => rank(a) - rank(b));
}

type ShoeTexts = Pick<Shoe, 'name' | 'brand' | 'model' | 'color'>;

const describe = ({ brand, model, color }: ShoeTexts, separator: string) =>
  [brand ?? '', ...[model, color].filter(Boolean)].join(separator);

export const getShoeInfoLabel = (shoe: ShoeTexts): string => describe(shoe, ' • ');

/** The name to store: a shoe is never without one. */
export const getShoeNickname = (shoe: ShoeTexts): string => shoe.name || describe(shoe, ', ');
