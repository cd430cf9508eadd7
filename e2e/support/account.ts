import type { Page } from 'playwright-core';

import { shown } from './find.ts';

export async function enterEmail(page: Page, email: string) {
  await shown(page, 'existing-user-button').tap();
  await shown(page, 'email-input').fill(email);
  await shown(page, 'continue-button').tap();
}

export async function enterPassword(page: Page, password: string) {
  await shown(page, 'password-input').fill(password);
  await shown(page, 'sign-in-button').tap();
}

/** Presses a button that leads to a service's own page, and answers there. */
export async function consent(page: Page, name: string, choice: 'Allow' | 'Refuse' | 'Close' | RegExp) {
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name, exact: true }).tap();
  const popUp = await opened;
  await popUp.getByRole('link', { name: choice, exact: true }).click({ noWaitAfter: true });
  if (!popUp.isClosed()) await popUp.waitForEvent('close');
}
