import { View } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';
import { Icon } from '@/ui/Icon';
import { useThemeColors } from '@/ui/theme';

import { AppIconButton } from '.';
import { type AppIconButtonSize, type AppIconButtonType, LOOKS, SIZES } from './looks';

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;

function Looks({ disabled = false }) {
  return (
    <View style={row}>
      {(Object.keys(LOOKS.light) as AppIconButtonType[]).map((type) => (
        <AppIconButton
          key={type}
          accessibilityLabel={type}
          type={type}
          icon={<Icon name="edit" color={type === 'transparent' ? '#8993A5' : undefined} />}
          disabled={disabled}
        />
      ))}
    </View>
  );
}

export default {
  about: 'A button that is only an icon.',
  samples: {
    Looks: () => <Looks />,
    Disabled: () => <Looks disabled />,
    'Sizes, with a callout dot': () => (
      <View style={row}>
        {(Object.keys(SIZES) as AppIconButtonSize[]).map((size) => (
          <AppIconButton
            key={size}
            accessibilityLabel={size}
            type="primary"
            size={size}
            icon={<Icon name="plus" />}
            showCallout
          />
        ))}
        <AppIconButton accessibilityLabel="round" type="success" round icon={<Icon name="play" />} />
      </View>
    ),
    'Close button of dialogs': function Close() {
      const colors = useThemeColors();
      return (
        <AppIconButton
          accessibilityLabel="Close"
          type="transparent"
          iconSize={24}
          icon={<Icon name="close" color={colors.codBlack} />}
        />
      );
    },
  },
} satisfies GalleryEntry;
