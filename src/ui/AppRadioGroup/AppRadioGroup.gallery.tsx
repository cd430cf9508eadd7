/*
 * Gallery samples of the radio group in its main forms, with the chip variant beside them. Most
 * samples go through one stateful wrapper and differ only in the props they lay over its defaults.
 */
import { type ComponentProps, useState } from 'react';

import { AppCircleRadioGroup } from '@/ui/AppCircleRadioGroup';
import type { GalleryEntry } from '@/ui/gallery/types';
import { Icon } from '@/ui/Icon';
import { COLORS_V2 } from '@/ui/theme';

import { AppRadioGroup, type AppRadioOption } from '.';

const options: AppRadioOption<number>[] = [
  { value: 3, label: '3 days a week' },
  { value: 4, label: '4 days a week', info: 'Recommended for you' },
  { value: 5, label: '5 days a week' },
];

/**
 * Partial, so that a sample names only what differs from the defaults in `One`.
 */
type SampleProps = Partial<ComponentProps<typeof AppRadioGroup<number>>>;

function One(props: SampleProps) {
  const [value, setValue] = useState(4);
  // The spread comes last, which lets a sample replace even `value`, `setValue` and `options`.
  return <AppRadioGroup trackingId="Runs" options={options} value={value} setValue={setValue} {...props} />;
}

/**
 * Passing a list as `value` switches the group to several answers; the number state inside `One`
 * then goes unused.
 */
function Several() {
  const [value, setValue] = useState([3]);
  // The group reports only the touched value, so adding and removing is done here: from [3],
  // touching 4 gives [3, 4], and touching 3 next gives [4].
  const toggle = (day: number) =>
    setValue(value.includes(day) ? value.filter((other) => other !== day) : [...value, day]);
  return <One value={value} setValue={toggle} />;
}

function Chips() {
  const [value, setValue] = useState(4);
  return <AppCircleRadioGroup trackingId="Runs" options={options} value={value} setValue={setValue} />;
}

const { burntSienna } = COLORS_V2.primary;
/**
 * Values repeat 3, 4 and 5 so that the initial 4 in `One` matches a row here: '10 weeks' starts
 * out chosen.
 */
const lengths: AppRadioOption<number>[] = [
  { value: 3, upperInfo: 'Start Monday', label: '12 weeks', gradientWidthPercentage: 90 },
  { value: 4, upperInfo: 'Start in 2 weeks', label: '10 weeks', error: 'Shorter than we recommend' },
  {
    value: 5,
    icon: <Icon name="calendar" color={burntSienna} />,
    label: 'Pick a date',
    gradient: { colors: [`${burntSienna}40`, `${burntSienna}00`] },
    gradientWidthPercentage: 60,
  },
];

export default {
  about: 'One answer, or several, from a short list.',
  samples: {
    'One answer': () => <One labelTop="Runs per week" labelBottom="You can change this later" />,
    'Several answers': Several,
    'Disabled option, button left': () => (
      <One buttonPosition="left" disabledOptions={[options[2]!]} disabledText=" – not enough days" />
    ),
    'Separate cards': () => <One stack={false} options={lengths} />,
    AppCircleRadioGroup: Chips,
    // The options still count while loading: three of them give three placeholders.
    Loading: () => <One stack={false} loading />,
  },
} satisfies GalleryEntry;
