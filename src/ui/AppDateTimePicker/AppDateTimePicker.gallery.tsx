import { useRef, useState } from 'react';
import { View } from 'react-native';

import { UnitOfMeasurementV2 } from '@/api/enums';
import { clock } from '@/platform/clock';
import { AppClockTimePicker } from '@/ui/AppClockTimePicker';
import { AppDistancePicker } from '@/ui/AppDistancePicker';
import { AppTimePicker } from '@/ui/AppTimePicker';
import { BottomSheetPickerHeader } from '@/ui/BottomSheetPickerHeader';
import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING } from '@/ui/theme';

import { AppDateTimePicker } from '.';

function Dates() {
  const [date, setDate] = useState<Date>();
  return (
    <View style={{ gap: SPACING.s12 }}>
      <AppDateTimePicker placeholder="Race day" date={date} onChangeDate={setDate} />
      <AppDateTimePicker
        placeholder="Start day"
        date={new Date(clock.now())}
        onChangeDate={() => {}}
        error="Your plan starts in more than 4 weeks"
      />
    </View>
  );
}

function Sheet() {
  const sheet = useRef({ close() {} });
  return (
    <View>
      <BottomSheetPickerHeader bottomSheetRef={sheet} title="Race time" onDone={() => {}} />
      <AppTimePicker parsedTime={{ minute: 25, second: 30 }} bounds={{ min: 600, max: 5400 }} />
    </View>
  );
}

function TimeOfDay() {
  const [time, setTime] = useState(() => new Date(clock.now()));
  return <AppClockTimePicker time={time} updateTime={setTime} />;
}

export default {
  about: 'Pickers of dates, durations, distances and times of day, and the bar of their sheets.',
  samples: {
    AppDateTimePicker: Dates,
    'AppTimePicker under BottomSheetPickerHeader': Sheet,
    AppDistancePicker: () => (
      <AppDistancePicker
        distance={5}
        unit={UnitOfMeasurementV2.Kilometers}
        updateDistance={() => {}}
        updateUom={() => {}}
      />
    ),
    AppClockTimePicker: TimeOfDay,
  },
} satisfies GalleryEntry;
