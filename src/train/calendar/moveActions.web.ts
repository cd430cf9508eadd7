/**
 * Lets the keys move a workout. A card with a use for a press has a gesture for it, and its own texts for a name: browsers
 * tell the day of the row around it.
 */
export const moveActions = (askForDay: () => void, card?: object) => ({
  tabIndex: 0 as const,
  'aria-haspopup': 'dialog',
  'aria-keyshortcuts': 'ArrowDown',
  // Keys and screen readers press without a finger, whose clicks are counted.
  onClick: ({ detail }: MouseEvent) => !card && !detail && askForDay(),
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== 'ArrowDown') return;
    event.preventDefault();
    askForDay();
  },
});
