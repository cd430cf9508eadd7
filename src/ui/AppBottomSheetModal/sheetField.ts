import { BottomSheetTextInput } from '@gorhom/bottom-sheet';

import type { FieldComponent } from '@/ui/AppTextInput/PlatformField';

export const sheetField = BottomSheetTextInput as unknown as FieldComponent;
