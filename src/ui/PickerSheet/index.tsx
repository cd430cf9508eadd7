import { BottomSheetView } from '@gorhom/bottom-sheet';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getTimeInSeconds, parseTimeFromSeconds } from '@/text/time';

import { AppBottomSheetModal } from '../AppBottomSheetModal';
import { AppTimePicker } from '../AppTimePicker';
import { BottomSheetPickerHeader } from '../BottomSheetPickerHeader';
import type { SheetRef } from '../TallSheet';

interface PickerSheetProps {
  sheetRef: SheetRef;
  title: string;
  /** Nothing is chosen when no wheel was turned: pickers round what they are given, and 10.02 km may have to stay that. */
  onDone: (chosen: number | undefined, shown: number) => void;
  /** The picker, which reports what it shows from the start. */
  children: (report: (value: number) => void) => ReactNode;
}

/** A picker whose choice counts only once Done is pressed. Each opening starts afresh. */
export function PickerSheet({ sheetRef, title, ...choice }: PickerSheetProps) {
  return (
    // The picker's wheels take the finger.
    <AppBottomSheetModal ref={sheetRef} aria-label={title} enableContentPanningGesture={false}>
      <BottomSheetView>
        <Choice key={title} sheetRef={sheetRef} title={title} {...choice} />
      </BottomSheetView>
    </AppBottomSheetModal>
  );
}

function Choice({ sheetRef, title, onDone, children }: PickerSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const [shown, setShown] = useState<{ value: number; isChosen: boolean }>();
  const report = (value: number) =>
    setShown((last) => (last?.value === value ? last : { value, isChosen: last !== undefined }));

  const finish = () => {
    if (shown) onDone(shown.isChosen ? shown.value : undefined, shown.value);
    sheetRef.current?.close();
  };

  return (
    <View style={{ paddingBottom: bottom }}>
      <BottomSheetPickerHeader bottomSheetRef={sheetRef} title={title} onDone={finish} />
      {children(report)}
    </View>
  );
}

interface DurationSheetProps
  extends Omit<PickerSheetProps, 'children'>, Pick<ComponentProps<typeof AppTimePicker>, 'bounds' | 'type'> {
  seconds: number;
}

/** For a time or a pace, in seconds. */
export function DurationSheet({ seconds, bounds, type, ...sheet }: DurationSheetProps) {
  // Cut like a pace on its card, where 299.9999 reads 5:00.
  const time = parseTimeFromSeconds(Math.floor(seconds + 0.001));
  return (
    <PickerSheet {...sheet}>
      {(report) => (
        <AppTimePicker
          bounds={bounds}
          type={type}
          parsedTime={{ hour: time.hours, minute: time.minutes, second: time.seconds }}
          onChange={(hour, minute, second) => report(getTimeInSeconds(hour, minute, second))}
        />
      )}
    </PickerSheet>
  );
}
