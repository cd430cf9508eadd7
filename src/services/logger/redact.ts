const SECRET_KEY =
  /token|secret|password|authorization|api.?key|^code$|e-?mail|latitude|longitude|^lat$|^lng$|^lon$|coords|position/i;

const PATTERNS: [RegExp, string][] = [
  [/\beyJ[\w-]+\.[\w-]+\.?[\w-]*/g, '<token>'],
  // Before the addresses: a query may hold one.
  [/(\b[a-z][\w+.-]{0,80}:\/\/[^\s?"']*)(?:\?[^\s"']*)?/gi, '$1'],
  [/[\w.+%-]{1,64}@[\w-]+\.[\w.-]*\w/g, '<e-mail>'],
];

export function redactText(text: string): string {
  return PATTERNS.reduce((result, [pattern, replacement]) => result.replace(pattern, replacement), text);
}

/** A copy that is safe to log: no tokens, e-mail addresses, positions or link queries. */
export function redact(value: unknown, depth = 0): unknown {
  if (typeof value === 'string') return redactText(value);
  if (value instanceof Error) return redactError(value);
  if (typeof value !== 'object' || value === null) return value;
  if (depth > 4) return '…';
  if (Array.isArray(value)) return value.slice(0, 50).map((item) => redact(item, depth + 1));
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [key, SECRET_KEY.test(key) ? '<hidden>' : redact(item, depth + 1)]),
  );
}

function redactError(error: Error): Error {
  const copy = new Error(redactText(error.message));
  copy.name = error.name;
  copy.stack = error.stack && redactText(error.stack);
  return copy;
}
