import { View } from 'react-native';

import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppText } from '@/ui/AppText';
import { Cell } from '@/ui/Cell';
import type { GalleryEntry } from '@/ui/gallery/types';
import { OptionSelectCard } from '@/ui/OptionSelectCard';
import { COLORS_V2, SPACING } from '@/ui/theme';

import { DynamicHeaderScreen } from '.';

function Sample({ type, color }: { type?: string; color: string }) {
  return (
    <View style={{ height: 420, marginHorizontal: -SPACING.s16, overflow: 'hidden' }}>
      <DynamicHeaderScreen
        type={type}
        headerColor={color}
        topMargin={SPACING.s12}
        compactHeader={
          <View style={{ flexDirection: 'row' }}>
            <AppHeaderButton type="back" />
          </View>
        }
        animatedFixedHeader={<AppText type="titleSm">Tuesday’s Tempo</AppText>}
        expandedHeader={
          <View style={{ paddingTop: SPACING.s56, paddingHorizontal: SPACING.s24, paddingBottom: SPACING.s32 }}>
            <AppText type="titleXl">Tempo</AppText>
            <AppText type="bodyMd">8 km • 45 min</AppText>
          </View>
        }
        scrollContentStyle={{ paddingBottom: SPACING.s100 }}
      >
        <View style={{ padding: SPACING.s16 }}>
          {['Warm-up', 'Tempo', 'Recovery', 'Tempo', 'Recovery', 'Tempo', 'Cool-down'].map((title, index) => (
            <Cell key={index} styleContainer={{ marginBottom: SPACING.s12 }}>
              <OptionSelectCard title={title} value="10 min" />
            </Cell>
          ))}
        </View>
      </DynamicHeaderScreen>
    </View>
  );
}

export default {
  about: 'A detail screen under a large coloured header that gives way to a small one. Scroll it.',
  samples: {
    'Running track': () => <Sample color={COLORS_V2.secondary.lightBlue} />,
    Plain: () => <Sample type="GradientHeader" color={COLORS_V2.secondary.longRun} />,
  },
} satisfies GalleryEntry;
