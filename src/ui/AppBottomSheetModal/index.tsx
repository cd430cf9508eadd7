import {
  BottomSheetBackdrop,
  type BottomSheetBackgroundProps,
  BottomSheetHandle,
  type BottomSheetHandleProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  useBottomSheetModal,
} from '@gorhom/bottom-sheet';
import { type ComponentProps, type ReactNode, type Ref, useId, useState } from 'react';
import { View } from 'react-native';

import { useOnCovered } from '@/services/hooks/useOnCovered';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { makeStyles } from '@/ui/theme';

import { SheetContainer } from './SheetContainer';

interface AppBottomSheetModalProps extends Omit<BottomSheetModalProps, 'children' | 'name'> {
  /** What a screen reader calls the sheet: as a rule its title. */
  'aria-label': string;
  children: ReactNode;
  ref?: Ref<BottomSheetModal>;
}

export const SHEET_RADIUS = 15;

/** The library calls each of its parts a slider, and gives them names of its own. */
const UNSPOKEN = { accessible: false, accessibilityRole: 'none', accessibilityLabel: '' } as const;

/**
 * Sheets lie above all screens, also above one that a link or a message opens: a sheet goes when its own screen is
 * covered. One that can't be closed by a swipe guards what was written in it, and stays.
 */
function useNameOfPassingSheet(canClose: boolean): string {
  const name = useId();
  const { dismiss } = useBottomSheetModal();
  useOnCovered(() => canClose && dismiss(name));
  return name;
}

/**
 * The app's bottom sheet: presented, dismissed and closed through its ref. It comes with a backdrop and the theme's
 * background; the back button and Escape close it unless `enablePanDownToClose` is false. With reduced motion it is
 * simply there: the animations see to that themselves.
 */
export function AppBottomSheetModal({ children, ...sheetProps }: AppBottomSheetModalProps) {
  const styles = useStyles();
  // The content is drawn above all screens, where its failure would take them all: the sheet's own screen gets it.
  const [failure, setFailure] = useState<{ error: unknown }>();
  const name = useNameOfPassingSheet(sheetProps.enablePanDownToClose ?? true);
  if (failure) throw failure.error;

  return (
    <BottomSheetModal
      {...UNSPOKEN}
      name={name}
      backdropComponent={SheetBackdrop}
      backgroundComponent={SheetBackground}
      backgroundStyle={styles.background}
      handleComponent={SheetHandle}
      handleIndicatorStyle={styles.indicator}
      containerComponent={SheetContainer}
      {...sheetProps}
    >
      <ErrorBoundary onError={(error) => setFailure({ error })} fallback={() => null}>
        {children}
      </ErrorBoundary>
    </BottomSheetModal>
  );
}

AppBottomSheetModal.displayName = 'AppBottomSheetModal';

/** Shows while the sheet is open; a touch closes it. */
export const SheetBackdrop = (props: ComponentProps<typeof BottomSheetBackdrop>) => (
  <BottomSheetBackdrop {...props} {...UNSPOKEN} appearsOnIndex={0} disappearsOnIndex={-1} />
);

const SheetBackground = ({ style }: BottomSheetBackgroundProps) => <View style={style} />;

const SheetHandle = (props: BottomSheetHandleProps) => <BottomSheetHandle {...props} {...UNSPOKEN} />;

const useStyles = makeStyles((colors) => ({
  background: {
    borderRadius: SHEET_RADIUS,
    backgroundColor: colors.whiteBackground,
    // In the dark theme the sheet is as black as the darkened screen.
    borderTopWidth: 1,
    borderColor: colors.porcelain.border,
    pointerEvents: 'none',
  },
  indicator: { backgroundColor: colors.echoBlue },
}));
