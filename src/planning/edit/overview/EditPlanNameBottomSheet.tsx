import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useUpdateCustomPlanNameMutation } from '@/api';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { planNameSchema } from '@/text/validation';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppButton } from '@/ui/AppButton';
import { AppTextInput } from '@/ui/AppTextInput';
import { PageTitle } from '@/ui/PageTitle';
import type { SheetRef } from '@/ui/TallSheet';
import { SPACING } from '@/ui/theme';
import { useForm } from '@/ui/useForm';

interface EditPlanNameBottomSheetProps {
  bottomSheetModalRef: SheetRef;
  orderId?: string;
  currentPlanName?: string;
}

const SNAP_POINTS = ['50%'];
const texts = strings.editPlanName;

export function EditPlanNameBottomSheet({ bottomSheetModalRef, ...plan }: EditPlanNameBottomSheetProps) {
  return (
    <AppBottomSheetModal
      ref={bottomSheetModalRef}
      aria-label={texts.title}
      snapPoints={SNAP_POINTS}
      enableDynamicSizing={false}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
    >
      <NameForm {...plan} onDone={() => bottomSheetModalRef.current?.dismiss()} />
    </AppBottomSheetModal>
  );
}

const withCapital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

const nameRule = (name: string) => (name ? planNameSchema(name) : texts.nameErrorMessage);

type NameFormProps = Omit<EditPlanNameBottomSheetProps, 'bottomSheetModalRef'> & { onDone: () => void };

/** Lives only while the sheet is open, so it always begins with the present name. */
function NameForm({ orderId, currentPlanName = '', onDone }: NameFormProps) {
  const { bottom } = useSafeAreaInsets();
  const field = useRef<TextInputInstance>(null);
  const form = useForm({ name: currentPlanName }, { name: nameRule });
  const [rename, { loading, error }] = useUpdateCustomPlanNameMutation();
  const { name } = form.values;

  const submit = () => {
    field.current?.blur();
    if (loading || !form.check()) return;
    const customPlanName = withCapital(name.trim());
    if (!orderId || customPlanName === currentPlanName) return onDone();
    rename({ variables: { input: { customPlanName, orderId } } }).then(onDone, (failure: unknown) =>
      logger.info('Failed to edit plan name', failure),
    );
  };

  return (
    <BottomSheetScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, { paddingBottom: bottom || SPACING.s16 }]}
    >
      <PageTitle>{texts.title}</PageTitle>
      <View style={styles.field}>
        <AppTextInput
          isBottomSheet
          textInputRef={field}
          aria-label={texts.placeholder}
          placeholder={texts.placeholder}
          autoCorrect={false}
          autoCapitalize="words"
          returnKeyType="done"
          value={name}
          onChangeText={(text) => form.change('name', withCapital(text).trimStart())}
          onSubmitEditing={submit}
          isInvalid={!name}
          error={form.messages.name ?? (error && strings.common.error)}
        />
      </View>
      <AppButton disabled={!name} loading={loading} onPress={submit}>
        {texts.updateBtn}
      </AppButton>
    </BottomSheetScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: SPACING.s16 },
  field: { flexGrow: 1, marginTop: 36, marginBottom: SPACING.s16 },
});
