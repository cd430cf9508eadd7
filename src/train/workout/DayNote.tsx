import { StyleSheet } from 'react-native';

import { useUpdateWorkoutNotesMutation } from '@/api';
import { NoteField } from '@/running/workout/NoteField';
import { celebrate, showTickToast } from '@/running/workout/tickFeedback';
import { strings } from '@/text';
import { SPACING } from '@/ui/theme';

import type { WorkoutDay } from './describeDay';

export function DayNote({ day: { __typename, id, note: stored } }: { day: WorkoutDay }) {
  const [updateNote] = useUpdateWorkoutNotesMutation();
  const { noteFeedback, noteFeedbackError } = strings.trainDayDetailScreen;

  async function save(note: string) {
    const { data } = await updateNote({
      variables: { input: { id, note } },
      optimisticResponse: { updateWorkoutNotesV2: { __typename, id, note } },
    });
    const saved = data?.updateWorkoutNotesV2;
    const isSaved = !!saved && saved.__typename !== 'Rest';
    if (isSaved) celebrate(noteFeedback);
    else showTickToast({ type: 'error', text1: noteFeedbackError });
    return isSaved;
  }

  return <NoteField stored={stored} onSave={save} inlineBtnTracking="Save Note Pressed" style={styles.field} />;
}

const styles = StyleSheet.create({ field: { minHeight: SPACING.s80, textAlignVertical: 'top' } });
