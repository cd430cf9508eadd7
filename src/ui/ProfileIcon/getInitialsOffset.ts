/** Runners without a picture at the avatar service get one with their initials, drawn off centre. */
const AVATAR_SERVICE = 'gravatar.com';
const INITIALS_SERVICE = 'https://ui-avatars.com/api/';

const OFFSETS: Record<string, number> = { B: 8, D: 8, H: 4, M: 4, N: 4, P: 4, R: 4, U: 4 };

/** How far a generated picture must move to the right for its initials to look centred. */
export function getInitialsOffset(uri: string | null | undefined): number {
  if (!uri?.includes(AVATAR_SERVICE)) return 0;
  const [, initials = ''] = decode(uri).split(INITIALS_SERVICE);
  return OFFSETS[initials.charAt(0).toUpperCase()] ?? 0;
}

function decode(uri: string): string {
  try {
    return decodeURIComponent(uri);
  } catch {
    // A lone "%" in an address must not take the screen down.
    return uri;
  }
}
