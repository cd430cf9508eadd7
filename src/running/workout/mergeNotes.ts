/**
 * What a note says in the end that was written here over `before`, while the server has `there` by now. What another
 * device has written stays, and what is new here follows it.
 */
export function mergeNotes(here: string, before: string, there: string): string {
  if (there === before) return here;
  if (!here || here === before) return there;
  if (here.startsWith(there)) return here;
  const added = here.startsWith(before) ? here.slice(before.length).trim() : here;
  // An earlier try may have got through, of which only the answer was lost.
  return `\n${there}\n`.includes(`\n${added}\n`) ? there : `${there}\n${added}`;
}
