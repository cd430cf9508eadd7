import type { ComponentRef } from 'react';
import type { View } from 'react-native';

export interface Capture {
  /**
   * Draws a view, as it stands now, into a JPEG file of the app's own, and gives its path. The file's name begins with
   * `name`. On Android only a view within the window's bounds has its maps drawn; another may cover it.
   */
  view(view: ComponentRef<typeof View>, name: string): Promise<string>;
}
