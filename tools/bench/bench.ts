import type { Browser } from 'playwright-core';

import type { PhoneOptions } from '../../e2e/support/phone.ts';
import { createWorld, type World } from '../../e2e/support/world.ts';
import type { WorldWishes } from '../../server/dev/newWorld.ts';
import { openPhone } from './phone.ts';

export type Bench = ReturnType<typeof createBench>;

/** What a file in measures/ exports as its default. */
export type Measure = (bench: Bench) => Promise<void>;

export function createBench(browser: Browser, address: string) {
  return {
    createWorld: (wishes?: WorldWishes) => createWorld(address, wishes),
    openPhone: (world: World, options?: PhoneOptions) => openPhone(browser, world, options),
  };
}

type Unit = 'ms' | 'KB' | 'MB' | '%' | 'fps' | '×';

/** Prints one figure. An aim is the most that it should be; for frames a second, the least. */
export function report(what: string, value: number, unit: Unit, aim?: number) {
  const figure = `  ${what.padEnd(56)} ${value.toFixed(value < 10 ? 1 : 0).padStart(6)} ${unit.padEnd(3)}`;
  if (aim === undefined) return console.log(figure);
  const isMet = unit === 'fps' ? value >= aim : value <= aim;
  console.log(`${figure}  aim ${aim}${isMet ? '' : ', missed'}`);
}

/** The middle one of several tries, so that one hiccup of the machine doesn't count. */
export async function medianOf(tries: number, measure: (index: number) => Promise<number>): Promise<number> {
  const values: number[] = [];
  for (let index = 0; index < tries; index++) values.push(await measure(index));
  return median(values);
}

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;
