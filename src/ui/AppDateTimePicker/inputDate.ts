/** A browser's date field holds "2026-03-05". */
export function toInputText(date: Date, useUTC?: boolean): string {
  const [year, month, day] = useUTC
    ? [date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()]
    : [date.getFullYear(), date.getMonth(), date.getDate()];
  return `${String(year).padStart(4, '0')}-${String(month! + 1).padStart(2, '0')}-${String(day).padStart(2, '0')}`;
}

/** The day from the field, at the time of day of the date it replaces. */
export function fromInputText(text: string, replaced: Date, useUTC?: boolean): Date {
  const [year, month, day] = text.split('-').map(Number) as [number, number, number];
  const date = new Date(replaced);
  if (useUTC) date.setUTCFullYear(year, month - 1, day);
  else date.setFullYear(year, month - 1, day);
  return date;
}
