import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';

import { LockedTypeV3 } from '@/api/enums';
import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING } from '@/ui/theme';

import { AppCheckbox } from '.';

function Row(props: ComponentProps<typeof AppCheckbox>) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: SPACING.s16 }}>
      <AppCheckbox aria-label="Easy run" {...props} />
      <AppCheckbox aria-label="Easy run, large" {...props} size="large" />
      <AppCheckbox aria-label="Easy run, disabled" {...props} disabled />
    </View>
  );
}

function Live() {
  const [isChecked, setIsChecked] = useState(false);
  return <Row isChecked={isChecked} onPress={() => setIsChecked(!isChecked)} />;
}

export default {
  about: 'Completes a workout or ticks an option: small, large and disabled.',
  samples: {
    'Try it': Live,
    Checked: () => <Row isChecked />,
    Skipped: () => <Row isSkipped />,
    Locked: () => <Row locked={{ isLocked: true, lockedType: LockedTypeV3.FutureWeekLocked }} />,
  },
} satisfies GalleryEntry;
