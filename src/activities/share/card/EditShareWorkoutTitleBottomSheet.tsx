import { strings } from '@/text';
import { shareWorkoutTitleSchema } from '@/text/validation';
import { RenameSheet } from '@/ui/RenameSheet';
import type { SheetRef } from '@/ui/TallSheet';

interface EditShareWorkoutTitleBottomSheetProps {
  bottomSheetModalRef: SheetRef;
  title: string;
  /** The title holds for the card only. */
  handleCustomTitle: (title: string) => void;
}

const texts = strings.shareWorkoutScreen.editTitleModal;
const titleRule = (title: string) => (title ? shareWorkoutTitleSchema(title) : texts.titleShortErrorMsg);

export function EditShareWorkoutTitleBottomSheet({
  bottomSheetModalRef,
  title,
  handleCustomTitle,
}: EditShareWorkoutTitleBottomSheetProps) {
  return (
    <RenameSheet
      bottomSheetModalRef={bottomSheetModalRef}
      title={texts.title}
      subtitle={texts.subtitle}
      placeholder={strings.editPlanName.placeholder}
      button={texts.update}
      name={title}
      rule={titleRule}
      checksWhileTyping
      autoFocus
      onSubmit={handleCustomTitle}
    />
  );
}
