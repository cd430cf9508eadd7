import { StyleSheet } from 'react-native';

import { useAppClient } from '@/api';
import { NoteField } from '@/running/workout/NoteField';
import { saveWorkoutNote } from '@/running/workout/notes';
import { SPACING } from '@/ui/theme';

import type { WorkoutDay } from './describeDay';

export function DayNote({ day: { id, note } }: { day: WorkoutDay }) {
  const client = useAppClient();
  return (
    <NoteField
      about={id}
      stored={note}
      onSave={(...texts) => saveWorkoutNote(client, id, ...texts)}
      inlineBtnTracking="Save Note Pressed"
      style={styles.field}
    />
  );
}

const styles = StyleSheet.create({ field: { minHeight: SPACING.s80, textAlignVertical: 'top' } });
