import { createListeners } from '@/platform/listeners';

type Operation = (...args: unknown[]) => unknown;

/**
 * What screens hold of a recorder, from before its code is loaded. An operation called that early waits for it, and
 * tells `onNeeded`.
 */
export function createEngineLink<Engine extends { operations: object }, Value>(
  names: Record<keyof Engine['operations'], true>,
  makeValue: (engine: Engine | undefined, operations: Engine['operations']) => Value,
  onNeeded?: () => void,
) {
  const listeners = createListeners();
  const waiting: ((loaded: Engine) => void)[] = [];
  let engine: Engine | undefined;
  let value: Value | undefined;

  const forward =
    (name: string): Operation =>
    (...args) => {
      const call = (to: Engine) => (to.operations as Record<string, Operation>)[name]!(...args);
      if (engine) return call(engine);
      onNeeded?.();
      return new Promise((resolve) => waiting.push((to) => resolve(call(to))));
    };
  const operations = Object.fromEntries(
    Object.keys(names).map((name) => [name, forward(name)]),
  ) as Engine['operations'];

  function refresh() {
    value = undefined;
    listeners.tell();
  }

  return {
    read: () => (value ??= makeValue(engine, operations)),
    refresh,
    subscribe: listeners.add,

    connect(to: Engine | undefined) {
      engine = to;
      if (to) waiting.splice(0).forEach((call) => call(to));
      refresh();
    },
  };
}
