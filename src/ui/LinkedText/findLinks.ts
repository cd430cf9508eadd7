export interface TextPart {
  text: string;
  /** Opened by a press. */
  address?: string;
}

/** Turns every match of a global pattern into a part of its own. */
export interface LinkRule {
  pattern: RegExp;
  toPart: (match: RegExpMatchArray) => TextPart;
}

/** Strangers write what these search. None may look from every letter to the end of a long word: that stops the app. */
export const MAIL: LinkRule = {
  pattern: /(?<![\w.+-])[\w.+-]+@[\w-]+(?:\.[\w-]+)+/g,
  toPart: ([address]) => ({ text: address, address: `mailto:${address}` }),
};

/**
 * Complete addresses, and those that start with "www" or end in a common domain. Closing punctuation isn't part of them.
 * None begins behind a hyphen within a word, or "a-a-a-a…" would be read from each letter anew.
 */
export const WEB: LinkRule = {
  pattern:
    /(?:https?:\/\/|www\.)[^\s"<>]*[^\s"<>.,;:!?)]|\b(?<!\w-*)(?:[a-z0-9-]+\.){1,8}(?:com|org|net|io|app|uk)(?![\w-]|\.\w)(?:\/[^\s"<>]*[^\s"<>.,;:!?)])?/gi,
  toPart: ([address]) => ({
    text: address
      .replace(/^https?:\/\//i, '')
      .replace(/^www\./i, '')
      .replace(/\/$/, ''),
    address: /^https?:/i.test(address) ? address : `https://${address}`,
  }),
};

/** Earlier rules win; web and mail addresses come last. */
export const findLinks = (text: string, rules: readonly LinkRule[] = []): TextPart[] =>
  splitBy(text, [...rules, MAIL, WEB]);

export function splitBy(text: string, [rule, ...others]: readonly LinkRule[]): TextPart[] {
  if (!text) return [];
  if (!rule) return [{ text }];
  const parts: TextPart[] = [];
  let end = 0;
  for (const match of text.matchAll(rule.pattern)) {
    parts.push(...splitBy(text.slice(end, match.index), others), rule.toPart(match));
    end = match.index + match[0].length;
  }
  return [...parts, ...splitBy(text.slice(end), others)];
}
