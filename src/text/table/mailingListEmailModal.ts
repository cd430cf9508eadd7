import type { HiddenEmailType } from '../words';

export const mailingListEmailModal = {
  title: 'Email Marketing',
  message: (provider?: HiddenEmailType | null) =>
    `As you signed up with ${provider || 'a hidden email'}, you must provide your email in order to turn on email marketing.`,
  submitBtn: 'Submit',
  emailAlreadyInUseError: 'This email is already signed up to the mailing list.',
};
