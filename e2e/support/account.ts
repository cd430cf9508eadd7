import type { Page } from 'playwright-core';

const onScreen = (page: Page, testID: string) => page.getByTestId(testID).filter({ visible: true });

export async function enterEmail(page: Page, email: string) {
  await onScreen(page, 'existing-user-button').tap();
  await onScreen(page, 'email-input').fill(email);
  await onScreen(page, 'continue-button').tap();
}

export async function enterPassword(page: Page, password: string) {
  await onScreen(page, 'password-input').fill(password);
  await onScreen(page, 'sign-in-button').tap();
}

/** Presses a button that leads to a service's own page, and answers there. */
export async function consent(page: Page, name: string, choice: 'Allow' | 'Refuse' | 'Close' | RegExp) {
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name, exact: true }).tap();
  const popUp = await opened;
  await popUp.getByRole('link', { name: choice, exact: true }).click({ noWaitAfter: true });
  if (!popUp.isClosed()) await popUp.waitForEvent('close');
}
