/** Draws the run's card as an iPhone's lock screen does: by a text of code, in an engine that holds the widget's bundle. */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { createContext, runInContext } from 'node:vm';

import type { LiveCard } from '../../src/platform/runStatus/card.ts';

const LAYOUT = 'src/platform/runStatus/layout.tsx';

const CARD: LiveCard = {
  title: 'Easy run',
  labels: { distance: 'km', time: 'Time', average: '/km', lap: 'Lap', autoPaused: 'Auto-paused' },
  distance: '1.23',
  movingTime: '6:01',
  avgPace: '4:53',
  lapDistance: '0.2',
  lapMovingTime: '1:04',
  lapPace: '5:20',
  lapSet: '1/4',
  autoPaused: false,
  progress: 0.4,
  countsFrom: 1_000_000,
  lapCountsFrom: 1_300_000,
  countsUntil: 9_000_000,
  step: { color: '#405269', description: '400 m fast' },
};

function layoutText(): string {
  const fromPreset = createRequire(createRequire(import.meta.url).resolve('babel-preset-expo'));
  const { transformFileSync } = fromPreset('@babel/core') as {
    transformFileSync: (file: string, options: object) => { code: string };
  };
  const { code } = transformFileSync(LAYOUT, { caller: { name: 'metro', platform: 'ios', engine: 'hermes' } });
  const exports: { runLayout?: unknown } = {};
  runInContext(code, createContext({ exports, require: () => ({}) }));
  assert(typeof exports.runLayout === 'string', 'The build leaves the card a function, which iOS cannot take');
  return exports.runLayout;
}

export function checkWidget(bundle: string): void {
  const engine = createContext({ console });
  runInContext('globalThis.global = globalThis', engine);
  runInContext(readFileSync(bundle, 'utf8'), engine);
  runInContext(`globalThis.__expoWidgetLayout = (${layoutText()})`, engine);
  const draw = (card: LiveCard) => {
    const environment = "{ colorScheme: 'dark', isLuminanceReduced: false }";
    const views = runInContext(
      `JSON.stringify(__expoWidgetRender(${JSON.stringify(card)}, ${environment}))`,
      engine,
    ) as string;
    return JSON.parse(views) as Record<string, object>;
  };
  const { banner, expandedBottom, compactTrailing } = draw({
    ...CARD,
    countsFrom: undefined,
    lapCountsFrom: undefined,
  });
  const { title, distance, movingTime, avgPace, step } = CARD;
  for (const text of [title, distance, movingTime, avgPace, step!.description]) {
    assert(JSON.stringify(banner).includes(`"text":"${text}"`), `The lock screen doesn't show "${text}"`);
  }
  assert(JSON.stringify([expandedBottom, compactTrailing]).includes(movingTime), "The phone's island shows no time");

  const running = draw(CARD);
  const intervals = (view?: object) => JSON.stringify(view).match(/(?<="timerInterval":)\{.*?\}/g);
  const [run, lap] = [CARD.countsFrom, CARD.lapCountsFrom].map((lower) => `{"lower":${lower},"upper":9000000}`);
  assert.deepEqual(intervals(running.banner), [run, lap], "The times don't count by themselves");
  assert.deepEqual(intervals(running.compactTrailing), [run], "The island's time doesn't count by itself");
}
