/** Lets the keys move a workout. A press has its own gesture where it does something else. */
export const moveActions = (askForDay: () => void, press?: () => void) => ({
  tabIndex: 0 as const,
  'aria-haspopup': 'dialog',
  'aria-keyshortcuts': 'ArrowDown',
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== 'ArrowDown' && (press || !['Enter', ' '].includes(event.key))) return;
    event.preventDefault();
    askForDay();
  },
});
