export const ChangeIconErrorCode = {
  /** The phone can't switch icons. */
  notSupported: 'NOT_SUPPORTED',
  alreadyInUse: 'ALREADY_IN_USE',
  /** The system refused, or failed. */
  systemError: 'SYSTEM_ERROR',
} as const;
export type ChangeIconErrorCode = (typeof ChangeIconErrorCode)[keyof typeof ChangeIconErrorCode];

export class ChangeIconError extends Error {
  readonly code: ChangeIconErrorCode;

  constructor(code: ChangeIconErrorCode, cause?: unknown) {
    super(code, { cause });
    this.name = 'ChangeIconError';
    this.code = code;
  }
}

/** The icon that the app is installed with. */
export const DEFAULT_ICON = 'premiumlighticon';

/** Icons go by the names of their files in assets/app/icons. Fails with a `ChangeIconError`. */
export type ChangeIcon = (name: string) => Promise<void>;
export type GetIcon = () => Promise<string>;
