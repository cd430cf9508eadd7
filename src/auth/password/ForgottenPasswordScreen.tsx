import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { LoginType } from '@/api/enums';
import { useAuthSelector } from '@/services/authContext';
import { navigateTo } from '@/services/navigation';
import { ROUTE_SIGN_IN_EMAIL } from '@/services/routes';
import { strings } from '@/text';
import { emailSchema } from '@/text/validation';
import { SheetHost } from '@/ui/AppBottomSheetModal/SheetHost';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { Toast } from '@/ui/Toast';
import { useForm } from '@/ui/useForm';

import { isAuthError } from '../awsAuthErrors';
import { EmailInput } from '../forms/EmailInput';
import { FormScreen } from '../forms/FormScreen';
import { SignedOutHeader } from '../SignedOutHeader';
import { isSocial, useLoginTypes } from '../signIn/useLoginTypes';
import { EmailSentSheet } from './EmailSentSheet';
import { forgottenPasswordTestIDs } from './testIDs';
import { useOfflineNotice } from './useOfflineNotice';

const LIMITS = ['LimitExceededException', 'TooManyRequestsException'];

/** Only what has nothing to do with the address: any other text would tell strangers who has an account. */
function failureText(error: unknown): string | undefined {
  if (isAuthError(error, 'network')) return strings.common.networkError;
  return LIMITS.includes((error as Error).name) ? strings.signInPasswordScreen.tooManyAttemptsError : undefined;
}

function tellFailure(text1: string | undefined) {
  if (!text1) return;
  Toast.hide();
  Toast.show({ type: 'error', text1, visibilityTime: 3000 });
}

/** Has a link sent that leads to a new password. */
export function ForgottenPasswordScreen() {
  const navigation = useNavigation();
  const forgottenPassword = useAuthSelector((auth) => auth.forgottenPassword);
  const { title, subTitle, placeholder, sendLinkBtn, backToLoginBtn } = strings.forgottenPasswordScreen;
  const form = useForm({ email: '' }, { email: emailSchema });
  const [isSending, setIsSending] = useState(false);
  const tellWhenOffline = useOfflineNotice();
  const findLoginTypes = useLoginTypes();
  const sheet = useRef<BottomSheetModal>(null);

  async function submit() {
    Keyboard.dismiss();
    const isOffline = tellWhenOffline();
    if (isSending || !form.check()) return;
    setIsSending(true);
    const failure = await sendLink(form.values.email).catch(failureText);
    if (!isOffline) tellFailure(failure);
    setIsSending(false);
  }

  /** Answers what the runner is to be told if it fails. */
  async function sendLink(email: string): Promise<string | undefined> {
    // An account without a password gets no mail, and its runner would wait for one.
    const loginTypes = await findLoginTypes(email.toLowerCase());
    if (loginTypes?.some(isSocial) && !loginTypes.includes(LoginType.Email)) {
      if (navigation.isFocused()) navigateTo(navigation, ROUTE_SIGN_IN_EMAIL, { email, loginTypes });
      return undefined;
    }
    await forgottenPassword(email);
    sheet.current?.present();
    return undefined;
  }

  return (
    // The sheet dims the header too, so that belongs inside.
    <SheetHost>
      <SignedOutHeader />
      <FormScreen title={title} testID={forgottenPasswordTestIDs.screen} formTestID={forgottenPasswordTestIDs.form}>
        <AppText type="bodySm">{subTitle}</AppText>
        <EmailInput
          placeholder={placeholder}
          value={form.values.email}
          onChangeText={(text) => form.change('email', text)}
          onSubmitEditing={submit}
          isInvalid={!!form.shownMessage('email')}
          errorMessage={form.shownMessage('email')}
          testID={forgottenPasswordTestIDs.emailInput}
        />
        <AppButton
          type="action"
          disabled={!form.values.email}
          loading={isSending}
          onPress={submit}
          trackingEvent={{ name: 'Send Reset Link Pressed' }}
          testID={forgottenPasswordTestIDs.submitButton}
        >
          {sendLinkBtn}
        </AppButton>
        <AppButton
          type="secondary"
          onPress={() => navigateTo(navigation, ROUTE_SIGN_IN_EMAIL, {})}
          trackingEvent={{ name: 'Back To Login Pressed' }}
        >
          {backToLoginBtn}
        </AppButton>
      </FormScreen>
      <EmailSentSheet ref={sheet} />
    </SheetHost>
  );
}
