import { screens } from '../e2e/screens/index.ts';
import { startBackend } from '../e2e/support/backend.ts';
import { launchBrowser, lendPhones } from '../e2e/support/phone.ts';
import { showScreen } from '../e2e/support/screen.ts';
import { buildWebApp } from './webBuild.ts';

/** Takes the README's picture anew: `npx node tools/readmePicture.ts`. */
const SHOWN = {
  'today/workout': 'light',
  'workout/intervals': 'dark',
  'record/secondRepeat': 'light',
  'activityDetail/planned': 'dark',
} as const;
/** On such a phone, and on a Wednesday with its two workouts, each of these pages ends between two things. */
const SCREEN = { width: 388, height: 856 };
const NOW = '2027-04-14T09:00:00Z';
const SETTLING_MS = 3000;

const backend = await startBackend(buildWebApp());
const browser = await launchBrowser();
const { withPhone } = lendPhones(browser);

const capture = ([name, colorScheme]: [string, 'light' | 'dark']) =>
  withPhone(async (page) => {
    await page.setViewportSize(SCREEN);
    await page.emulateMedia({ colorScheme });
    const entry = screens.find((screen) => screen.name === name)!;
    await showScreen(page, backend.address, { platform: 'ios', ...entry, world: { ...entry.world, now: NOW } });
    await page.waitForTimeout(SETTLING_MS);
    return (await page.screenshot()).toString('base64');
  });

try {
  const phones = (await Promise.all(Object.entries(SHOWN).map(capture))).map(
    (data) => `<img src="data:image/png;base64,${data}"
      style="border-radius:44px; border:10px solid #161616; box-shadow:0 20px 40px #0004">`,
  );
  const page = await browser.newPage({ viewport: { width: 1920, height: 960 } });
  await page.setContent(`
    <body style="margin:0; height:100vh; display:flex; gap:48px; justify-content:center; align-items:center;
      background:linear-gradient(135deg, #f4b8a6, #8fd9cc)">${phones.join('')}</body>`);
  await page.screenshot({ path: 'docs/kelvo.png' });
} finally {
  await browser.close();
  backend.stop();
}
