import { readRefusal } from './readRefusal';

const preSignUp = (reason: string) => `PreSignUp failed with error ${reason}.`;

test.each([
  [
    preSignUp('SIGN_IN_WITH_GOOGLE_FIRST EMAIL=ana%2Brun%40example.com'),
    { method: 'GOOGLE', email: 'ana+run@example.com' },
  ],
  [preSignUp('SIGN_IN_WITH_EMAIL_PASS_FIRST'), { method: 'EMAIL' }],
  [preSignUp('SIGN_IN_WITH_APPLE_FIRST EMAIL=50%@example.com'), { method: 'APPLE', email: '50%@example.com' }],
  [preSignUp('SIGN_IN_FAILED'), undefined],
  ['User denied access', undefined],
])('%s', (message, expected) => {
  expect(readRefusal(message)).toEqual(expected);
});
