import type { ComponentType } from 'react';

import { SheetHost } from '@/ui/AppBottomSheetModal/SheetHost';

/** Lets a navigator's screens open bottom sheets, which are then drawn in its theme. */
export function withSheets<P extends object>(Navigator: ComponentType<P>): ComponentType<P> {
  return function NavigatorWithSheets(props: P) {
    return (
      <SheetHost>
        <Navigator {...props} />
      </SheetHost>
    );
  };
}
