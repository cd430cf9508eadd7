import { useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { useGetMailingListStatusLazyQuery } from '@/api';
import { MailingListStatus } from '@/api/enums';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { emailSignUpSchema } from '@/text/validation/signUpEmail';
import type { HiddenEmailType } from '@/text/words';
import { AppAlertModalAlignment, AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { AppTextInput } from '@/ui/AppTextInput';
import { SPACING } from '@/ui/theme';
import { useForm } from '@/ui/useForm';

interface MailingListEmailModalProps {
  hiddenEmailType?: HiddenEmailType;
  isOpen: boolean;
  onClose: () => void;
  /** With a valid address that isn't on the list yet. */
  onSubmit: (email: string) => void;
}

/** Asks for an address that our mails reach, where the account's own is a relay. */
export function MailingListEmailModal({ hiddenEmailType, isOpen, onClose, onSubmit }: MailingListEmailModalProps) {
  const texts = strings.mailingListEmailModal;
  const form = useForm({ email: '' }, { email: emailSignUpSchema });
  const [isInUse, setIsInUse] = useState(false);
  /** Whoever closes the dialog before the answer has changed their mind. */
  const isWanted = useRef(false);
  const [getStatus, { loading }] = useGetMailingListStatusLazyQuery({ notifyOnNetworkStatusChange: true });
  const { email } = form.values;
  const message = form.shownMessage('email') ?? (isInUse ? texts.emailAlreadyInUseError : undefined);

  const change = (text: string) => {
    form.change('email', text.trim());
    setIsInUse(false);
  };
  const submit = () => {
    if (!form.check()) return;
    isWanted.current = true;
    getStatus({ variables: { email }, fetchPolicy: 'no-cache' }).then(
      ({ data }) => {
        if (data?.getMailingListStatus === MailingListStatus.Registered) setIsInUse(true);
        else if (isWanted.current) onSubmit(email);
      },
      () => logger.error('Error checking email address on mailing list sign up'),
    );
  };
  const close = () => {
    isWanted.current = false;
    onClose();
  };

  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={close}
      // Phones move no dialog out of their keyboard's way.
      alignment={AppAlertModalAlignment.TOP}
      title={texts.title}
      message={texts.message(hiddenEmailType)}
    >
      <View style={{ gap: SPACING.s12, marginTop: SPACING.s12 }}>
        <AppTextInput
          aria-label={strings.signUpScreen.emailPlaceholder}
          placeholder={strings.signUpScreen.emailPlaceholder}
          keyboardType="email-address"
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="done"
          onSubmitEditing={Keyboard.dismiss}
          value={email}
          onChangeText={change}
          isInvalid={!!message}
          errorMessage={message}
          hideNetworkError
        />
        <AppButton disabled={!email} loading={loading} onPress={submit}>
          {texts.submitBtn}
        </AppButton>
      </View>
    </AppAlertModalV2>
  );
}
