import { act } from '@testing-library/react';

import { renderHookInApp } from '@/testing';

import { navigationRef } from './navigation';
import { ROUTE_SIGN_UP } from './routes';
import { isWorkUnsaved, keepLeftWork, useUnsavedWork } from './unsavedWork';

test.each([
  ['can be kept', true],
  ['can’t be kept', false],
])('work that %s, while its screen is in front and once another is', async (_, canBeKept) => {
  const keep = jest.fn();
  await renderHookInApp(() => useUnsavedWork(true, canBeKept ? keep : undefined));
  expect([isWorkUnsaved(), keepLeftWork(), keep.mock.calls.length]).toEqual([true, false, 0]);
  await act(async () => navigationRef.dispatch({ type: 'PUSH', payload: { name: ROUTE_SIGN_UP } }));
  expect([isWorkUnsaved(), keepLeftWork(), keep.mock.calls.length]).toEqual([!canBeKept, canBeKept, canBeKept ? 1 : 0]);
});
