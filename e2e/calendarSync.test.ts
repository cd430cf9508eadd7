import assert from 'node:assert/strict';
import { test } from 'node:test';

import { connections } from './screens/connections.ts';
import { tell, useBrowser } from './support/page.ts';

const openApp = useBrowser();

test('the calendar is switched on, and its address gives events that a calendar can read', async () => {
  const { page, world } = await openApp.at(connections.none);
  await page.getByRole('switch', { name: 'Calendar Sync' }).tap();
  await page.getByRole('button', { name: 'Enable Calendar Syncing' }).tap();
  await page.waitForTimeout(500);
  assert.equal(await page.getByText('Other Calendar').count(), 0);
  await tell(world, 'clock', { advance: 4000 });
  await page.getByText('Other Calendar').tap();

  const address = await page.getByText(/\/calendar\/.+\.ics$/).textContent();
  await page.getByText(/\/calendar\/.+\.ics$/).tap();
  await page.getByText('Copied to clipboard').waitFor();
  const answer = await fetch(address!);
  assert.match(answer.headers.get('content-type')!, /^text\/calendar/);
  const lines = (await answer.text()).replaceAll('\r\n ', '').split('\r\n');
  const events = lines.filter((line) => line === 'BEGIN:VEVENT').length;
  assert.ok(events > 20);
  for (const field of ['UID:', 'DTSTAMP:', 'DTSTART', 'DTEND', 'SUMMARY:', 'DESCRIPTION:'])
    assert.equal(lines.filter((line) => line.startsWith(field)).length, events, field);
});

test('a Google account is linked on its own page, and let go again', async () => {
  const { page } = await openApp.at({
    ...connections.calendars,
    world: { accounts: { ana: { connections: { calendar: true } } } },
  });
  const google = page.getByRole('switch', { name: 'Google Calendar' });
  await google.tap();
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Connect Google Calendar' }).tap();
  await (await opened).getByRole('link', { name: 'Allow', exact: true }).click({ noWaitAfter: true });
  await page.getByText('Connected!').waitFor();
  await page.getByRole('button', { name: 'Lets Go!' }).tap();
  await page.getByRole('switch', { name: 'Google Calendar', checked: true }).tap();
  await page.getByRole('button', { name: 'Switch off' }).tap();
  await page.getByRole('switch', { name: 'Google Calendar', checked: false }).waitFor();
});
