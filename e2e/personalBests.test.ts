import assert from 'node:assert/strict';
import { test } from 'node:test';

import { achievements } from './screens/achievements.ts';
import { tell, useBrowser } from './support/page.ts';

const openApp = useBrowser();

test('a personal best is entered by hand, and gone again once it is deleted', async () => {
  const { page } = await openApp.at({ ...achievements.noPersonalBest, world: { now: Date.UTC(2026, 4, 6, 12) } });
  await page.getByTestId('add-new-pb-button').tap();
  const save = page.getByTestId('save-button');
  assert.equal(await save.getAttribute('aria-disabled'), 'true');

  const setHours = async (hours: string, button: string) => {
    await page.getByTestId('time-card').tap();
    await page.getByTestId('hour-picker').selectOption(hours);
    await page.getByRole('button', { name: button, exact: true }).tap();
    await page.getByTestId('hour-picker').waitFor({ state: 'detached' });
  };
  await setHours('11', 'Cancel');
  await page.getByText('00:00', { exact: true }).waitFor();
  await setHours('9', 'Done');

  await page.getByTestId('date-card').tap();
  const month = page.getByLabel('Month', { exact: true });
  await month.selectOption('3');
  assert.equal(await month.locator('option').count(), 5, 'nobody has run in December yet');
  await page.getByRole('button', { name: 'Done', exact: true }).tap();
  await month.waitFor({ state: 'detached' });
  await save.tap();

  await page.getByTestId('pb-card').getByText('9:00:00').waitFor();
  assert.equal(await page.getByTestId('pb-time').textContent(), '9:00:00');

  await page.getByTestId('delete-pb-button').tap();
  await page.getByRole('button', { name: 'Delete', exact: true }).tap();
  await page.getByText('No milestones to display yet').waitFor();
  assert.equal(await page.getByTestId('pb-time').count(), 0);
});

test('an entered best whose answer was lost stands in the list after a step back', async () => {
  const { page, world } = await openApp.at(achievements.noPersonalBest);
  await page.getByTestId('add-new-pb-button').tap();
  await page.getByTestId('time-card').tap();
  await page.getByTestId('hour-picker').selectOption('9');
  await page.getByRole('button', { name: 'Done', exact: true }).tap();
  await page.getByTestId('hour-picker').waitFor({ state: 'detached' });
  await tell(world, 'faults', { operation: 'UpdatePb', after: true, status: 504 });
  await page.getByTestId('save-button').tap();
  await page.getByRole('alert').waitFor();
  await page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).tap();
  await page.getByTestId('pb-card').getByText('9:00:00').waitFor();
});
