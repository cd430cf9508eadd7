import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';

import { PlanChangedError } from '@/api';
import { appState } from '@/services/appState';
import { logger } from '@/services/logger';
import { alreadyStored, useUnsavedWork } from '@/services/unsavedWork';
import { strings } from '@/text';
import { AppTextInput, type AppTextInputProps } from '@/ui/AppTextInput';
import { useThemeColors } from '@/ui/theme';

import { tellOfFailure } from './tickFeedback';

interface NoteProps {
  /** What the server holds. */
  stored?: string | null;
  /** Fails when the note hasn't got through: the field says so. False is a refusal of which the runner knows already. */
  onSave(note: string): Promise<boolean>;
}

interface NoteFieldProps extends NoteProps, Pick<AppTextInputProps, 'inlineBtnTracking' | 'isBottomSheet' | 'style'> {
  handleFocus?: (field: TextInputInstance) => void;
}

/** The runner's own words on a workout or an exercise. They are saved whenever the writing ends. */
export function NoteField({ stored, onSave, handleFocus, ...inputProps }: NoteFieldProps) {
  const { burntSienna } = useThemeColors();
  const field = useRef<TextInputInstance>(null);
  const [isEditing, setIsEditing] = useState(false);
  const { text, setText, save, hasFailed } = useNote({ stored, onSave });
  const { error, inputBtnDone, inputBtnEdit } = strings.common;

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
      error={hasFailed ? error : undefined}
      multiline
      scrollEnabled={false}
      inlineBtnText={isEditing ? inputBtnDone : inputBtnEdit}
      inlineBtnTextColor={burntSienna}
      handleInlineBtn={toggle}
    />
  );
}

/** What is typed stays a draft until the server has taken it. Without a draft the stored note shows. */
function useNote({ stored, onSave }: NoteProps) {
  const [draft, setDraft] = useState<string>();
  /** The same, but at once: an iPhone corrects the last word while the field is left, before anything is drawn. */
  const typed = useRef<string>(undefined);
  const [failed, setFailed] = useState<string>();
  const onItsWay = useRef<string>(undefined);
  const isShown = useRef(false);
  useUnsavedWork(draft !== undefined, alreadyStored);

  const write = (text?: string) => {
    typed.current = text;
    setDraft(text);
  };

  const fail = (note: string, failure: unknown) => {
    logger.info('Error updating a note', failure);
    setFailed(note);
    if (!isShown.current || failure instanceof PlanChangedError) tellOfFailure(failure);
    return false;
  };

  const save = async () => {
    const note = typed.current?.trim();
    if (note === undefined || note === onItsWay.current) return;
    // After a failure the server may hold either text.
    if (note === (stored ?? '') && failed === undefined) return write(undefined);

    write(note);
    setFailed(undefined);
    onItsWay.current = note;
    const isSaved = await onSave(note).catch((failure) => fail(note, failure));
    if (onItsWay.current === note) onItsWay.current = undefined;
    if (isSaved && typed.current === note) write(undefined);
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

  // Behind other apps the system may end this one at any moment.
  useEffect(() => appState.subscribe(({ state }) => state === 'background' && void saveOnLeaving()), []);

  // Who writes on needs no reminder.
  return { text: draft ?? stored ?? '', setText: write, save, hasFailed: failed !== undefined && failed === draft };
}
