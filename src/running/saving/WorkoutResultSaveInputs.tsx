import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { strings } from '@/text';
import { AppTextInput } from '@/ui/AppTextInput';
import { SPACING, useThemeColors } from '@/ui/theme';

import { recordActivityResultScreenTestIDs } from './testIDs';

export interface SaveInput {
  text: string;
  setText(text: string): void;
  /** Of the newest text: an iPhone corrects the last word while the field is left, before anything is drawn. */
  trim(): void;
  marginBottom?: number;
}

interface WorkoutResultSaveInputsProps {
  workoutName?: SaveInput;
  description?: SaveInput;
  notes?: SaveInput;
  handleMultilineFocus?: (field: TextInputInstance) => void;
}

const { input: testIDs } = recordActivityResultScreenTestIDs;
const DEFAULT_GAP = SPACING.s20;

/** The fields of a save screen; only those that are given are drawn. */
export function WorkoutResultSaveInputs({
  workoutName,
  description,
  notes,
  handleMultilineFocus,
}: WorkoutResultSaveInputsProps) {
  const texts = strings.recordActivity.save;
  return (
    <>
      {workoutName && <NameInput {...workoutName} />}
      {description && (
        <MultilineInput
          {...description}
          title={texts.descriptionInputTitle}
          placeholder={texts.descriptionPlaceholder}
          onFocus={handleMultilineFocus}
          testID={testIDs.description}
        />
      )}
      {notes && (
        <MultilineInput
          {...notes}
          title={texts.privateNotesInputTitle}
          placeholder={texts.privateNotesPlaceholder}
          onFocus={handleMultilineFocus}
          testID={testIDs.privateNotes}
        />
      )}
    </>
  );
}

function NameInput({ text, setText, marginBottom = DEFAULT_GAP }: SaveInput) {
  const colors = useThemeColors();
  return (
    <View style={{ marginBottom }}>
      <AppTextInput
        title={strings.recordActivity.save.nameTitle}
        placeholder={strings.recordActivity.save.namePlaceholder}
        value={text}
        onChangeText={setText}
        clearInputPressed={() => setText('')}
        autoCapitalize="none"
        customFocusBorderColor={colors.codBlack}
        testID={testIDs.workoutName}
      />
    </View>
  );
}

interface MultilineInputProps extends SaveInput {
  title: string;
  placeholder: string;
  onFocus?: (field: TextInputInstance) => void;
  testID: string;
}

function MultilineInput({
  text,
  setText,
  trim,
  marginBottom = DEFAULT_GAP,
  onFocus,
  ...inputProps
}: MultilineInputProps) {
  const colors = useThemeColors();
  const field = useRef<TextInputInstance>(null);
  const [isEditing, setIsEditing] = useState(false);
  return (
    <View style={{ marginBottom }}>
      <AppTextInput
        {...inputProps}
        textInputRef={field}
        value={text}
        onChangeText={setText}
        onFocus={() => {
          setIsEditing(true);
          if (field.current) onFocus?.(field.current);
        }}
        onBlur={() => {
          setIsEditing(false);
          trim();
        }}
        multiline
        scrollEnabled={false}
        autoCapitalize="none"
        style={styles.multiline}
        inlineBtnText={isEditing ? strings.common.inputBtnDone : undefined}
        inlineBtnTextColor={colors.burntSienna}
        handleInlineBtn={() => field.current?.blur()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ multiline: { minHeight: SPACING.s100, textAlignVertical: 'top' } });
