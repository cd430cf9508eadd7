import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type Shoe, useGetShoesQuery } from '@/api';
import { sortShoes } from '@/running/shoes/shoe';
import { ShoeCard } from '@/running/shoes/ShoeCard';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ACCOUNT_EDIT_SHOE,
  type ROUTE_ACCOUNT_MY_SHOES,
  ROUTE_ACCOUNT_SHOE_OVERVIEW,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons } from '@/ui/FooterButtons';
import { LoadedContent } from '@/ui/LoadedContent';
import { PremiumGradient } from '@/ui/PremiumGradient';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { COLORS_V2, hexToRGB, SPACING } from '@/ui/theme';

import { ActionHeader } from '../ActionHeader';
import { ShoePicture } from './ShoePicture';
import { myShoesScreenTestIDs as testIDs } from './testIDs';

const texts = strings.myShoes;

/** The runner's shoes: the active one first, those that have retired under a heading of their own. */
export function MyShoesScreen({ navigation }: NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_MY_SHOES>) {
  const { bottom } = useSafeAreaInsets();
  // Runs add to the mileage, wherever they were recorded.
  const { data, loading, refetch } = useGetShoesQuery({
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
  });
  // A deleted shoe goes at once, not only when the list has been loaded anew.
  const shoes = sortShoes(data?.getUserShoes).filter(({ visible }) => visible !== false);
  const firstRetired = shoes.findIndex(({ retired }) => retired);
  const unit = data?.userProfile?.unitOfMeasurementV2 ?? 'KILOMETERS';
  const add = () => navigateTo(navigation, ROUTE_ACCOUNT_EDIT_SHOE);

  if (data?.getUserShoes && shoes.length === 0) return <NoShoes onPressAdd={add} />;

  const renderShoe = ({ item, index }: { item: Shoe; index: number }) => (
    <View>
      {index === firstRetired && <RetiredHeading isFirst={index === 0} />}
      <ShoeCard
        shoe={item}
        unit={unit}
        onPress={() => navigateTo(navigation, ROUTE_ACCOUNT_SHOE_OVERVIEW, { shoe: item })}
      />
    </View>
  );

  return (
    <AppScreen>
      <ActionHeader
        title={texts.hasShoes.title}
        action={{ text: texts.hasShoes.add, testID: testIDs.addButton, onPress: add }}
      />
      <LoadedContent data={data?.getUserShoes} loading={loading} onPressRefresh={refetch}>
        {() => (
          <FlatList
            testID={testIDs.screen}
            data={shoes}
            keyExtractor={({ id }) => id}
            renderItem={renderShoe}
            contentContainerStyle={[styles.list, { paddingBottom: bottom + SPACING.s16 }]}
          />
        )}
      </LoadedContent>
    </AppScreen>
  );
}

function RetiredHeading({ isFirst }: { isFirst: boolean }) {
  return (
    <>
      {!isFirst && <ScrollSeparator style={styles.line} />}
      <AppText type="titleSm" role="heading" style={styles.heading}>
        {texts.hasShoes.retired}
      </AppText>
    </>
  );
}

function NoShoes({ onPressAdd }: { onPressAdd: () => void }) {
  const { title, info, submitBtn } = texts.noShoes;
  return (
    <AppScreen testID={testIDs.empty}>
      <PremiumGradient style={styles.glow} customGradientConfiguration={GLOW} />
      <AppHeader headerLeft="back" customBackgroundColor={COLORS_V2.primary.transparent} />
      <View style={styles.empty}>
        <ShoePicture />
        <AppText type="titleLg" role="heading" textAlign="center">
          {title}
        </AppText>
        <AppText type="bodyMd" textAlign="center">
          {info}
        </AppText>
      </View>
      <FooterButtons
        shadow
        row1={
          <AppButton testID={testIDs.emptyAddButton} onPress={onPressAdd} trackingEvent={{ name: 'Add Shoe Pressed' }}>
            {submitBtn}
          </AppButton>
        }
      />
    </AppScreen>
  );
}

const { burntSienna, neptune } = COLORS_V2.primary;

const GLOW = {
  colors: [hexToRGB(burntSienna, 0), hexToRGB(neptune, 0.9)],
  start: { x: 0, y: 1 },
  end: { x: 0, y: 0 },
} as const;

const styles = StyleSheet.create({
  list: { padding: SPACING.s8 },
  line: { marginVertical: SPACING.s16 },
  heading: { marginHorizontal: SPACING.s8, marginBottom: SPACING.s8 },
  glow: { bottom: undefined, height: 270 },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s16,
    padding: SPACING.s24,
    paddingBottom: SPACING.s88,
  },
});
