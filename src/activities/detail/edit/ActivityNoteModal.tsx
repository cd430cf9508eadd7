import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { useAppClient, useGetEditActivityQuery, useUpdateActivityMutation } from '@/api';
import { explainFailure } from '@/running/activity/explainFailure';
import { keepForSignIn, useEditDraft } from '@/running/workout/keptChanges';
import { logger } from '@/services/logger';
import type { ROUTE_ACTIVITY_NOTE_MODAL, RouteParams } from '@/services/routes';
import { useUnsavedWork } from '@/services/unsavedWork';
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

export function ActivityNoteModal({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACTIVITY_NOTE_MODAL>) {
  const id = params.activityId;
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const [roomHeight, onLayoutRoom] = useMeasuredHeight();
  const { data, loading: isReading } = useGetEditActivityQuery({ variables: { id } });
  const client = useAppClient();
  const [update, { loading: isSaving }] = useUpdateActivityMutation();
  const [problem, setProblem] = useState<string>();
  const [draft, keepDraft] = useEditDraft(id);
  const [typed, setTyped] = useState(draft.privateNote);
  const current = data?.getActivity?.privateNote ?? '';
  const note = typed ?? current;
  const { question, leave } = useLeaveQuestion(note !== current);
  // While it is being saved, the new note stands in the cache already.
  useUnsavedWork(note !== current || isSaving, () => keepDraft({ privateNote: note }));

  const save = () => {
    Keyboard.dismiss();
    const privateNote = tidyFinished(note);
    setProblem(undefined);
    if (privateNote === current) return;
    update({
      variables: { input: { id, privateNote } },
      // A whole answer would have to guess the name and the shoe; only the note is shown ahead.
      optimisticResponse: { updateActivity: null },
      update: (cache, { data: answer }) => {
        if (answer?.updateActivity) return;
        cache.modify({
          id: cache.identify({ __typename: 'Activity', id }),
          fields: { privateNote: () => privateNote },
        });
      },
    }).then(
      () => leave(() => navigation.goBack()),
      async (failure: unknown) => {
        logger.error('Error Updating Activity Note', failure);
        if (keepForSignIn({ edit: { id, privateNote } })) return;
        setProblem(await explainFailure(client, id, failure, strings.common.error));
        // The field tells it only while it is there.
        if (!navigation.isFocused()) notify(strings.activityEdit.error, NOTIFICATION_SOUND);
      },
    );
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
              onPress={save}
              testID={testIDs.saveButton}
            >
              {strings.activityNote.saveBtn}
            </AppButton>
          }
        />
      </View>
      <UnsavedChangesAlert {...question} />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  room: { marginHorizontal: SPACING.s16 },
  field: { textAlignVertical: 'top' },
});
