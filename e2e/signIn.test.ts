import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { enterEmail, enterPassword } from './support/account.ts';
import { shown } from './support/find.ts';
import { keptOnPhone } from './support/keptOnPhone.ts';
import { createWorld, tell, useBrowser, type World } from './support/page.ts';

const openApp = useBrowser();

/** The signed-in app. */
const tabs = (page: Page) => page.getByTestId('today-tab').waitFor();
const questionnaire = (page: Page) => page.getByTestId('welcome-to-club-screen').waitFor();

/** Presses a social button and chooses somebody on the provider's page. */
async function chooseAccount(page: Page, button: string, person: string) {
  const opened = page.waitForEvent('popup');
  await shown(page, button).tap();
  await (await opened).getByText(person).tap();
}

async function sentLink({ address }: World): Promise<string> {
  const mails = await fetch(`${address}/outbox`, { headers: { Accept: 'application/json' } });
  const [{ link }] = (await mails.json()) as [{ link: string }];
  const { pathname, search } = new URL(link, address);
  return pathname + search;
}

test('a new runner signs up and lands in the questionnaire', async () => {
  const page = await openApp(await createWorld());
  await shown(page, 'sign-up-button').tap();
  await shown(page, 'name-input').fill('zoe');
  await shown(page, 'email-input').fill('ana@example.com');
  await shown(page, 'password-input').fill('Jogging1');
  await shown(page, 'create-account-button').tap();
  await page.getByText('This email address is already in use').waitFor();
  await shown(page, 'email-input').fill('zoe@example.com');
  await shown(page, 'create-account-button').tap();
  await questionnaire(page);
});

test('a runner signs in by password and is still signed in after a restart', async () => {
  const page = await openApp(await createWorld());
  await enterEmail(page, 'Ana@Example.com');
  await enterPassword(page, 'wrong');
  await page.getByText('Wrong email or password, please try again').waitFor();
  await enterPassword(page, 'Running1');
  await tabs(page);
  await page.reload();
  await tabs(page);
});

test('a runner who goes back while the address is checked stays there', async () => {
  const world = await createWorld();
  const page = await openApp(world);
  await tell(world, 'faults', { operation: 'CheckEmailAddress', delay: 1000 });
  await enterEmail(page, 'ana@example.com');
  await shown(page, 'app-back-button').tap();
  await shown(page, 'sign-up-button').tap();
  await shown(page, 'name-input').waitFor();
});

test('a sign-in that was given up on a slow line leaves the next runner alone', async () => {
  const world = await createWorld();
  const page = await openApp(world, { rests: true });
  await tell(world, 'faults', { operation: 'InitiateAuth', times: 1, delay: 4000 });
  await enterEmail(page, 'ana@example.com');
  const lateAnswer = page.waitForResponse(
    (response) => /identity/.test(response.url()) && /ana@example/.test(response.request().postData() ?? ''),
  );
  await enterPassword(page, 'Running1');
  await shown(page, 'app-back-button').tap();
  await shown(page, 'app-back-button').tap();
  await shown(page, 'sign-up-button').tap();
  await shown(page, 'name-input').fill('zoe');
  await shown(page, 'email-input').fill('zoe@example.com');
  await shown(page, 'password-input').fill('Jogging1');
  await shown(page, 'create-account-button').tap();
  await questionnaire(page);
  await (await lateAnswer).finished();
  await page.waitForTimeout(500);
  await questionnaire(page);
  assert.doesNotMatch(await keptOnPhone(page), /ana@example/);
});

test('a forgotten password is reset by the link of the mail', async () => {
  const world = await createWorld();
  const page = await openApp(world);
  await enterEmail(page, 'ana@example.com');
  await shown(page, 'forgotten-password-button').tap();
  await shown(page, 'forgotten-password-screen').getByTestId('password-input').fill('ana@example.com');
  await shown(page, 'submit-button').tap();
  await page.getByText('Reset email has been sent').waitFor();

  await page.goto(new URL(await sentLink(world), page.url()).href);
  await page.getByPlaceholder('New password', { exact: true }).fill('Walking2');
  await page.getByPlaceholder('Re-enter new password').fill('Walking2');
  await page.getByRole('button', { name: 'Reset password' }).tap();
  await page.getByText('Password reset successfully').waitFor();
  assert.equal(await shown(page, 'email-input').inputValue(), 'ana@example.com');
  await shown(page, 'continue-button').tap();
  await enterPassword(page, 'Walking2');
  await tabs(page);
});

test('a social account signs in, and is told when the account has a password instead', async () => {
  const page = await openApp(await createWorld());
  await shown(page, 'existing-user-button').tap();
  await chooseAccount(page, 'sign-in-with-google-button', 'ana@example.com');
  await page.getByText(/recently used to sign in to Kelvo through email/).waitFor();
  await page.getByRole('button', { name: 'No, use another account' }).tap();
  await chooseAccount(page, 'sign-in-with-google-button', 'nora.google@example.com');
  await tabs(page);
});

test('a new runner signs up with a social account', async () => {
  const page = await openApp(await createWorld());
  await shown(page, 'sign-up-button').tap();
  await shown(page, 'create-account-button').waitFor();
  const signUpAs = async (person: string) => {
    const opened = page.waitForEvent('popup');
    await page.getByRole('button', { name: 'Sign up with Facebook' }).tap();
    await (await opened).getByText(person).tap();
  };
  await signUpAs('ana@example.com');
  await page.getByText('This email address is already in use').waitFor();
  await signUpAs('nora.facebook@example.com');
  await questionnaire(page);
});

test('after a sign-out the phone keeps nothing of the runner for the next one', async () => {
  const world = await createWorld();
  const page = await openApp(world, { rests: true });
  await enterEmail(page, 'ana@example.com');
  await enterPassword(page, 'Running1');
  await tabs(page);
  const { id } = world.accounts.ana!;
  assert.match(await keptOnPhone(page), new RegExp(id));

  await page.evaluate(() => window.device!.signIn!('miles@example.com', 'Running1'));
  await tabs(page);
  const kept = await keptOnPhone(page);
  assert.match(kept, new RegExp(world.accounts.miles!.id));
  assert.doesNotMatch(kept, new RegExp(`${id}|ana@example`));
});
