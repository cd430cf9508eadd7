import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logger } from '@/services/logger';
import { strings } from '@/text';
import { tidyTyped } from '@/text/words';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import { PageTitle } from '@/ui/PageTitle';
import type { SheetRef } from '@/ui/TallSheet';
import { SPACING } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { useForm } from '@/ui/useForm';

interface RenameSheetProps {
  bottomSheetModalRef: SheetRef;
  title: string;
  subtitle?: string;
  placeholder: string;
  button: string;
  /** The present name. */
  name: string;
  /** Gives the message when a name can't be taken. */
  rule: (name: string) => string | undefined;
  /** Else only on submitting. */
  checksWhileTyping?: boolean;
  autoFocus?: boolean;
  /** The sheet closes once this is done. After a failure the name can be sent again. */
  onSubmit: (name: string) => unknown;
}

const SNAP_POINTS = ['50%'];

/** Asks for a new name. */
export function RenameSheet({ bottomSheetModalRef, ...form }: RenameSheetProps) {
  return (
    <AppBottomSheetModal
      ref={bottomSheetModalRef}
      aria-label={form.title}
      snapPoints={SNAP_POINTS}
      enableDynamicSizing={false}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
    >
      <RenameForm bottomSheetModalRef={bottomSheetModalRef} {...form} />
    </AppBottomSheetModal>
  );
}

/** Lives only while the sheet is open, so it always begins with the present name. */
function RenameForm({
  bottomSheetModalRef,
  title,
  subtitle,
  placeholder,
  button,
  name,
  rule,
  checksWhileTyping,
  autoFocus,
  onSubmit,
}: RenameSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const field = useRef<TextInputInstance>(null);
  const form = useForm({ name }, { name: rule });

  const typed = form.values.name;
  // The present name may be longer than a new one can be, which is no fault of the runner's.
  const isChecked = checksWhileTyping && typed && typed !== name;
  const message = isChecked ? rule(typed) : form.messages.name;

  const [progress, setProgress] = useState<'sending' | 'failed'>();
  /** The runner may close the sheet meanwhile, and open it again. */
  const isOpen = () => !!field.current;

  const submit = () => {
    field.current?.blur();
    if (progress === 'sending' || !form.check()) return;
    setProgress('sending');
    Promise.resolve(onSubmit(typed)).then(
      () => {
        setProgress(undefined);
        if (isOpen()) bottomSheetModalRef.current?.dismiss();
      },
      (error: unknown) => {
        logger.info('The name was not changed', error);
        setProgress('failed');
        if (!isOpen()) Toast.show({ type: 'error', text1: strings.common.error });
      },
    );
  };

  return (
    <BottomSheetScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, { paddingBottom: bottom || SPACING.s16 }]}
    >
      <PageTitle>{title}</PageTitle>
      {subtitle && <AppText type="bodySm">{subtitle}</AppText>}
      <View style={[styles.field, subtitle ? styles.near : styles.far]}>
        <AppTextInput
          isBottomSheet
          autoFocus={autoFocus}
          textInputRef={field}
          aria-label={placeholder}
          placeholder={placeholder}
          autoCorrect={false}
          autoCapitalize="words"
          returnKeyType="done"
          value={typed}
          onChangeText={(text) => form.change('name', tidyTyped(text))}
          onSubmitEditing={submit}
          isInvalid={!typed}
          error={message ?? (progress === 'failed' ? strings.common.error : undefined)}
          // A name that can’t be taken isn’t the connection’s fault.
          hideNetworkError={!!message}
        />
      </View>
      <AppButton disabled={!typed} loading={progress === 'sending'} onPress={submit}>
        {button}
      </AppButton>
    </BottomSheetScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: SPACING.s16 },
  field: { flexGrow: 1, marginBottom: SPACING.s16 },
  near: { marginTop: SPACING.s16 },
  far: { marginTop: SPACING.s36 },
});
