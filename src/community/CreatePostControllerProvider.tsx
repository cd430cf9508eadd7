import type { ReactNode } from 'react';

/** The state of the post editor. Not built yet. */
export function CreatePostControllerProvider({ children }: { children: ReactNode }) {
  return children;
}
