import { StyleSheet } from 'react-native';

import { useAppClient } from '@/api';
import { NoteField } from '@/running/workout/NoteField';
import { celebrate } from '@/running/workout/tickFeedback';
import { saveNote, tellOfKeptNote, useUnsentNote } from '@/running/workout/unsentNotes';
import { strings } from '@/text';
import { SPACING } from '@/ui/theme';

import type { WorkoutDay } from './describeDay';

export function DayNote({ day }: { day: WorkoutDay }) {
  const client = useAppClient();
  const stored = useUnsentNote(day) ?? day.note;

  async function save(note: string) {
    if (await saveNote(client, day, note, day.note)) celebrate(strings.trainDayDetailScreen.noteFeedback);
    else tellOfKeptNote();
    return true;
  }

  return <NoteField stored={stored} onSave={save} inlineBtnTracking="Save Note Pressed" style={styles.field} />;
}

const styles = StyleSheet.create({ field: { minHeight: SPACING.s80, textAlignVertical: 'top' } });
