import { useState } from 'react';

import { AppPillSegmentedControl } from '@/ui/AppPillSegmentedControl';
import { AppSegmentedControl } from '@/ui/AppSegmentedControl';
import type { GalleryEntry } from '@/ui/gallery/types';
import { useTheme } from '@/ui/theme';

function YesOrNo() {
  const [index, setIndex] = useState(0);
  return (
    <AppSegmentedControl
      theme={useTheme()}
      values={['Yes', 'No']}
      selectedIndex={index}
      onChange={({ nativeEvent }) => setIndex(nativeEvent.selectedSegmentIndex)}
    />
  );
}

function Pills({ fillWidth }: { fillWidth?: boolean }) {
  const [goal, setGoal] = useState('distance');
  const options = [
    { value: 'distance', label: 'Distance' },
    { value: 'duration', label: 'Duration' },
  ];
  return <AppPillSegmentedControl fillWidth={fillWidth} value={goal} setValue={setGoal} options={options} />;
}

export default {
  about: 'Two or three choices side by side: AppSegmentedControl and AppPillSegmentedControl.',
  samples: { AppSegmentedControl: YesOrNo, AppPillSegmentedControl: Pills, 'Full width': () => <Pills fillWidth /> },
} satisfies GalleryEntry;
