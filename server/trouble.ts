/** What only a person can mend, told in a sentence. */
export class Trouble extends Error {}

interface SystemError {
  code?: string;
  syscall?: string;
  /** SQLite's own number; its last byte tells the kind. */
  errcode?: number;
}

const SQLITE_KINDS: Record<number, string> = {
  3: 'SQLITE_PERM',
  8: 'SQLITE_READONLY',
  10: 'SQLITE_IOERR',
  11: 'SQLITE_CORRUPT',
  13: 'SQLITE_FULL',
  14: 'SQLITE_CANTOPEN',
  26: 'SQLITE_NOTADB',
};

const FULL = ['ENOSPC', 'EDQUOT', 'SQLITE_FULL'];
const REFUSED = [
  ...['EACCES', 'EPERM', 'EROFS', 'EIO', 'ENOTDIR', 'EEXIST'],
  ...['SQLITE_PERM', 'SQLITE_READONLY', 'SQLITE_IOERR', 'SQLITE_CANTOPEN'],
];
const DAMAGED = ['SQLITE_CORRUPT', 'SQLITE_NOTADB'];

const kindOf = ({ code = '', errcode = 0 }: SystemError) => SQLITE_KINDS[errcode & 0xff] ?? code;

export const isDamage = (error: unknown) => DAMAGED.includes(kindOf(error as SystemError));

/** An error of the machine in a person's words; nothing for a fault of ours, whose place in the code matters. */
export function troubleOf(error: unknown, folder: string): string | undefined {
  if (error instanceof Trouble) return error.message;
  const kind = kindOf(error as SystemError);
  if ((error as SystemError).syscall === 'listen')
    return kind === 'EADDRINUSE' ? 'The port is taken: name another by --port.' : undefined;
  if (FULL.includes(kind)) return `The disk is full: the local backend keeps its data in ${folder}.`;
  if (REFUSED.includes(kind)) return `The local backend can't write to ${folder}: check that it may be written.`;
  return undefined;
}
