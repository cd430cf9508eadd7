import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';

import { chromium } from 'playwright-core';

/** The shell comes first: without windows of its own to draw, it does a sixth less for the same tests. */
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** The browser on this machine: a setting, whatever stands on the path, or Playwright's own. */
export function findChromium(): string | null {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of NAMES) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();
    } catch {
      // Not this one.
    }
  }
  const own = chromium.executablePath();
  return existsSync(own) ? own : null;
}

/** Others may ask at the same time, and apt doesn't wait for its turn. */
const BY_APT = `flock package.json sh -c '
  apt-get update -qq && apt-get install -y -qq --no-install-recommends chromium-headless-shell'`;
const BY_PLAYWRIGHT = 'playwright-core install --no-shell chromium';

/** Gets a machine its first Chromium. */
export function installChromium(): string | null {
  console.log('No Chromium found: installing one.');
  const ways = process.getuid?.() === 0 ? [BY_APT, `${BY_PLAYWRIGHT} --with-deps`] : [BY_PLAYWRIGHT];
  ways.some((command) => spawnSync(command, { shell: true, stdio: 'inherit' }).status === 0);
  return findChromium();
}
