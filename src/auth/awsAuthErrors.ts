/** A failure of the identity service is of a kind when its message contains the text. */
const AWS_AUTH_ERRORS = {
  emailPassword: 'Incorrect username or password',
  network: 'Network error',
  tooManyAttempts: 'Password attempts exceeded',
};

export const isAuthError = (error: unknown, kind: keyof typeof AWS_AUTH_ERRORS): boolean =>
  error instanceof Error && error.message.includes(AWS_AUTH_ERRORS[kind]);

/** The address belongs to an account. */
export const isTaken = (error: unknown): boolean =>
  error instanceof Error && (error.name === 'UsernameExistsException' || error.message.includes('EMAIL_EXISTS'));
