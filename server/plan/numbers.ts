export const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

/** Runs are planned in half kilometres. */
export const toHalf = (km: number) => Math.round(km * 2) / 2;
export const downToHalf = (km: number) => Math.floor(km * 2 + 1e-9) / 2;

export const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
