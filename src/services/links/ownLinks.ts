type Follow = (url: string) => void;

let router: Follow | undefined;

/** For the navigation, which follows links. Returns its own removal. */
export function routeOwnLinks(follow: Follow): () => void {
  router = follow;
  return () => {
    if (router === follow) router = undefined;
  };
}

/** Follows one of the app's own links without the system, where every other app could take and read it. */
export const followOwnLink = (url: string): void => router?.(url);
