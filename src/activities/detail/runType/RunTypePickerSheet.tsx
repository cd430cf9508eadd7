import { type BottomSheetModal, BottomSheetView } from '@gorhom/bottom-sheet';
import { type RefObject, useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActivityType, RunType } from '@/api';
import { strings } from '@/text';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { BottomSheetPickerHeader } from '@/ui/BottomSheetPickerHeader';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';
import { WorkoutTypeIcon } from '@/ui/WorkoutTypeIcon';

interface RunTypeRadioSelectionProps {
  runType: RunType;
  updateRunType: (runType: RunType) => void;
}

interface RunTypePickerSheetProps extends RunTypeRadioSelectionProps {
  sheet: RefObject<BottomSheetModal | null>;
  isSaving: boolean;
  onSave: () => void;
}

export function RunTypePickerSheet({ sheet, isSaving, onSave, ...selection }: RunTypePickerSheetProps) {
  const { background } = useThemeColors();
  const { runType: title, save } = strings.activitySummary;
  return (
    <AppBottomSheetModal
      ref={sheet}
      aria-label={title}
      // A drag in the list scrolls the list.
      enableContentPanningGesture={false}
      backgroundStyle={{ borderRadius: SPACING.s16, backgroundColor: background }}
    >
      <BottomSheetView>
        <BottomSheetPickerHeader
          bottomSheetRef={sheet}
          title={title}
          doneButtonText={save}
          doneButtonProps={{ loading: isSaving }}
          onDone={onSave}
        />
        <RunTypeRadioSelection {...selection} />
      </BottomSheetView>
    </AppBottomSheetModal>
  );
}

const OFFERED = [
  RunType.FreeRun,
  RunType.EasyRun,
  RunType.LongRun,
  RunType.Intervals,
  RunType.Tempo,
  RunType.Hills,
  RunType.TaperIntervals,
  RunType.Race,
];

const OPTIONS = OFFERED.map((value) => ({
  value,
  label: strings.runTitle(value),
  icon: (
    <WorkoutTypeIcon
      tiled
      activityType={ActivityType.Run}
      runType={value}
      width={SPACING.s24}
      height={SPACING.s24}
      tileBorderRadius={SPACING.s4}
    />
  ),
}));

/** For the sheet's handle and header, and a strip of the screen behind. */
const ROOM_ABOVE_LIST = 160;

export function RunTypeRadioSelection({ runType, updateRunType }: RunTypeRadioSelectionProps) {
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const [isAtTop, setIsAtTop] = useState(true);
  return (
    <>
      <ScrollSeparator hide={isAtTop} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onScroll={({ nativeEvent }) => setIsAtTop(nativeEvent.contentOffset.y < SPACING.s16)}
        style={{ maxHeight: height - insets.top - ROOM_ABOVE_LIST }}
        contentContainerStyle={{ paddingHorizontal: SPACING.s16, paddingBottom: insets.bottom + SPACING.s16 }}
      >
        <AppRadioGroup<RunType>
          showCheckmark
          trackingId="Edit Run Type Selected"
          options={OPTIONS}
          value={runType}
          setValue={(value) => updateRunType(value)}
        />
      </ScrollView>
    </>
  );
}
