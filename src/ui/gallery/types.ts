import type { ComponentType } from 'react';

/**
 * What a control shows of itself. Put it beside the control as `<Control>.gallery.tsx` and export it as default;
 * the gallery finds it there.
 */
export interface GalleryEntry {
  /** One sentence for newcomers. */
  about: string;
  /** By title, each drawn once per theme in the width of a small phone. */
  samples: Record<string, ComponentType>;
}
