import { format } from 'node:util';

/** What React, a library, the app's own log or our checks complain of fails the test. */
const complaints = new Set<string>();
const excused: RegExp[] = [];
const overlooked: RegExp[] = [];
const expected: RegExp[] = [];

export const complain = (...parts: unknown[]): void => void complaints.add(format(...parts).slice(0, 1500));

/** For a library that complains without cause, in its file of ../native. Say why beside it. */
export const excuse = (complaint: RegExp): void => void excused.push(complaint);

/** For this test only. */
export const overlook = (complaint: RegExp): void => void overlooked.push(complaint);

/** For a test that makes something fail: it passes only if this complaint comes. */
export const expectComplaint = (complaint: RegExp): void => void expected.push(complaint);

export function takeComplaints(): string[] {
  const all = [...complaints];
  const wanted = expected.splice(0);
  const harmless = [...excused, ...overlooked.splice(0), ...wanted];
  complaints.clear();
  return [
    ...all.filter((text) => !harmless.some((pattern) => pattern.test(text))),
    ...wanted.filter((pattern) => !all.some((text) => pattern.test(text))).map((pattern) => `Nobody said ${pattern}`),
  ];
}

console.error = console.warn = complain;
