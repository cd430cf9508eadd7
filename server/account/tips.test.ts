import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';

import type { RunnerWishes } from '../dev/newWorld.ts';
import { startTestServer } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();

interface Tip {
  id: string;
  title: string;
  imageUrl: string;
}

const plan: RunnerWishes['plan'] = {
  weeks: 7,
  km: 10,
  raceName: 'Harbour Run',
  days: ['TUESDAY', 'THURSDAY', 'SATURDAY', 'SUNDAY'],
};
const isIll = (date: string) => date >= '2027-03-10' && date < '2027-03-28';

test('the tips fit the day, stay all day, and are others on the next', async () => {
  const world = await newWorld({
    now: '2027-03-01T07:00:00Z',
    config: { tokenSeconds: 400 * 86_400 },
    accounts: { zoe: { like: 'new', profile: { timeZone: 'UTC' }, plan } },
  });
  const { weeks } = (await ask(world, 'zoe', 'GetTodayHomeData')).getActiveOrderV2.plan;
  const runs: { id: string; date: string; runType?: string }[] = weeks
    .flatMap(({ days }: { days: object[] }) => days)
    .filter((day: { runType?: string }) => day.runType);
  const seen = new Map<string, Tip>();
  const titlesFor = async (name: string): Promise<string[]> => {
    const { getTodayTips } = await ask(world, name, 'GetTodayHomeData');
    for (const tip of getTodayTips) seen.set(tip.id, tip);
    return getTodayTips.map(({ title }: Tip) => title);
  };

  const told: Record<string, string[]> = {};
  let yesterday = '';
  for (let time = Date.parse('2027-03-01T07:00Z'); time < Date.parse('2027-05-01'); time += 86_400_000) {
    const date = new Date(time).toISOString().slice(0, 10);
    await post(`${world.address}/dev/clock`, { set: time });
    const titles = (told[date] = await titlesFor('zoe'));
    assert.equal(new Set(titles).size, 4);
    assert.notEqual(String(titles), yesterday, date);
    for (const { id } of runs.filter((run) => run.date === date && !isIll(date))) {
      await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: true } });
    }
    assert.deepEqual(await titlesFor('zoe'), titles, date);
    yesterday = String(titles);
    await titlesFor('ana');
  }
  for (const [date, title] of [
    ['2027-03-09', 'Run your repeats evenly'],
    ['2027-03-03', 'Why rest makes you fitter'],
    ['2027-03-07', 'What to eat before a long run'],
    ['2027-03-20', 'When to run again after an illness'],
    ['2027-03-30', 'The first runs after a break'],
    ['2027-04-13', 'The last days before a race'],
    ['2027-04-18', 'Start slower than you want to'],
    ['2027-04-20', 'The week after a race'],
  ] as const) {
    assert.ok(told[date]!.includes(title), `${date}: ${told[date]!.join(', ')}`);
  }

  const articles = readFileSync(join(import.meta.dirname, '../../src/platform/supportChat/helpCentre.ts'), 'utf8');
  for (const { id, title, imageUrl } of seen.values()) {
    assert.ok(articles.includes(`id: '${id}',\n    title: '${title}'`), title);
    assert.equal((await fetch(imageUrl)).status, 200, title);
  }
  assert.equal(seen.size, 18);
});
