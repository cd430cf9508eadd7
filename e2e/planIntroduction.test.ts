import { test } from 'node:test';

import { createWorld, useBrowser } from './support/page.ts';

const openApp = useBrowser();

test('the plan introduction leads to the coaches and the types of run, and back', async () => {
  const page = await openApp(await createWorld(), { as: 'ana', path: '/planOverview' });
  await page.getByRole('button', { name: 'Plan Introduction' }).tap();
  const introduction = page.getByTestId('train-intro-coach-screen');
  await introduction.getByRole('heading', { name: 'Hi Ana, welcome to your Half Marathon' }).waitFor();
  const close = page.getByRole('button', { name: 'Close' });

  await introduction.getByRole('button', { name: 'Zuvo Marlow Head Coach' }).tap();
  await page.getByRole('heading', { name: 'Meet Your Coach' }).waitFor();
  await page.getByText(/^I have coached runners/).waitFor();
  await close.tap();

  await introduction.getByRole('button', { name: 'Intervals' }).tap();
  await page.getByText(/^Intervals are fast repeats/).waitFor();
  await page.getByRole('button', { name: 'Listen now' }).waitFor();
  await close.tap();

  await introduction.getByRole('button', { name: 'Go back' }).tap();
  await introduction.waitFor({ state: 'detached' });
  await page.getByTestId('train-plan-overview-screen').waitFor();
});
