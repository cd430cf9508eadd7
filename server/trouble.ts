/** What only a person can mend, told in a sentence. */
export class Trouble extends Error {}

interface SystemError {
  code?: string;
  syscall?: string;
  /** SQLite's own number; its last byte tells the kind. */
  errcode?: number;
}

const FULL = { codes: ['ENOSPC', 'EDQUOT'], kinds: [13] };
const REFUSED = { codes: ['EACCES', 'EPERM', 'EROFS', 'EIO', 'ENOTDIR', 'EEXIST'], kinds: [3, 8, 10, 14] };
const DAMAGED = [11, 26];

/** An error of the machine in a person's words; nothing for a fault of ours, whose place in the code matters. */
export function troubleOf(error: unknown, folder: string): string | undefined {
  if (error instanceof Trouble) return error.message;
  const { code = '', syscall, errcode = 0 } = error as SystemError;
  const kind = errcode & 0xff;
  const is = ({ codes, kinds }: typeof FULL) => codes.includes(code) || kinds.includes(kind);
  if (syscall === 'listen') return code === 'EADDRINUSE' ? 'The port is taken: name another by --port.' : undefined;
  if (is(FULL)) return `The disk is full: the local backend keeps its data in ${folder}.`;
  if (is(REFUSED)) return `The local backend can't write to ${folder}: check that it may be written.`;
  return undefined;
}

export const isDamage = (error: unknown) => DAMAGED.includes(((error as SystemError).errcode ?? 0) & 0xff);
