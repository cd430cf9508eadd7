import { ServerError } from '@apollo/client';

import { isUnanswered } from './isUnanswered';

const PAGE = '<!doctype html><title>Welcome to our café</title>';

test.each([
  ['a refusal', 400, '{"errors":[]}', false],
  ['a failure of its own', 500, '{}', false],
  ['a server that is down', 503, '{}', true],
  ['a server that is busy', 429, '{}', true],
  ['a café’s page', 403, PAGE, true],
])('%s (%i) is told from an answer', (_, status, bodyText, expected) => {
  const response = { status, headers: new Map([['content-type', 'text/plain']]) } as unknown as Response;
  expect(isUnanswered(new ServerError('', { response, bodyText }))).toBe(expected);
});
