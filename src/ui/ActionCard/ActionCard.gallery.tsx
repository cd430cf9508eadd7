import type { GalleryEntry } from '@/ui/gallery/types';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, useThemeColors } from '@/ui/theme';

import { ActionCard } from '.';

const later = { text: 'Not now', onPress() {} };
const { white, burntSienna, neptune } = COLORS_V2.primary;

function Plain() {
  const colors = useThemeColors();
  return (
    <ActionCard
      title="Connect your watch"
      text="Follow your workouts on your wrist and import your runs."
      icon={<Icon name="watch" color={colors.codBlack} />}
      backgroundColor={colors.white}
      customBorderColor={colors.porcelain.border}
      primaryBtn={{ text: 'Connect', onPress() {} }}
      secondaryBtn={later}
    />
  );
}

export default {
  about: 'An offer or a prompt that stands out from the screen.',
  samples: {
    'Without colours': () => (
      <ActionCard
        title="Your pace has changed"
        closeIcon
        primaryBtn={{ text: 'View update', onPress() {} }}
        secondaryBtn={later}
      />
    ),
    Plain,
    'Two colours': () => (
      <ActionCard
        gradient
        gradientColors={[burntSienna, neptune]}
        title="Add strength training"
        titleColor={white}
        text="Two short sessions a week make you a stronger runner."
        textColor={white}
        stretchPrimaryBtn
        primaryBtn={{ text: 'Get started', onPress() {} }}
      />
    ),
    'App’s own gradient': () => <ActionCard gradient title="Enjoying Kelvo?" titleColor={white} />,
  },
} satisfies GalleryEntry;
