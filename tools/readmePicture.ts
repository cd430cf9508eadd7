import { chromium } from 'playwright-core';

import { findChromium } from '../e2e/support/chromium.ts';
import { createWorld, signInByTokens } from '../e2e/support/world.ts';

/** Takes the README's picture anew: `node tools/readmePicture.ts http://localhost:4100`, an address that serves the app. */
const ADDRESS = process.argv[2] ?? 'http://localhost:4100';
const SCREENS = [
  { path: '/', theme: 'dark', testID: 'welcome-screen' },
  { path: '/planOverview', theme: 'light', testID: 'train-tab', as: 'ana' },
  { path: '/planOverview', theme: 'dark', testID: 'train-tab', as: 'ana', scroll: 560 },
] as const;

const browser = await chromium.launch({ executablePath: findChromium() ?? undefined });
const world = await createWorld(ADDRESS);

async function capture(screen: (typeof SCREENS)[number]): Promise<string> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 800 },
    colorScheme: screen.theme,
    deviceScaleFactor: 2,
  });
  const page = await context.newPage();
  if ('as' in screen) await signInByTokens(page, world, screen.as);
  await page.goto(`${ADDRESS}${screen.path}?world=${world.world}`);
  await page.getByTestId(screen.testID).waitFor();
  await page.waitForTimeout(4000);
  if ('scroll' in screen) {
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, screen.scroll);
    await page.waitForTimeout(1000);
  }
  return (await page.screenshot()).toString('base64');
}

const pictures = await Promise.all(SCREENS.map(capture));
const page = await browser.newPage({ viewport: { width: 1080, height: 720 } });
await page.setContent(`
  <body style="margin:0; height:100vh; display:flex; gap:44px; justify-content:center; align-items:center;
    background:linear-gradient(135deg, #f4b8a6, #8fd9cc)">
    ${pictures
      .map(
        (data) =>
          `<img src="data:image/png;base64,${data}" style="height:600px; border-radius:32px; border:8px solid #161616;
            box-shadow:0 20px 40px #0004">`,
      )
      .join('')}
  </body>`);
await page.screenshot({ path: 'docs/kelvo.png' });
await browser.close();
