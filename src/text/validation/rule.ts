/** Gives the message of the first check that a field's text fails, or nothing when it passes. */
export type Rule = (value: string | null | undefined) => string | undefined;

type Check = (value: string) => string | undefined;

/** A rule of checks in their order. An empty field fails only where something must be entered. */
export function rule(checks: Check[], messageWhenEmpty?: string): Rule {
  return (value) => {
    if (!value) return messageWhenEmpty;
    for (const check of checks) {
      const message = check(value);
      if (message) return message;
    }
    return undefined;
  };
}

export const matches =
  (pattern: RegExp, message: string): Check =>
  (value) =>
    pattern.test(value) ? undefined : message;

export const atMost =
  (length: number, message: string): Check =>
  (value) =>
    value.length > length ? message : undefined;
