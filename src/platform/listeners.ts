/** Whoever wants to hear of one kind of event. `add` returns its own unsubscribe. */
export function createListeners<Event extends unknown[] = []>() {
  const listeners = new Set<(...event: Event) => void>();
  return {
    add(listener: (...event: Event) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell: (...event: Event) => [...listeners].forEach((listener) => listener(...event)),
  };
}
