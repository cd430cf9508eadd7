import { useEffect, useEffectEvent, useState } from 'react';

import { files } from '../files';

/** Keeps a copy of a document for as long as it is shown, and gives what `open` makes of that file. */
export function useDownload<Opened>(
  url: string,
  open: (file: string) => Promise<Opened>,
  onError: (error: unknown) => void,
): Opened | undefined {
  const [copy, setCopy] = useState<{ url: string; opened: Opened }>();
  const report = useEffectEvent(onError);

  useEffect(() => {
    const file = files.temporaryAddress('pdf');
    let isShown = true;
    const download = files
      .download(url, file)
      .then(() => open(file))
      .then(
        (opened) => isShown && setCopy({ url, opened }),
        (error: unknown) => isShown && report(error),
      );
    return () => {
      isShown = false;
      // What can't be deleted lies in the cache, which the system empties.
      download.then(() => files.delete(file)).catch(() => {});
    };
  }, [url, open]);

  return copy?.url === url ? copy.opened : undefined;
}
