import { useUpdateCustomPlanNameMutation } from '@/api';
import { strings } from '@/text';
import { planNameSchema } from '@/text/validation';
import { tidyFinished } from '@/text/words';
import { RenameSheet } from '@/ui/RenameSheet';
import type { SheetRef } from '@/ui/TallSheet';

interface EditPlanNameBottomSheetProps {
  bottomSheetModalRef: SheetRef;
  orderId?: string;
  currentPlanName?: string;
}

const texts = strings.editPlanName;
const nameRule = (name: string) => (name ? planNameSchema(name) : texts.nameErrorMessage);

export function EditPlanNameBottomSheet({
  bottomSheetModalRef,
  orderId,
  currentPlanName = '',
}: EditPlanNameBottomSheetProps) {
  const [rename] = useUpdateCustomPlanNameMutation();

  const submit = (name: string) => {
    const customPlanName = tidyFinished(name);
    if (!orderId || customPlanName === currentPlanName) return undefined;
    return rename({ variables: { input: { customPlanName, orderId } } });
  };

  return (
    <RenameSheet
      bottomSheetModalRef={bottomSheetModalRef}
      title={texts.title}
      placeholder={texts.placeholder}
      button={texts.updateBtn}
      name={currentPlanName}
      rule={nameRule}
      onSubmit={submit}
    />
  );
}
