import type { Themes } from '@/ui/theme';

/** What the gallery shows; kept in the page's address, so that a view can be sent to somebody. */
export interface GalleryView {
  find: string;
  /** Both when null. */
  theme: Themes | null;
}

export function readView(): GalleryView {
  const query = new URLSearchParams(window.location.search);
  const theme = query.get('theme');
  return { find: query.get('find') ?? '', theme: theme === 'light' || theme === 'dark' ? theme : null };
}

export function writeView({ find, theme }: GalleryView) {
  const address = new URL(window.location.href);
  const set = (name: string, value: string | null) =>
    value ? address.searchParams.set(name, value) : address.searchParams.delete(name);
  set('find', find);
  set('theme', theme);
  window.history.replaceState(null, '', address);
}
