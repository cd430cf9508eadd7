/** Lets what is inside open bottom sheets. */
export { BottomSheetModalProvider as SheetHost } from '@gorhom/bottom-sheet';

/** What lies beneath an open sheet is out of a screen reader's reach: iOS and browsers see to that by themselves. */
export const useHiddenBeneath = (): void => {};
