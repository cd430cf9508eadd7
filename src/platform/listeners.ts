/** Whoever wants to hear of one kind of event. `add` returns its own unsubscribe. */
export function createListeners<Event extends unknown[] = []>() {
  const listeners = new Set<(...event: Event) => void>();
  return {
    add(listener: (...event: Event) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Whoever comes or goes meanwhile isn't told. */
    tell(...event: Event) {
      for (const listener of [...listeners]) if (listeners.has(listener)) listener(...event);
    },
  };
}
