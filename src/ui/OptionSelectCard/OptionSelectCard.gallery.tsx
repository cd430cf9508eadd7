import { useState } from 'react';
import { View } from 'react-native';

import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { Cell } from '@/ui/Cell';
import type { GalleryEntry } from '@/ui/gallery/types';
import { Icon } from '@/ui/Icon';
import { useThemeColors } from '@/ui/theme';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { OptionSelectCard } from '.';

const Values = () => (
  <View>
    <Cell position="top" labelTop="Running">
      <OptionSelectCard title="Ability" value="Intermediate" onPress={() => {}} />
    </Cell>
    <Cell position="middle">
      <OptionSelectCard
        title="Available days"
        infoText="The days you can run on"
        value="Monday, Wednesday, Friday, Saturday, Sunday"
        onPress={() => {}}
      />
    </Cell>
    <Cell position="bottom">
      <OptionSelectCard title="Terrain" value="Hilly" disabled />
    </Cell>
  </View>
);

function Menu() {
  const { codBlack, red } = useThemeColors();
  return (
    <View>
      <Cell position="top">
        <AccountInfoCard icon={<Icon name="shoe" color={codBlack} />} title="Shoes" onPress={() => {}} />
      </Cell>
      <Cell position="middle">
        <AccountInfoCard icon={<Icon name="mail" color={codBlack} />} title="E-mail" infoText="runner@example.com" />
      </Cell>
      <Cell position="bottom">
        <AccountInfoCard
          icon={<Icon name="delete" color={red} />}
          title="Delete"
          textColor={red}
          showChevron={false}
          onPress={() => {}}
        />
      </Cell>
    </View>
  );
}

function Toggles() {
  const [isOn, setIsOn] = useState(true);
  return (
    <View>
      <Cell position="top">
        <ToggleSwitchCard
          title="Auto-pause"
          infoText="Stops the clock while you stand still"
          isChecked={isOn}
          onToggle={setIsOn}
          onPressInfo={() => {}}
        />
      </Cell>
      <Cell position="bottom">
        <ToggleSwitchCard title="Live tracking" comingSoon />
      </Cell>
    </View>
  );
}

export default {
  about: 'Rows of settings and menus: OptionSelectCard, AccountInfoCard and ToggleSwitchCard.',
  samples: { OptionSelectCard: Values, AccountInfoCard: Menu, ToggleSwitchCard: Toggles },
} satisfies GalleryEntry;
