/** At least two digits: "07". */
export function getNumberString(value: number): string {
  const text = String(value);
  return text.length === 1 ? `0${text}` : text;
}

export const zeroPad = (value: number | string, width: number): string => String(value).padStart(width, '0');

/** Multiplies first, so a half goes up: 2.25 becomes 2.3, -2.25 becomes -2.2. */
export function roundToDecimalPlace(value: number, decimals: number): number {
  const factor = 10 ** decimals;
  return Math.round(value * factor) / factor;
}

/** Compact and cut, never rounded up: 999 999 people are "999K", not a million. */
export function formatNumber(value: number): string {
  if (value < 1000) return String(value);
  const [size, unit] = value < 1e6 ? [1e3, 'K'] : value < 1e9 ? [1e6, 'M'] : ([1e9, 'B'] as const);
  const [whole = '', fraction] = String(value / size).split('.');
  const showsDecimal = fraction && (value < size * 10 || unit === 'B');
  return showsDecimal ? `${whole}.${fraction[0]}${unit}` : whole + unit;
}

/** "1234567" becomes "1,234,567". */
export const formatLongNumber = (digits: string): string => digits.replace(/\B(?=(\d{3})+$)/g, ',');

/**
 * A typed number as code writes it: many regions' keyboards offer a comma instead of a point, and Arabic and Persian
 * ones digits of their own.
 */
export const plainNumber = (typed: string): string =>
  typed
    .trim()
    .replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16))
    .replace(/[,٫]/, '.');

/** A number as typed. NaN when it is none. */
export function parseDecimal(text: string): number {
  const number = plainNumber(text);
  return number ? Number(number) : NaN;
}
