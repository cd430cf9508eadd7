import { fireEvent, screen, waitFor } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { ROUTE_PLAN_OVERVIEW_PDF } from '@/services/routes';
import { calls, press, renderInApp, renderScreen, server, settle } from '@/testing';

import { AppShareButton } from './AppShareButton';
import { documentAddress, documentName } from './planDocument';
import { PlanOverviewPDFScreen } from './PlanOverviewPDFScreen';

/** `settle` doesn't know of downloads. */
const SLOW = { timeout: 20_000 };

test('only an address that asks for it gets the time', () => {
  simulatedDevice.clock.stop();
  simulatedDevice.clock.set(Date.UTC(2027, 2, 10, 9));
  expect(documentAddress('https://a.example/p.pdf?v=')).toBe('https://a.example/p.pdf?v=2027-03-10T09:00:00.000Z');
  expect(documentAddress('https://a.example/p.pdf?v=2')).toBe('https://a.example/p.pdf?v=2');
});

test.each([
  ['Zoë’s 10k', 'Zoë’s 10k Overview'],
  ['../../Library/tokens', '-..-Library-tokens Overview'],
  ['a\\b:c\0d\n', 'a-b-c-d- Overview'],
  ['. .hidden', 'hidden Overview'],
  [undefined, 'Overview'],
])('the plan %j is shared as %j', (planName, fileName) => {
  expect(documentName(planName)).toBe(fileName);
});

describe.each([
  ['ios', /^file:\/\/\/documents\/Half%20Marathon%20Overview\.pdf$/],
  ['android', /^data:application\/pdf;base64,JVBERi/],
] as const)('on %s', (platform, url) => {
  test('two quick presses share once, and no file stays, also when the sheet fails', async () => {
    simulatedDevice.phone.set({ platform });
    simulatedDevice.fail('sharing.shareFile', 'No sheet');
    await renderInApp(<AppShareButton />, { as: 'friend' });
    fireEvent.click(screen.getByRole('button'));
    await press('Share');
    await waitFor(() => expect(calls('sharing', 'shareFile')).not.toEqual([]), SLOW);
    await settle();
    expect(calls('sharing', 'shareFile')).toEqual([
      [{ url: expect.stringMatching(url), type: 'application/pdf', name: 'Half Marathon Overview' }],
    ]);
    expect(simulatedDevice.files()).toEqual([]);
  });
});

test('without an address there is nothing to share', async () => {
  await renderInApp(<AppShareButton />, { as: 'new' });
  await press('Share');
  expect(calls('sharing', 'shareFile')).toEqual([]);
});

test('the screen recovers from a failed query and a failed download, and leaves no copy', async () => {
  server.on('GetPlanOverviewPDF', { status: 500 });
  const { unmount } = await renderScreen(ROUTE_PLAN_OVERVIEW_PDF, PlanOverviewPDFScreen, { as: 'friend' });
  server.answer = undefined;

  const { fetch } = globalThis;
  globalThis.fetch = (address, options) => fetch(String(address).replace('key=', 'key=0'), options);
  await press('Refresh');
  globalThis.fetch = fetch;
  const refresh = await screen.findByText('Refresh', {}, SLOW);
  server.requests.length = 0;
  await press(refresh);
  await screen.findByTestId('pdf-view', {}, SLOW);
  // The old address may have run out.
  expect(server.requests.map(({ operationName }) => operationName)).toEqual(['GetPlanOverviewPDF']);

  unmount();
  await waitFor(() => expect(simulatedDevice.files()).toEqual([]));
});
