import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';

import { appState } from '@/services/appState';
import { type NoteDraft, readDraft, storeDraft } from '@/services/drafts';
import { alreadyStored, useUnsavedWork } from '@/services/unsavedWork';
import { strings } from '@/text';
import { AppTextInput, type AppTextInputProps } from '@/ui/AppTextInput';
import { useThemeColors } from '@/ui/theme';

interface NoteProps {
  /** The id of what the note is on. */
  about: string;
  stored?: string | null;
  /** With what stood there when the runner began. Answers false if the note stands nowhere but in the field. */
  onSave(note: string, before: string): Promise<boolean>;
}

interface NoteFieldProps extends NoteProps, Pick<AppTextInputProps, 'inlineBtnTracking' | 'isBottomSheet' | 'style'> {
  handleFocus?: (field: TextInputInstance) => void;
}

/** The runner's own words on a workout or an exercise. They are saved whenever the writing ends. */
export function NoteField({ about, stored, onSave, handleFocus, ...inputProps }: NoteFieldProps) {
  const { burntSienna } = useThemeColors();
  const field = useRef<TextInputInstance>(null);
  const [isEditing, setIsEditing] = useState(false);
  const { text, setText, save } = useNote({ about, stored, onSave });
  const { inputBtnDone, inputBtnEdit } = strings.common;

  const begin = () => {
    setIsEditing(true);
    if (field.current) handleFocus?.(field.current);
  };
  const finish = () => {
    setIsEditing(false);
    void save();
  };
  const toggle = () => (isEditing ? field.current?.blur() : field.current?.focus());

  return (
    <AppTextInput
      {...inputProps}
      textInputRef={field}
      value={text}
      onChangeText={setText}
      onFocus={begin}
      onBlur={finish}
      placeholder={strings.trainDayDetailScreen.notePlaceholder}
      multiline
      scrollEnabled={false}
      inlineBtnText={isEditing ? inputBtnDone : inputBtnEdit}
      inlineBtnTextColor={burntSienna}
      handleInlineBtn={toggle}
    />
  );
}

/** What is typed stays a draft until it is kept elsewhere, also after the app's end. Without a draft the stored note shows. */
function useNote({ about, stored, onSave }: NoteProps) {
  const [left] = useState(() => readDraft<NoteDraft>(about));
  const [draft, setDraft] = useState(left?.text);
  /** What is still to be saved. At once: an iPhone corrects the last word while the field is left, before it is drawn. */
  const typed = useRef(left);
  useUnsavedWork(draft !== undefined, alreadyStored);

  const setText = (text: string) => {
    typed.current = { text, before: typed.current?.before ?? stored ?? '' };
    storeDraft(about, typed.current);
    setDraft(text);
  };

  const save = async () => {
    if (!typed.current) return;
    const { text, before } = typed.current;
    const note = text.trim();
    typed.current = undefined;
    setDraft(note);
    const saving = note === before || onSave(note, before);
    // It waits elsewhere by now. A field that opens before the answer would save it once more, over the former note.
    storeDraft(about);
    const isKept = await saving;
    if (typed.current) return;
    if (isKept) return setDraft(undefined);
    typed.current = { text: note, before };
    storeDraft(about, readDraft<NoteDraft>(about) ?? typed.current);
  };

  // A field that is closed with its screen tells of no blur.
  const saveOnLeaving = useEffectEvent(save);
  useEffect(() => () => void saveOnLeaving(), []);

  // Behind other apps the system may end this one at any moment.
  useEffect(() => appState.subscribe(({ state }) => state === 'background' && void saveOnLeaving()), []);

  return { text: draft ?? stored ?? '', setText, save };
}
