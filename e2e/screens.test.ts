import { after, describe, test } from 'node:test';

import type { ConsoleMessage, Page } from 'playwright-core';

import type { ScreenEntry } from './screens/entry.ts';
import { screens } from './screens/index.ts';
import { accessibilityFindings, insetFindings, reportedErrors } from './support/findings.ts';
import { ADDRESS } from './support/page.ts';
import { launchBrowser, lendPhones } from './support/phone.ts';
import { phoneLayoutFindings } from './support/phoneLayout.ts';
import { showScreen } from './support/screen.ts';

// Some only: SCREENS=train/overview,signedOut npm run e2e -- e2e/screens.test.ts
const wanted: string[] = (process.env.SCREENS ?? '').split(',');

const browser = await launchBrowser();
const withPhone = lendPhones(browser);
after(() => browser.close());

async function findingsOn(page: Page, entry: ScreenEntry): Promise<string[]> {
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
    await showScreen(page, ADDRESS, { platform: 'android', ...entry });
    findings.push(...(await accessibilityFindings(page)), ...(await phoneLayoutFindings(page)));
    // Leaves the screen scrolled.
    findings.push(...(await insetFindings(page)));
    if (!entry.faults) findings.push(...(await reportedErrors(page)));
  } catch (error) {
    // What the page said before tells why.
    findings.push(String(error));
  }
  page.off('pageerror', noteError).off('console', noteMessage);
  return findings;
}

describe(
  'a screen opens without an error, can be read aloud, keeps to the safe area and fits phones',
  { concurrency: 4 },
  () => {
    for (const entry of screens.filter(({ name }) => wanted.some((part) => name.includes(part)))) {
      test(entry.name, async () => {
        const findings = await withPhone((page) => findingsOn(page, entry));
        if (findings.length > 0) throw new Error(findings.join('\n'));
      });
    }
  },
);
