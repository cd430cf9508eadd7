import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { FadeInDown, FadeOutDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { clock } from '@/platform/clock';
import { navigateTo } from '@/services/navigation';
import {
  findRecord,
  keepRecord,
  ROUTE_SHARE_TO_SCREEN,
  type ROUTE_SHARE_WORKOUT_SCREEN,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { AppTabView } from '@/ui/AppTabView';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { ANIMATION_DURATION } from '@/ui/motion';
import { CIRCLE_BORDER_RADIUS, COLORS_V2, SPACING, Themes, useTheme } from '@/ui/theme';

import type { ShareWorkoutData } from '../../detail/summary/shareWorkoutData';
import { captureViewShot } from '../captureViewShot';
import { ShareWorkoutCard } from '../card/ShareWorkoutCard';
import { hasMapBackground } from '../card/ShareWorkoutCardBackgroundImage';
import { hasMapCell } from '../passport/ShareWorkoutPassportCard';
import { useOwnFiles } from '../useOwnFiles';
import {
  BackgroundId,
  DataVisualId,
  firstComposition,
  isTreadmillRun,
  offeredElements,
  offeredPbs,
  type PassportImages,
  toCardData,
} from '../vocabulary';
import { TILES_PER_ROW } from './ShareTile';
import { ShareWorkoutBackgroundTab } from './ShareWorkoutBackgroundTab';
import { ShareWorkoutDataVisualsTab } from './ShareWorkoutDataVisualsTab';
import { ShareWorkoutOtherTab } from './ShareWorkoutOtherTab';

export const shareWorkoutScreenTestIDs = { nextButton: 'next-button', preview: 'share-preview' };

const HINT_MS = 5000;
const texts = strings.shareWorkoutScreen;

/** Here a runner composes the card of a run. */
export function ShareWorkoutScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_SHARE_WORKOUT_SCREEN>) {
  // Kept, since the record is forgotten while the screen slides out.
  const [data] = useState(() => findRecord(params.dataKey));
  // After a restart a damaged record may be all that is left.
  if (!data) return <AppErrorScreen onPressRefresh={() => navigation.goBack()} />;
  return <Editor data={data} navigation={navigation} />;
}

type ViewShot = ComponentRef<typeof View>;

function Editor({
  data,
  navigation,
}: Pick<NativeStackScreenProps<RouteParams, typeof ROUTE_SHARE_WORKOUT_SCREEN>, 'navigation'> & {
  data: ShareWorkoutData;
}) {
  const theme = useTheme();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [shareData, setShareData] = useState(() => toCardData(data, width));

  const [composition, setComposition] = useState(() => firstComposition(data, theme));
  const set = (change: Partial<typeof composition>) => setComposition((current) => ({ ...current, ...change }));
  const { selectedDataVisualId, selectedBackgroundId, selectedAdditionalElements, selectedPbs, themeOverride } =
    composition;
  const isPassport = selectedDataVisualId === DataVisualId.PASSPORT;

  // A map that has gone, with the choice that needed it, never loads.
  const [mapState, setMapState] = useState<'loading' | 'fadingIn' | 'there'>('there');
  useEffect(() => {
    if (mapState !== 'fadingIn') return;
    const timer = clock.setTimeout(() => setMapState('there'), ANIMATION_DURATION.dur600);
    return () => clock.clearTimeout(timer);
  }, [mapState]);
  const hasMap = (isPassport ? hasMapCell : hasMapBackground)(shareData, selectedBackgroundId);

  const map = useRef<ViewShot>(null);
  const background = useRef<ViewShot>(null);
  const elevation = useRef<ViewShot>(null);
  const pace = useRef<ViewShot>(null);
  const [isCapturing, setIsCapturing] = useState(false);
  const captured = useOwnFiles();

  async function onPressNext() {
    setIsCapturing(true);
    const images: PassportImages = {};
    if (isPassport) {
      if (map.current) images.mapBackgroundImage = await captureViewShot(map.current, 'mapBackgroundImage');
      if (background.current)
        images.passportBackgroundImage = await captureViewShot(background.current, 'passportBackgroundImage');
      if (elevation.current)
        images.passportElevationGraphImage = await captureViewShot(elevation.current, 'passportElevationGraphImage');
      if (pace.current) images.passportPaceGraphImage = await captureViewShot(pace.current, 'passportPaceGraphImage');
    }
    captured.keep(Object.values(images));
    setIsCapturing(false);
    // The runner may have gone back meanwhile.
    if (!navigation.isFocused()) return;
    navigateTo(navigation, ROUTE_SHARE_TO_SCREEN, { shareKey: keepRecord({ shareData, ...composition, ...images }) });
  }

  // A marathon may bring ten personal bests.
  const extras = offeredElements(shareData, composition).length + offeredPbs(shareData, composition).length;
  const rows = Math.max(USUAL_ROWS, Math.ceil(extras / TILES_PER_ROW));

  const tabs = [
    {
      tabBarItem: { title: texts.dataVisuals },
      component: (
        <ShareWorkoutDataVisualsTab
          shareData={shareData}
          selectedDataVisualId={selectedDataVisualId}
          setSelectedDataVisualId={(id) => set({ selectedDataVisualId: id })}
        />
      ),
    },
    {
      tabBarItem: { title: isPassport ? texts.image : texts.background },
      component: (
        <ShareWorkoutBackgroundTab
          isPassport={isPassport}
          isTreadmill={isTreadmillRun(shareData)}
          selectedBackgroundId={selectedBackgroundId}
          setSelectedBackgroundId={(id) => set({ selectedBackgroundId: id })}
          handleImageUpload={(selectedImage) => {
            captured.keep([selectedImage]);
            set({ selectedImage });
          }}
        />
      ),
    },
    {
      tabBarItem: { title: texts.other, disabled: isPassport },
      component: (
        <ShareWorkoutOtherTab
          shareData={shareData}
          selectedDataVisualId={selectedDataVisualId}
          selectedBackgroundId={selectedBackgroundId}
          selectedAdditionalElements={selectedAdditionalElements}
          setSelectedAdditionalElements={(elements) => set({ selectedAdditionalElements: elements })}
          selectedPbs={selectedPbs}
          setSelectedPbs={(pbs) => set({ selectedPbs: pbs })}
        />
      ),
    },
  ];

  return (
    <AppScreen>
      <AppHeader
        headerLeft="back"
        headerTitle={texts.shareWorkoutTitle}
        customHeaderRight={
          <AppButton
            type="text"
            size="small"
            testID={shareWorkoutScreenTestIDs.nextButton}
            loading={isCapturing}
            disabled={hasMap && mapState !== 'there'}
            trackingEvent={{ name: 'Share Workout Next Pressed' }}
            onPress={() => void onPressNext()}
          >
            {strings.common.next}
          </AppButton>
        }
      />
      <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
        <AppTouchable
          accessible={false}
          // Nothing else changes the card's theme.
          tabIndex={0}
          testID={shareWorkoutScreenTestIDs.preview}
          disabled={!isPassport && selectedBackgroundId !== BackgroundId.MAP}
          onPress={() => set({ themeOverride: themeOverride === Themes.dark ? Themes.light : Themes.dark })}
        >
          <ShareWorkoutCard
            shareData={shareData}
            dataVisualId={selectedDataVisualId}
            backgroundId={selectedBackgroundId}
            selectedImage={composition.selectedImage}
            additionalElements={selectedAdditionalElements}
            selectedPbs={selectedPbs}
            themeOverride={themeOverride}
            onChangeTitle={(activityTitle) => setShareData({ ...shareData, activityTitle })}
            mapViewShot={map}
            passportBackgroundViewShot={background}
            passportElevationGraphViewShot={elevation}
            passportPaceGraphViewShot={pace}
            onMapRender={() => setMapState('loading')}
            onMapLoaded={() => setMapState('fadingIn')}
          />
          <ColourHint />
        </AppTouchable>
        <View style={{ height: TAB_BAR_HEIGHT + (rows * width) / TILES_PER_ROW }}>
          <AppTabView tabs={tabs} />
        </View>
      </ScrollView>
    </AppScreen>
  );
}

function ColourHint() {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = clock.setTimeout(() => setIsShown(false), HINT_MS);
    return () => clock.clearTimeout(timer);
  }, []);
  return (
    isShown && (
      <Animated.View
        entering={FadeInDown.duration(500).delay(500)}
        exiting={FadeOutDown.duration(500)}
        style={styles.hint}
      >
        <AppText type="labelLg" color={COLORS_V2.primary.white}>
          {texts.tapToChangeColor}
        </AppText>
      </Animated.View>
    )
  );
}

const TAB_BAR_HEIGHT = 48;
/** Enough for all visuals and all backgrounds. */
const USUAL_ROWS = 4;

const styles = StyleSheet.create({
  hint: {
    position: 'absolute',
    bottom: SPACING.s16,
    alignSelf: 'center',
    paddingHorizontal: SPACING.s12,
    paddingVertical: SPACING.s4,
    borderRadius: CIRCLE_BORDER_RADIUS,
    // Solid, and unlike either card: it lies over the card's own texts.
    backgroundColor: COLORS_V2.primary.shuttleGrey,
    pointerEvents: 'none',
  },
});
