/*
 * Checks which link is built from an order or an affiliate code, and what the sharing screen does
 * with and without one.
 */
import { screen } from '@testing-library/react';

import { ROUTE_PLAN_EDIT_SHARE_PLAN } from '@/services/routes';
import { calls, press, renderScreen, toast } from '@/testing';

import { sharePlanLink } from './sharePlanLink';
import { SharePlanModal } from './SharePlanModal';

// The first row has both values and the affiliate code wins; in the second the empty code gives
// way to the order's id, which is percent-encoded.
test.each([
  [{ orderId: 'order', affiliateCode: 'A+B' }, '/join/referplan?deep_link_sub1=A+B'],
  [{ orderId: 'a/b+é', affiliateCode: '' }, '/join/shareplan?deep_link_sub1=a%2Fb%2B%C3%A9'],
])('%j is linked as %s', (params, path) => {
  // The host is cut off, so only the path and query are compared.
  expect(sharePlanLink(params).replace(/^https:\/\/join\.[^/]+/, '')).toBe(path);
});

test('the badge shows the race’s picture', async () => {
  const params = { orderId: '', plan: { iconText: 'HM' }, race: { image: 'HARBOUR', imageUrl: '/harbour.webp' } };
  await renderScreen(ROUTE_PLAN_EDIT_SHARE_PLAN, SharePlanModal, { params });
  screen.getByText('HM');
  expect(document.querySelector('svg image')?.getAttribute('href')).toBe('/harbour.webp');
});

test('without a link no code is drawn, and sharing says that something is wrong', async () => {
  await renderScreen(ROUTE_PLAN_EDIT_SHARE_PLAN, SharePlanModal, { params: { orderId: '' } });
  expect(screen.getByTestId('qr-btn').querySelector('svg')).toBeNull();
  await press('Share');
  // The error takes the place of the share sheet, which must not be opened with an empty link.
  expect(toast()).toMatch(/^Whoops/);
  expect(calls('sharing', 'shareLink')).toEqual([]);
});
