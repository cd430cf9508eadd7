/**
 * Failures that are expected in the field and that nobody could act on. An error whose message contains one of
 * these texts stays unreported. Lines of the log arrive as "ERROR : ", the line and the message of its error.
 */
export const ignoredErrors: (string | RegExp)[] = [
  // Connectivity and time-outs
  'Network request failed',
  'NetworkError',
  'Timeout',
  'ERROR : Timeout',
  'Could not connect to the server',
  'The network connection was lost',
  'The Internet connection appears to be offline',
  'The request timed out',
  'A server with the specified hostname could not be found.',
  'A data connection is not currently allowed',
  'An SSL error has occurred and a secure connection to the server cannot be made',
  'Error performing request.',
  'Error performing request because the internet connection appears to be offline',
  '499',
  // Sign-in, sign-up and identity tokens
  'ERROR : Error signing up with apple Timeout',
  'ERROR : Error signin with apple Timeout',
  'ERROR : Error signin with google Timeout',
  'ERROR : Error signing up with google Timeout',
  'ERROR : Error signin with facebook Timeout',
  'ERROR : Error signing up with facebook Timeout',
  'ERROR : Error signing up unknown error',
  'Error signing up Wrong email or password',
  'Error signin with facebook Permissions error',
  'Error getting init Auth State User interaction is not allowed',
  'Message: Token has expired',
  'Error refreshing token: Too Many Requests',
  'USER_NOT_FOUND',
  'There is already a signed in user',
  'A failure occurred when returning to the Cognito Hosted UI',
  'Error setting cognito tokens: Network error',
  'Error setting cognito tokens: No current user',
  'User cancelled flow',
  'User cancelled OAuth flow',
  // Authorisation of connected services
  'ERROR : Strava oauth2 failed The operation couldn’t be completed. (org.openid.appauth.general error -3.)',
  'Strava oauth2 failed Data intent is null',
  'Strava oauth2 failed User cancelled flow',
  'Strava oauth2 failed access_denied',
  'Strava oauth2 failed Network error',
  // Uploads
  'ERROR : Failed to upload workout to S3 from file The network connection was lost.',
  'ERROR : Failed to upload workout to S3 from file The request timed out.',
  'ERROR : Failed to upload file to s3 The network connection was lost.',
  'ERROR : Failed to upload file to s3 The request timed out.',
  'Error: ERROR : Failed to upload workout to S3 from file An SSL error has occurred and a secure connection to the server cannot be made.',
  'Failed to upload workout The request timed out',
  'Failed to upload workout An SSL error has occurred',
  'Failed to upload file An SSL error has occurred and a secure connection to the server cannot be made',
  'Failed to upload file The request timed out',
  'Failed to upload file The Internet connection appears to be offline',
  'Failed to upload file Failed to create multipart request body',
  // Answers of the API
  '[GraphQL error]: Message: Not Authorized to access',
  '[GraphQL error]: Message: 403 Forbidden',
  'Response not successful: Received status code 401',
  'Invalid pagination token given',
  // Other requests
  'ERROR : unable to update users timezone Timeout',
  'ERROR : Failed to get IP info for user JSON Parse error: Unexpected token: <',
  // Support chat
  'Failed to register user. We already have a registered user',
  // Push messages and notifications
  'You must be registered for remote messages before calling getToken',
  'Notifications are not allowed for this application',
  // Speech and audio
  'Android AudioManager error, failed to request audio focus',
  'Language data is missing',
  'Failed to init TTS, Language is not supported',
  // Health data
  'Error saving workout to Healthkit:  Not authorized',
  // Bluetooth
  /Device [0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12} was disconnected/i,
  // Android system
  "Attempt to invoke direct method 'void android.view.SurfaceControl.checkNotReleased()' on a null object reference",
  'The connection to Google Play services was lost due to service disconnection.',
  // Strength exercises
  'BARBELL_GLUTE_BRIDGE',
  'BARBELL_GLUTE_BRIDGE_1',
  'WEIGHTED_DEADLIFT',
];
