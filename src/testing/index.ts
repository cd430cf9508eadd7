import './layout';

import { simulatedDevice } from '@/platform/simulator';
import { storage } from '@/platform/storage';

import { forgetToasts } from './actions';
import { resetServer, server, takeAnswers } from './backend';

/** The kit for component tests. Each test of a file that imports it begins with a phone fresh from its box. */
export { calls, pass, press, pressTwice, settle, toast } from './actions';
export { server } from './backend';
export { renderHookInApp, renderInApp, renderScreen } from './render';
export { openRouteNames, openRoutes } from './TestStack';

const storedKeys = new Set<string>();
storage.onChange((key) => storedKeys.add(key));

beforeEach(() => {
  for (const key of storedKeys) storage.delete(key);
  forgetToasts();
  localStorage.clear();
  simulatedDevice.reset();
  resetServer();
});

// Two answers that contradict each other, such as about who the runner is, keep the app asking for ever.
afterEach(() => {
  const requests = Object.groupBy(server.requests, ({ operationName }) => operationName);
  expect(Object.keys(requests).filter((operation) => requests[operation]!.length > 50)).toEqual([]);
});

afterAll(takeAnswers);
