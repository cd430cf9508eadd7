import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { useGetEditActivityQuery } from '@/api';
import type { ROUTE_ACTIVITY_NOTE_MODAL, RouteParams } from '@/services/routes';
import { alreadyStored, useUnsavedWork } from '@/services/unsavedWork';
import { strings } from '@/text';
import { tidyFinished, tidyTyped } from '@/text/words';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppTextInput } from '@/ui/AppTextInput';
import { NOTIFICATION_SOUND } from '@/ui/feedback';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { SPACING } from '@/ui/theme';
import { UnsavedChangesAlert, useLeaveQuestion } from '@/ui/UnsavedChanges';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { notify } from '../notify';
import { activityNoteModalTestIDs as testIDs } from '../testIDs';
import { useEditDraft, useSaveEdit, useStoredEdit } from './useSaveEdit';

export function ActivityNoteModal({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACTIVITY_NOTE_MODAL>) {
  const id = params.activityId;
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const [roomHeight, onLayoutRoom] = useMeasuredHeight();
  const { data, loading: isReading } = useGetEditActivityQuery({ variables: { id } });
  const current = data?.getActivity?.privateNote ?? '';
  const saved = data && { privateNote: current };
  const { save, discard, isSaving, problem } = useSaveEdit(id, 'Error Updating Activity Note', saved);
  const [typed, setTyped] = useState<string>();
  const draft = useEditDraft(id, saved);
  const note = typed ?? draft.privateNote ?? current;
  const { question, leave } = useLeaveQuestion(note !== current);
  useStoredEdit(id, typed, note === current ? {} : { privateNote: note }, saved);
  // While it is being saved, the new note stands in the cache already.
  useUnsavedWork(note !== current || isSaving, alreadyStored);

  const submit = async () => {
    Keyboard.dismiss();
    const privateNote = tidyFinished(note);
    if (privateNote === current) return;
    if (await save({ privateNote })) leave(() => navigation.goBack());
    // The field tells it only while it is there.
    else if (!navigation.isFocused()) notify(strings.activityEdit.error, NOTIFICATION_SOUND);
  };

  return (
    <AppScreen keyboardAware isIOS13Modal>
      <View testID={testIDs.modal} style={styles.fill}>
        <View onLayout={onLayoutRoom} style={[styles.fill, styles.room, { marginBottom: footerButtonsHeight }]}>
          <AppTextInput
            multiline
            autoCorrect={false}
            placeholder={strings.activityNote.placeholder}
            value={note}
            onChangeText={(text) => setTyped(tidyTyped(text))}
            error={problem}
            style={[styles.field, { height: Math.max(0, roomHeight - (problem ? SPACING.s48 : SPACING.s2)) }]}
            testID={testIDs.noteInput}
          />
        </View>
        <FooterButtons
          onLayout={onLayoutFooterButtons}
          row1={
            <AppButton
              disabled={isReading || note === current}
              loading={isSaving}
              onPress={submit}
              testID={testIDs.saveButton}
            >
              {strings.activityNote.saveBtn}
            </AppButton>
          }
        />
      </View>
      <UnsavedChangesAlert {...question} onLeave={() => discard(question.onLeave)} />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  room: { marginHorizontal: SPACING.s16 },
  field: { textAlignVertical: 'top' },
});
