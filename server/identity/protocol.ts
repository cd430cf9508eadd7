import { z } from 'zod';

import type { Context } from '../context.ts';
import {
  changeLogin,
  confirmReset,
  endAllSessions,
  endSession,
  IdentityError,
  isSession,
  type Login,
  loginOfSession,
  logins,
  requestReset,
  signIn,
  signUp,
  startSession,
} from './logins.ts';
import type { Tokens } from './tokens.ts';

const short = z.string().max(256);

export const identityInput = z
  .object({
    ClientId: short,
    Username: short,
    Password: short,
    UserAttributes: z.array(z.object({ Name: short, Value: short.optional() })),
    AuthFlow: short,
    AuthParameters: z.object({ USERNAME: short, PASSWORD: short, REFRESH_TOKEN: short }).partial(),
    RefreshToken: short,
    ConfirmationCode: short,
    AccessToken: z.string(),
    Token: short,
  })
  .partial();

type Input = z.infer<typeof identityInput>;

type Operation = (context: Context, tokens: Tokens, input: Input) => object;

const attribute = (input: Input, name: string) => input.UserAttributes?.find(({ Name }) => Name === name)?.Value;

const sentTo = (email = '') => ({
  Destination: email.replace(/^(.).*@(.).*$/, '$1***@$2***'),
  DeliveryMedium: 'EMAIL',
  AttributeName: 'email',
});

function authenticate(context: Context, tokens: Tokens, login: Login, clientId?: string) {
  const session = startSession(context, login);
  return {
    ChallengeParameters: {},
    AuthenticationResult: { ...tokens.issue(context, login, session, clientId), RefreshToken: session },
  };
}

function refresh(context: Context, tokens: Tokens, refreshToken = '', clientId?: string) {
  const login = loginOfSession(context, refreshToken);
  return { AuthenticationResult: tokens.issue(context, login, refreshToken, clientId) };
}

/** The account behind an access token, unless its session has ended since. */
function signedIn(context: Context, tokens: Tokens, token = ''): Login {
  const claims = tokens.verify(context, token, 'access');
  const login = claims && logins(context).get(claims.sub);
  if (!login || !isSession(context, claims.origin_jti)) {
    throw new IdentityError('NotAuthorizedException', 'Access Token has been revoked');
  }
  return login;
}

const OPERATIONS: Record<string, Operation> = {
  SignUp: (context, _tokens, input) => {
    const login = signUp(context, {
      email: input.Username ?? '',
      password: input.Password ?? '',
      name: attribute(input, 'given_name') ?? attribute(input, 'name'),
    });
    return { UserConfirmed: true, UserSub: login.id };
  },

  InitiateAuth: (context, tokens, { AuthFlow, AuthParameters = {}, ClientId }) => {
    if (AuthFlow === 'USER_PASSWORD_AUTH') {
      const login = signIn(context, AuthParameters.USERNAME ?? '', AuthParameters.PASSWORD ?? '');
      return authenticate(context, tokens, login, ClientId);
    }
    if (AuthFlow === 'REFRESH_TOKEN_AUTH' || AuthFlow === 'REFRESH_TOKEN') {
      return refresh(context, tokens, AuthParameters.REFRESH_TOKEN, ClientId);
    }
    throw new IdentityError('InvalidParameterException', `${AuthFlow} is not enabled for the client`);
  },

  GetTokensFromRefreshToken: (context, tokens, { RefreshToken, ClientId }) =>
    refresh(context, tokens, RefreshToken, ClientId),

  ForgotPassword: (context, _tokens, { Username = '' }) => {
    requestReset(context, Username);
    return { CodeDeliveryDetails: sentTo(Username) };
  },

  ConfirmForgotPassword: (context, _tokens, { Username = '', ConfirmationCode = '', Password = '' }) => {
    confirmReset(context, Username, ConfirmationCode, Password);
    return {};
  },

  GetUser: (context, tokens, { AccessToken }) => {
    const login = signedIn(context, tokens, AccessToken);
    const attributes = {
      sub: login.id,
      email: login.email,
      email_verified: 'true',
      name: login.name,
      given_name: login.name,
      preferred_username: login.id,
    };
    return {
      Username: login.id,
      UserAttributes: Object.entries(attributes).map(([Name, Value]) => ({ Name, Value })),
    };
  },

  UpdateUserAttributes: (context, tokens, input) => {
    const name = attribute(input, 'given_name') ?? attribute(input, 'name');
    changeLogin(context, signedIn(context, tokens, input.AccessToken).id, { name });
    return { CodeDeliveryDetailsList: [] };
  },

  RevokeToken: (context, _tokens, { Token = '' }) => {
    endSession(context, Token);
    return {};
  },

  GlobalSignOut: (context, tokens, { AccessToken }) => {
    endAllSessions(context, signedIn(context, tokens, AccessToken).id);
    return {};
  },
};

/** Answers one call of the identity SDK; a refusal is an answer with status 400. */
export function answerIdentityCall(context: Context, tokens: Tokens, target: string, input: Input) {
  const name = target.replace('AWSCognitoIdentityProviderService.', '');
  const operation = Object.hasOwn(OPERATIONS, name) ? OPERATIONS[name] : undefined;
  try {
    if (!operation) throw new IdentityError('InvalidParameterException', `Unknown operation ${target}`);
    return { status: 200, body: operation(context, tokens, input) };
  } catch (error) {
    if (!(error instanceof IdentityError)) throw error;
    return { status: 400, body: { __type: error.name, message: error.message } };
  }
}
