import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import type { RefObject } from 'react';

import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';

import { SearchableList } from './SearchableList';
import { SheetTitle } from './SheetTitle';

interface ListSelectBottomSheetProps {
  /** Present the sheet through it; it closes itself. */
  bottomSheetModalRef: RefObject<BottomSheetModal | null>;
  title: string;
  values: string[];
  valueSelected: (value: string) => void;
  disableSearch?: boolean;
  /** It has gone, after a choice or without one. */
  onDismiss?: () => void;
}

/** One text out of a long list. */
export function ListSelectBottomSheet({
  bottomSheetModalRef,
  title,
  values,
  valueSelected,
  disableSearch,
  onDismiss,
}: ListSelectBottomSheetProps) {
  const close = () => bottomSheetModalRef.current?.close();
  return (
    <AppBottomSheetModal
      ref={bottomSheetModalRef}
      aria-label={title}
      snapPoints={SNAP_POINTS}
      enableDynamicSizing={false}
      onDismiss={onDismiss}
      handleComponent={() => <SheetTitle title={title} onClose={close} />}
    >
      <SearchableList
        values={values}
        disableSearch={disableSearch}
        onSelect={(value) => {
          close();
          valueSelected(value);
        }}
      />
    </AppBottomSheetModal>
  );
}

const SNAP_POINTS = ['90%'];
