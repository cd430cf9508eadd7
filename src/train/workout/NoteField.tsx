import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';

import { useUpdateWorkoutNotesMutation } from '@/api';
import { celebrate, showTickToast } from '@/running/workout/tickFeedback';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppTextInput } from '@/ui/AppTextInput';
import { SPACING, useThemeColors } from '@/ui/theme';

import type { WorkoutDay } from './describeDay';

/** The runner's own words on a workout. They are saved whenever the writing ends. */
export function NoteField({ day }: { day: WorkoutDay }) {
  const { burntSienna } = useThemeColors();
  const field = useRef<TextInputInstance>(null);
  const [isEditing, setIsEditing] = useState(false);
  const { text, setText, save, hasFailed } = useNote(day);
  const { error, inputBtnDone, inputBtnEdit } = strings.common;

  const finish = () => {
    setIsEditing(false);
    void save();
  };
  const toggle = () => {
    if (!isEditing) return field.current?.focus();
    finish();
    field.current?.blur();
  };

  return (
    <AppTextInput
      textInputRef={field}
      value={text}
      onChangeText={setText}
      onFocus={() => setIsEditing(true)}
      onBlur={finish}
      placeholder={strings.trainDayDetailScreen.notePlaceholder}
      error={hasFailed ? error : undefined}
      multiline
      numberOfLines={4}
      scrollEnabled={false}
      inlineBtnText={isEditing ? inputBtnDone : inputBtnEdit}
      inlineBtnTextColor={burntSienna}
      inlineBtnTracking="Save Note Pressed"
      handleInlineBtn={toggle}
      style={styles.field}
    />
  );
}

/** What is typed stays a draft until the server has taken it. Without a draft the day's own note shows. */
function useNote({ __typename, id, note: stored }: WorkoutDay) {
  const [updateNote, { error }] = useUpdateWorkoutNotesMutation();
  const [draft, setDraft] = useState<string>();
  const onItsWay = useRef<string>(undefined);
  const isShown = useRef(false);

  const save = async () => {
    const note = draft?.trim();
    if (note === undefined || note === onItsWay.current) return;
    // After a failure the server may hold either text.
    if (note === (stored ?? '') && !error) return setDraft(undefined);

    setDraft(note);
    onItsWay.current = note;
    const answer = await updateNote({
      variables: { input: { id, note } },
      optimisticResponse: { updateWorkoutNotesV2: { __typename, id, note } },
    }).catch((failure: unknown) => logger.info('Error updating workout note', failure));
    if (onItsWay.current === note) onItsWay.current = undefined;
    // The field tells of a failed request, for as long as it is there.
    if (!answer && isShown.current) return;

    const saved = answer?.data?.updateWorkoutNotesV2;
    const { noteFeedback, noteFeedbackError } = strings.trainDayDetailScreen;
    if (!saved || saved.__typename === 'Rest') return showTickToast({ type: 'error', text1: noteFeedbackError });
    setDraft((current) => (current === note ? undefined : current));
    celebrate(noteFeedback);
  };

  // A field that is closed with its screen tells of no blur.
  const saveOnLeaving = useEffectEvent(save);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
      void saveOnLeaving();
    };
  }, []);

  return { text: draft ?? stored ?? '', setText: setDraft, save, hasFailed: !!error };
}

const styles = StyleSheet.create({ field: { minHeight: SPACING.s80, textAlignVertical: 'top' } });
