import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { type UpdateEmailMutation, useUpdateEmailMutation } from '@/api';
import type { UpdateEmailErrorCodes } from '@/api/enums';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { useAuthSelector } from '@/services/authContext';
import { logger } from '@/services/logger';
import type { ROUTE_ACCOUNT_EDIT_EMAIL, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { emailSignUpSchema } from '@/text/validation/signUpEmail';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import { SPACING } from '@/ui/theme';
import { UnsavedChangesAlert, useLeaveQuestion } from '@/ui/UnsavedChanges';
import { useForm } from '@/ui/useForm';

import { ActionHeader } from '../ActionHeader';

const texts = strings.whatsYourEmailScreen;

const whatsYourEmailTestIDs = { confirmation: 'delete-modal' };

const REFUSALS: Record<UpdateEmailErrorCodes, string> = {
  EMAIL_ALREADY_EXISTS: texts.emailAlreadyExistsError,
  INVALID_EMAIL: strings.common.invalidEmail,
  USED_SOCIAL_LOGIN: texts.usedSocialLoginError,
};

/** Why the address stays what it was; nothing when it changed. */
function refusalOf(answer: NonNullable<UpdateEmailMutation['updateEmail']>, sentEmail: string): string | undefined {
  if (answer.__typename === 'User' && answer.email === sentEmail) return undefined;
  const code = answer.__typename === 'UpdateEmailError' && answer.code;
  return (code && REFUSALS[code]) || strings.common.error;
}

/** Changes the address with which the runner signs in. */
export function WhatsYourEmailScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_EDIT_EMAIL>) {
  const [currentEmail, setCurrentEmail] = useState(params?.email ?? '');
  const form = useForm({ email: currentEmail }, { email: emailSignUpSchema });
  const { email } = form.values;
  const [isAsking, setIsAsking] = useState(false);
  const [refusal, setRefusal] = useState<string>();
  const [updateEmail, { loading, error }] = useUpdateEmailMutation({ refetchQueries: ['GetEditProfileInfo'] });
  const forceRefreshToken = useAuthSelector((auth) => auth.forceRefreshToken);

  const newEmail = email.toLowerCase();
  const isUntouched = newEmail === currentEmail.toLowerCase();
  const { question } = useLeaveQuestion(!isUntouched);
  const message = form.shownMessage('email') ?? refusal ?? (error && strings.common.error);
  const close = () => loading || setIsAsking(false);

  const submit = () => {
    Keyboard.dismiss();
    if (form.check()) setIsAsking(true);
  };

  function finish(answer: UpdateEmailMutation['updateEmail'] | undefined) {
    setIsAsking(false);
    if (!answer) return;
    const reason = refusalOf(answer, newEmail);
    setRefusal(reason);
    if (reason) return;
    setCurrentEmail(newEmail);
    forceRefreshToken().catch((failure: unknown) => logger.error('Failed to fetch auth session', failure));
  }

  const confirm = () =>
    updateEmail({ variables: { input: { email: newEmail } } }).then(
      ({ data }) => finish(data?.updateEmail),
      (failure: unknown) => logger.info('The address was not changed', failure),
    );

  return (
    <AppScreen keyboardAware isIOS13Modal>
      <ActionHeader
        title={texts.email}
        action={{
          text: texts.done,
          disabled: !email || isUntouched,
          onPress: submit,
          trackingEvent: { name: 'Whats Your Email Done Pressed' },
        }}
      />
      <View style={styles.form}>
        <AppTextInput
          title={texts.email}
          placeholder={texts.placeHolder}
          value={email}
          onChangeText={(text) => {
            setRefusal(undefined);
            form.change('email', text.trim());
          }}
          onSubmitEditing={submit}
          keyboardType="email-address"
          autoCorrect={false}
          autoCapitalize="none"
          autoComplete="email"
          textContentType="emailAddress"
          returnKeyType="done"
          testID="email-input"
          isInvalid={!!email && !!message}
          error={message}
        />
      </View>
      <AppAlertModalV2
        isOpen={isAsking}
        onClose={close}
        title={texts.confirmModalTitle}
        testID={whatsYourEmailTestIDs.confirmation}
        confirmBtn={{
          text: strings.common.confirm,
          loading,
          onPress: confirm,
          trackingEvent: { name: 'Update Email Confirm Pressed' },
        }}
        secondaryBtn={{
          text: strings.common.cancel,
          disabled: loading,
          trackingEvent: { name: 'Update Email Cancel Pressed' },
        }}
      >
        <Question email={newEmail} />
        {error && <ErrorMessage error={error} />}
      </AppAlertModalV2>
      <UnsavedChangesAlert {...question} />
    </AppScreen>
  );
}

/** The address stands as it is typed: it may hold characters that would mark emphasis or a link elsewhere. */
function Question({ email }: { email: string }) {
  const [before, after] = texts.confirmModalMessage('').split('****');
  return (
    <AppText type="bodyMd">
      {before}
      <AppText type="bodyMdBold">{email}</AppText>
      {after}
    </AppText>
  );
}

const styles = StyleSheet.create({ form: { padding: SPACING.s16 } });
