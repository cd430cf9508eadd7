import { availableParallelism } from 'node:os';
import { after, before, describe, test, type TestContext } from 'node:test';

import type { ConsoleMessage, Page } from 'playwright-core';

import type { ScreenEntry } from './screens/entry.ts';
import { screens } from './screens/index.ts';
import { shareStarts } from './screens/starts.ts';
import { accessibilityFindings, insetFindings, takeReportedErrors } from './support/findings.ts';
import { ADDRESS } from './support/page.ts';
import { launchBrowser, lendPhones, wipe } from './support/phone.ts';
import { phoneLayoutFindings } from './support/phoneLayout.ts';
import { showScreen } from './support/screen.ts';
import type { World } from './support/world.ts';

// Some only: SCREENS=train/overview,signedOut npm run e2e -- e2e/screens.test.ts
const wanted: string[] = (process.env.SCREENS ?? '').split(',');
const chosen = screens.filter(({ name }) => wanted.some((part) => name.includes(part)));

const AT_ONCE = Number(process.env.TEST_CORES) || availableParallelism();

const browser = await launchBrowser();
const { borrow, giveBack } = lendPhones(browser);
after(() => browser.close());

/** A phone, and the world of the app that runs on it. */
interface Phone {
  page: Page;
  world?: World;
}

async function findingsOn(phone: Phone, entry: ScreenEntry): Promise<string[]> {
  const { page, world } = phone;
  const findings: string[] = [];
  const noteError = (error: Error) => findings.push(`uncaught: ${error.stack}`);
  const noteMessage = (message: ConsoleMessage) => {
    // The browser's own line for every answer that is a refusal. A wrong password is one; a missing file isn't.
    const isRefusal = /^Failed to load resource(?!.*status of 404)/.test(message.text());
    if (message.type() === 'error' && !isRefusal) findings.push(`${message.text()} (${message.location().url})`);
  };
  page.on('pageerror', noteError).on('console', noteMessage);
  try {
    // On Android modal screens reach up to the notch too.
    phone.world = await showScreen(page, ADDRESS, { platform: 'android', ...entry }, world);
    findings.push(...(await accessibilityFindings(page)), ...(await phoneLayoutFindings(page)));
    // Leaves the screen scrolled.
    findings.push(...(await insetFindings(page)));
    const errors = await takeReportedErrors(page);
    if (!entry.faults) findings.push(...errors);
  } catch (error) {
    // What the page said before tells why.
    findings.push(String(error));
  }
  page.off('pageerror', noteError).off('console', noteMessage);
  return findings;
}

/** What is found in an app that has shown others may be their doing, so only what a new start shows too counts. */
async function showInTurn(phone: Phone, entry: ScreenEntry, test: TestContext) {
  const hasShownOthers = !!phone.world;
  let findings = await findingsOn(phone, entry);
  if (findings.length > 0 && hasShownOthers) {
    test.diagnostic(`${test.name} needed a start of its own: ${findings.join(' ')}`);
    await restart(phone);
    findings = await findingsOn(phone, entry);
  }
  if (findings.length === 0) return;
  await restart(phone);
  throw new Error(findings.join('\n'));
}

async function restart(phone: Phone) {
  await wipe(phone.page);
  delete phone.world;
}

describe(
  'a screen opens without an error, can be read aloud, keeps to the safe area and fits phones',
  { concurrency: AT_ONCE },
  () => {
    for (const entries of shareStarts(chosen)) {
      // A second attempt knows what has passed by its place among all, so each has one, even where no phone could start.
      describe(`in the start of ${entries[0]!.name}`, { concurrency: 1 }, () => {
        let phone: Phone | undefined;
        before(async () => void (phone = { page: await borrow() }));
        after(() => phone && giveBack(phone.page));
        for (const entry of entries) test(entry.name, (context) => showInTurn(phone!, entry, context));
      });
    }
  },
);
