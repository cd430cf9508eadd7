import type { Page } from 'playwright-core';

import { button, shown } from './find.ts';

// A new runner's way from the first screen to a plan, question by question.

export const question = (page: Page, name: RegExp) => page.getByRole('heading', { name }).waitFor();
export const text = (page: Page, words: string | RegExp) =>
  page.getByText(words).filter({ visible: true }).first().waitFor();

/** Waits for a question, picks these of its options, and goes on. */
export async function answer(page: Page, title: RegExp, ...options: string[]) {
  await question(page, title);
  for (const option of options) await shown(page, option).tap();
  await button(page, 'Continue').tap();
}

/** From the first screen to the questionnaire's door. */
export async function signUp(page: Page) {
  await shown(page, 'sign-up-button').tap();
  await shown(page, 'name-input').fill('Zoe');
  await shown(page, 'email-input').fill('zoe@example.com');
  await shown(page, 'password-input').fill('Running1');
  await shown(page, 'create-account-button').tap();
  await question(page, /Welcome to the club, Zoe/);
}

export async function tellTime(page: Page) {
  await question(page, /race time/);
  await shown(page, 'FIVE_K').tap();
  await shown(page, 'minute-picker').selectOption('26');
  await button(page, 'Continue').tap();
}

export async function chooseDays(page: Page, ...days: string[]) {
  await question(page, /Which days/);
  for (const day of ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday']) {
    if ((await shown(page, day).isChecked()) !== days.includes(day)) await shown(page, day).tap();
  }
  await button(page, 'Continue').tap();
}

export async function chooseUnits(page: Page, name: RegExp) {
  await question(page, /Which units/);
  await page.getByRole('radio', { name }).tap();
  await button(page, 'Continue').tap();
}

export async function allowNotifications(page: Page) {
  await text(page, '2x more likely');
  await page.evaluate(() => window.device.permissions.set({ notifications: 'granted' }));
  await button(page, 'Continue').tap();
}

export async function orderPlan(page: Page) {
  await question(page, /plan is ready/);
  await button(page, 'Get started').tap();
  await page.getByTestId('order-loading-screen').waitFor();
  await page.evaluate(() => window.device.clock.advance(25_000));
}

export async function goThroughIntroduction(page: Page, welcome: RegExp) {
  await answer(page, welcome);
  await answer(page, /^Welcome \w+!/);
  await answer(page, /guide to your plan/);
  await page.getByTestId('train-tab').waitFor();
}
