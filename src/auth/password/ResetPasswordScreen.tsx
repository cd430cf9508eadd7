import { CommonActions, useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { identity } from '@/platform/identity';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_FORGOTTEN_PASSWORD,
  type ROUTE_RESET_PASSWORD,
  ROUTE_SIGN_IN_EMAIL,
  ROUTE_WELCOME,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { passwordSchema } from '@/text/validation';
import { AlertText } from '@/ui/AlertText';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { Toast } from '@/ui/Toast';
import { useForm } from '@/ui/useForm';

import { FormScreen } from '../forms/FormScreen';
import { PasswordInput } from '../forms/PasswordInput';
import { resetPasswordTestIDs } from './testIDs';
import { useOfflineNotice } from './useOfflineNotice';

const texts = strings.resetPasswordScreen;

/** What to do about an old link. A wrong code wasn't mistyped, but stood in the older of two mails. */
const OLD_LINK = new Map([
  ['ExpiredCodeException', texts.expiredCodeErrorMessage],
  ['CodeMismatchException', texts.olderCodeErrorMessage],
]);

/** A plus in a link may arrive as a space, which no address holds. */
const addressOf = (email: string) => email.trim().replaceAll(' ', '+').toLowerCase();

const rules = {
  password: passwordSchema,
  passwordConfirm: (repeated: string, { password }: { password: string }) =>
    repeated === password ? undefined : texts.passwordsDiffer,
};

/** Opened by the link in the reset mail. A newer link finds it open, and what was said of the last one is over. */
export const ResetPasswordScreen = ({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_RESET_PASSWORD>) => <ResetForm key={params?.code} {...params} />;

function ResetForm({ code, email }: { code?: string; email?: string }) {
  const navigation = useNavigation();
  const form = useForm({ password: '', passwordConfirm: '' }, rules);
  const [error, setError] = useState('');
  const [isResetting, setIsResetting] = useState(false);
  const [oldLink, setOldLink] = useState('');
  const [isExpired, setIsExpired] = useState(false);
  const tellWhenOffline = useOfflineNotice();
  const { password, passwordConfirm } = form.values;

  function goToSignIn(address: string) {
    Toast.hide();
    Toast.show({ type: 'success', text1: texts.toastSuccess });
    if (!navigation.isFocused()) return;
    const routes = [{ name: ROUTE_WELCOME }, { name: ROUTE_SIGN_IN_EMAIL, params: { email: address } }];
    navigation.dispatch(CommonActions.reset({ index: 1, routes }));
  }

  async function submit() {
    Keyboard.dismiss();
    tellWhenOffline();
    if (isResetting || !form.check()) return;
    setError(code && email ? '' : texts.unknownError);
    if (!code || !email) return;
    setIsResetting(true);
    try {
      await identity.confirmPasswordReset(addressOf(email), code, password);
      goToSignIn(addressOf(email));
    } catch (failure) {
      logger.info('The password was not reset', failure);
      setError(failure instanceof Error ? failure.message : texts.unknownError);
      const advice = OLD_LINK.get((failure as Error).name);
      if (advice) setOldLink(advice);
      setIsExpired(!!advice);
    }
    setIsResetting(false);
  }

  return (
    <FormScreen title={texts.title} testID={resetPasswordTestIDs.screen}>
      <PasswordInput
        autoComplete="new-password"
        placeholder={texts.passwordPlaceholder}
        value={password}
        onChangeText={(text) => form.change('password', text)}
        isInvalid={!!form.shownMessage('password')}
        errorMessage={form.shownMessage('password')}
      />
      <PasswordInput
        autoComplete="new-password"
        placeholder={texts.passwordConfirmPlaceholder}
        value={passwordConfirm}
        onChangeText={(text) => form.change('passwordConfirm', text)}
        onSubmitEditing={submit}
        isInvalid={!!form.shownMessage('passwordConfirm')}
        errorMessage={form.shownMessage('passwordConfirm')}
      />
      {!!error && <AlertText type="bodySm">{error}</AlertText>}
      <AppButton
        type="action"
        disabled={!password || !passwordConfirm || Object.keys(form.messages).length > 0}
        loading={isResetting}
        onPress={submit}
      >
        {texts.continueBtn}
      </AppButton>
      <AppAlertModalV2
        isOpen={isExpired}
        onClose={() => setIsExpired(false)}
        type={AppAlertType.ERROR}
        title={texts.expiredCodeErrorTitle}
        message={oldLink}
        confirmBtn={{
          text: texts.requestNewCodeBtn,
          next: () => navigateTo(navigation, ROUTE_FORGOTTEN_PASSWORD),
        }}
      />
    </FormScreen>
  );
}
