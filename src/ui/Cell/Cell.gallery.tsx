import { View } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';
import { ListSelectCard } from '@/ui/ListSelectCard';
import { WarningLabel } from '@/ui/WarningLabel';

import { Cell } from '.';

export default {
  about: 'Groups rows into a card. ListSelectCard is the row that opens a picker.',
  samples: {
    'Joined cells': () => (
      <View>
        <Cell position="top" labelTop="Race">
          <ListSelectCard title="Name" value="City Marathon" />
        </Cell>
        <Cell position="middle">
          <ListSelectCard title="Date" infoText="The day you want to be ready" />
        </Cell>
        <Cell position="bottom" labelBottom="You can edit this later">
          <ListSelectCard title="Country" value="Ireland" disabled />
        </Cell>
      </View>
    ),
    Warning: () => (
      <Cell alertType="warning" labelBottom="Less than 6 weeks away">
        <ListSelectCard title="Date" value="12 May 2027" />
      </Cell>
    ),
    Error: () => (
      <Cell alertType="error" labelBottom="Required">
        <ListSelectCard title="Distance" />
      </Cell>
    ),
    'Without border': () => (
      <Cell hasBorder={false}>
        <ListSelectCard title="Shoes" value="Daily pair" />
      </Cell>
    ),
    WarningLabel: () => <WarningLabel label="Your plan starts in more than 4 weeks" />,
  },
} satisfies GalleryEntry;
