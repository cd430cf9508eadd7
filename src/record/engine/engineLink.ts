import { createListeners } from '@/platform/listeners';
import { appState } from '@/services/appState';

type Operation = (...args: unknown[]) => unknown;

/** A step is a number too, but more than a figure: panels and buttons change with it. */
const isFigure = (name: string, value: unknown) => typeof value === 'number' && name !== 'currentStepIndex';

const differOnlyInFigures = (before: object, now: object) =>
  Object.entries(now).every(
    ([name, value]) => Object.is(value, before[name as keyof typeof before]) || isFigure(name, value),
  );

/**
 * What screens hold of a recorder, from before its code is loaded. An operation called that early waits for it, and
 * tells `onNeeded`.
 *
 * Behind other apps nobody sees the figures, so those who read them rest. Whatever else changes they are told there
 * too: an effect may hang on it. At the return the recorder's `commit()` brings the figures up to date.
 */
export function createEngineLink<Engine extends { operations: object }, Value extends object>(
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

  const read = () => (value ??= makeValue(engine, operations));

  function refresh() {
    const before = value;
    value = undefined;
    if (before && appState.current() === 'background' && differOnlyInFigures(before, read())) return;
    listeners.tell();
  }

  return {
    read,
    refresh,
    subscribe: listeners.add,

    connect(to: Engine | undefined) {
      engine = to;
      if (to) waiting.splice(0).forEach((call) => call(to));
      refresh();
    },
  };
}
