import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type ComponentRef, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { clock } from '@/platform/clock';
import { isIOS } from '@/platform/device';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import { useTimeout } from '@/services/hooks/useTimeout';
import { findRecord, type ROUTE_ACTIVITY_EDIT, type RouteParams } from '@/services/routes';
import { shallowEqual } from '@/services/shallowEqual';
import { alreadyStored, useUnsavedWork } from '@/services/unsavedWork';
import { strings } from '@/text';
import { tidyFinished, tidyTyped } from '@/text/words';
import { AppButton } from '@/ui/AppButton';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppTextInput, type AppTextInputProps } from '@/ui/AppTextInput';
import { NOTIFICATION_SOUND } from '@/ui/feedback';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { ScrollSeparator, updateSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';
import { UnsavedChangesAlert, useLeaveQuestion } from '@/ui/UnsavedChanges';

import { notify } from '../notify';
import { activityEditScreenTestIDs as testIDs } from '../testIDs';
import { useEditDraft, useSaveEdit, useStoredEdit } from './useSaveEdit';

export function ActivityEditScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACTIVITY_EDIT>) {
  const [saved] = useState(() => findRecord(params.textsKey));
  // An empty form would erase the texts that it doesn't know.
  if (!saved) return <AppErrorScreen />;
  return <EditForm id={params.activityId} saved={saved} onSaved={() => navigation.goBack()} />;
}

/** The keyboard has to be up before the form can scroll clear of it. */
const KEYBOARD_RISE_MS = 150;

interface EditFormProps {
  id: string;
  saved: ActivityTexts;
  onSaved: () => void;
}

function EditForm({ id, saved, onSaved }: EditFormProps) {
  const insets = useSafeAreaInsets();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const form = useRef<ComponentRef<typeof ScrollView>>(null);
  const scrollTimerRef = useTimeout();
  const [isAtTop, setIsAtTop] = useState(true);
  const draft = useEditDraft(id, saved);
  const [typed, setTyped] = useState({ ...saved, ...draft });
  const isUntouched = shallowEqual(typed, saved);
  const { save, discard, isSaving, problem } = useSaveEdit(id, 'Error Updating Activity', saved);
  const { question, leave } = useLeaveQuestion(!isUntouched && !isSaving);
  const { nameTitle, descriptionTitle, notesTitle } = strings.activityEdit;

  const field = (name: keyof ActivityTexts) => ({
    value: typed[name],
    onChangeText: (text: string) => setTyped((before) => ({ ...before, [name]: tidyTyped(text) })),
  });

  const revealNote = () => {
    if (!isIOS()) return;
    clock.clearTimeout(scrollTimerRef.current);
    scrollTimerRef.current = clock.setTimeout(() => form.current?.scrollToEnd(), KEYBOARD_RISE_MS);
  };

  const changes: Partial<ActivityTexts> = {};
  for (const name of ['name', 'description', 'privateNote'] as const) {
    const text = tidyFinished(typed[name]);
    // An untouched text stays as it came: the stand-in for a missing name is untidy itself.
    if (typed[name] === saved[name] || text === saved[name]) continue;
    // An activity is never without a name.
    if (text || name !== 'name') changes[name] = text;
  }
  const isChanged = Object.keys(changes).length > 0;
  useStoredEdit(id, typed, changes, saved);
  useUnsavedWork(!isUntouched, alreadyStored);

  const submit = async () => {
    Keyboard.dismiss();
    if (!isChanged) return;
    if (await save(changes)) leave(onSaved);
    else notify(strings.activityEdit.error, NOTIFICATION_SOUND);
  };

  return (
    <AppScreen keyboardAware scrollView>
      <View testID={testIDs.form} style={styles.fill}>
        <ScrollSeparator hide={isAtTop} />
        <ScrollView
          ref={form}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={SCROLL_EVENT_THROTTLE}
          onScroll={({ nativeEvent }) => updateSeparator(isAtTop, setIsAtTop, nativeEvent.contentOffset.y, SPACING.s16)}
          contentContainerStyle={[styles.fields, { paddingBottom: footerButtonsHeight + insets.bottom + SPACING.s16 }]}
        >
          <Field heading={nameTitle} {...field('name')} submitBehavior="blurAndSubmit" testID={testIDs.nameInput} />
          <Field heading={descriptionTitle} {...field('description')} {...GROWING} testID={testIDs.descriptionInput} />
          <Field
            heading={notesTitle}
            {...field('privateNote')}
            {...GROWING}
            error={problem}
            onFocus={revealNote}
            testID={testIDs.notesInput}
          />
        </ScrollView>
        <FooterButtons
          shadow
          onLayout={onLayoutFooterButtons}
          row1={
            <AppButton
              disabled={!typed.name || isUntouched}
              loading={isSaving}
              onPress={submit}
              trackingEvent={{ name: 'Update Activity Pressed', properties: { name: typed.name } }}
              testID={testIDs.updateButton}
            >
              {strings.whatsYourName.updateBtn}
            </AppButton>
          }
        />
      </View>
      <UnsavedChangesAlert {...question} onLeave={() => discard(question.onLeave)} />
    </AppScreen>
  );
}

const Field = ({ heading, ...inputProps }: AppTextInputProps & { heading: string }) => (
  <>
    <AppText type="titleSm">{heading}</AppText>
    <AppTextInput accessibilityLabel={heading} autoCorrect={false} {...inputProps} />
  </>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  fields: { gap: SPACING.s16, paddingTop: SPACING.s32, paddingHorizontal: SPACING.s16 },
  // Four lines. Asked for by number, phones would allow no more than those.
  fourLines: { minHeight: 112, textAlignVertical: 'top' },
});

const GROWING = { multiline: true, scrollEnabled: false, style: styles.fourLines };
