import { useEffect, useState } from 'react';

import { files } from '@/platform/files';

function discard(paths: Set<string>) {
  for (const path of paths) files.delete(path).catch(() => {});
  paths.clear();
}

/** Another app or the post editor may read these long after the screen has closed. The next card's screen deletes them. */
const handedOver = new Set<string>();

function createOwnFiles() {
  const own = new Set<string>();
  let isOpen = false;
  return {
    open() {
      isOpen = true;
      discard(handedOver);
      return () => {
        isOpen = false;
        discard(own);
      };
    },
    keep(paths: readonly (string | undefined)[]) {
      for (const path of paths) if (path) own.add(path);
      // What was being made when the screen closed comes too late.
      if (!isOpen) discard(own);
    },
    handOver(path: string) {
      own.delete(path);
      handedOver.add(path);
    },
  };
}

/** A screen's files, deleted with it. */
export function useOwnFiles() {
  const [own] = useState(createOwnFiles);
  useEffect(() => own.open(), [own]);
  return own;
}
