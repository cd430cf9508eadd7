/**
 * What a note says in the end that was written here over `before`, while the server has `there` by now. What another
 * device has written stays, and what is new here follows it.
 */
export function mergeNotes(here: string, before: string, there: string): string {
  if (there === before || !there) return here;
  if (here === before || !here) return there;
  const added = here.startsWith(before) ? here.slice(before.length).trim() : here;
  // An earlier try may have got through, of which only the answer was lost.
  return there === here || `\n${there}`.endsWith(`\n${added}`) ? there : `${there}\n${added}`;
}
