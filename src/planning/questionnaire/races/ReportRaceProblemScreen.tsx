/*
 * Sends the runner's description of a problem together with the race's name, date and distance,
 * which come from the route. After a success the form closes and, in the questionnaire, the screen
 * for entering a race opens. After a failure an alert appears and the text stays for another try.
 * Since the text counts as unsaved until the end, the closing after a success goes through
 * `leave`.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useSubmitRaceFeedbackMutation } from '@/api';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_CREATE_RACE,
  type ROUTE_REPORT_RACE_PROBLEM,
  ROUTE_TRAIN_RACE_PROBLEM,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { AppTextInput } from '@/ui/AppTextInput';
import { useAfterTyping } from '@/ui/AppTextInput/useAfterTyping';
import { SPACING } from '@/ui/theme';
import { UnsavedChangesAlert, useLeaveQuestion } from '@/ui/UnsavedChanges';

/**
 * The form is the same for both routes; the name is read once, after sending, to decide where to
 * go.
 */
type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_REPORT_RACE_PROBLEM | typeof ROUTE_TRAIN_RACE_PROBLEM>;

/** Tells us what is wrong with a race's data. In the questionnaire the runner then enters the race themselves. */
export function ReportRaceProblemScreen({ navigation, route }: Props) {
  const texts = strings.reportRaceProblem;
  const { name, date, distance } = route.params.race;
  const [problem, setProblem] = useState('');
  // Any text counts as unsaved, even a single space. `leave` is for the exit after sending, when
  // the text is still in the state.
  const { question, leave } = useLeaveQuestion(problem !== '');
  // Kept apart from the mutation's own result, so that closing the alert is a plain state change
  // that leaves `problem` alone.
  const [hasFailed, setHasFailed] = useState(false);
  const [submitFeedback, { loading }] = useSubmitRaceFeedbackMutation();
  const closeAlert = () => setHasFailed(false);

  const goOn = () => {
    // Cancelled meanwhile: there is nothing left to close.
    if (!navigation.isFocused()) return;
    // Going back comes before opening the next screen. The other way round, `goBack` would close
    // the screen just opened, and the form would remain.
    leave(() => navigation.goBack());
    // No parameters are passed, so the new race is created without a search text.
    if (route.name !== ROUTE_TRAIN_RACE_PROBLEM) navigateTo(navigation, ROUTE_CREATE_RACE);
  };
  // Name and date are joined into one string: a race "City Run" with date D is sent as "City Run
  // (D)". Both handlers go to the same `then`, so an error thrown in `goOn` isn't shown as a
  // failed report. A failure is taken care of here and doesn't reject further.
  const submit = useAfterTyping(() =>
    submitFeedback({ variables: { input: { problem, raceName: `${name} (${date})`, distance } } }).then(goOn, () =>
      setHasFailed(true),
    ),
  );

  return (
    <AppScreen testID="report-race-problem-screen">
      <AppHeader
        screenPresentationType="modal"
        style={styles.header}
        headerTitle={texts.title}
        customHeaderLeft={
          <AppButton type="text" onPress={() => navigation.goBack()}>
            {texts.cancel}
          </AppButton>
        }
        customHeaderRight={
          <AppButton type="text" disabled={!problem} loading={loading} onPress={submit}>
            {texts.submit}
          </AppButton>
        }
      />
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <AppTextInput
          multiline
          autoCapitalize="none"
          title={texts.inputHeader}
          placeholder={texts.inputPlaceholder}
          bottomLabel={texts.inputInfo}
          value={problem}
          onChangeText={setProblem}
          style={styles.field}
        />
      </ScrollView>
      <AppAlertModalV2
        isOpen={hasFailed}
        type={AppAlertType.ERROR}
        title={texts.error.title}
        message={texts.error.message}
        confirmBtn={{ text: texts.error.cancel, onPress: closeAlert }}
        onClose={closeAlert}
      />
      <UnsavedChangesAlert {...question} />
    </AppScreen>
  );
}

/**
 * `textAlignVertical` matters on Android, where text in a tall multiline field would otherwise
 * start in the middle.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: SPACING.s16 },
  form: { padding: SPACING.s16 },
  field: { minHeight: 200, textAlignVertical: 'top' },
});
