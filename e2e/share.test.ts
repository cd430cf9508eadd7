import assert from 'node:assert/strict';
import { test } from 'node:test';

import { share } from './screens/share.ts';
import { buttonInFront } from './support/find.ts';
import { useBrowser } from './support/page.ts';

const openApp = useBrowser();

test('badges lie above a chart, not on it, and the chart ends above the figures', async () => {
  const { page } = await openApp.at(share.badges);
  const card = page.getByTestId('share-card');
  const boxOf = async (text: string) => (await card.getByText(text, { exact: true }).boundingBox())!;
  await page.getByText('Data Visuals', { exact: true }).first().tap();
  for (const [visual, title] of [
    ['Pace', 'Pace (min/km)'],
    ['Heart-Rate', 'Heart Rate (bpm)'],
  ] as const) {
    await buttonInFront(page, visual).tap();
    await card.getByText(title, { exact: true }).waitFor();
    const [badge, heading, figures] = [await boxOf('31:11'), await boxOf(title), await boxOf('DISTANCE')];
    const chart = (await card.getByTestId('activity-chart').boundingBox())!;
    assert.ok(badge.y + badge.height <= heading.y, `${title}: a badge lies over it`);
    assert.ok(chart.y + chart.height <= figures.y + 8, `${title}: it reaches into the figures`);
  }
});
