import { after, before, describe, test } from 'node:test';

import type { Browser } from 'playwright-core';

import { screens } from './screens/index.ts';
import { accessibilityFindings, insetFindings } from './support/findings.ts';
import { ADDRESS } from './support/page.ts';
import { launchBrowser, newPhone } from './support/phone.ts';
import { showScreen } from './support/screen.ts';

// Some only: SCREENS=train/overview,signedOut npm run e2e -- e2e/screens.test.ts
const wanted: string[] = (process.env.SCREENS ?? '').split(',');

describe(
  'every screen opens without an error, can be read aloud, and keeps to the safe area',
  { concurrency: 4 },
  () => {
    let browser: Browser;
    before(async () => {
      browser = await launchBrowser();
    });
    after(() => browser?.close());

    for (const entry of screens.filter(({ name }) => wanted.some((part) => name.includes(part)))) {
      test(entry.name, async (t) => {
        const page = await newPhone(browser, {});
        t.after(() => page.context().close());
        const findings: string[] = [];
        page.on('pageerror', (error) => findings.push(`uncaught: ${error.stack}`));
        page.on('console', (message) => {
          // The browser's own line for every answer that is a refusal. A wrong password is one; a missing file isn't.
          const isRefusal = /^Failed to load resource/.test(message.text()) && !/status of 404/.test(message.text());
          if (message.type() === 'error' && !isRefusal) findings.push(`${message.text()} (${message.location().url})`);
        });

        try {
          // There modal screens reach up to the notch too.
          await showScreen(page, ADDRESS, { platform: 'android', ...entry });
          findings.push(...(await accessibilityFindings(page)), ...(await insetFindings(page)));
        } catch (error) {
          // What the page said before tells why.
          findings.push(String(error));
        }
        if (findings.length > 0) throw new Error(findings.join('\n'));
      });
    }
  },
);
