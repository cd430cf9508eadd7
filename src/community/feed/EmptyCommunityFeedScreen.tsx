import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { navigateTo } from '@/services/navigation';
import { ROUTE_COMMUNITY_EXPLORE_SPACES } from '@/services/routes';
import { community } from '@/text/table/community';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { getLocalImage } from '@/ui/localImages';
import { OverlappingImageCollection } from '@/ui/OverlappingImageCollection';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

const { emptyFeedTitle, emptyFeedMessage, emptyFeedIconMessage, exploreSpacesButton } = community.feedScreen;

const EXAMPLES = (['EXAMPLE_SPACE_ICON_1', 'EXAMPLE_SPACE_ICON_2', 'EXAMPLE_SPACE_ICON_3'] as const).map(getLocalImage);

/** Leads runners who follow no space to those that there are. */
export function EmptyCommunityFeedScreen() {
  const { shuttleGrey } = useThemeColors();
  const navigation = useNavigation();
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <PeopleAround />
      <AppText type="titleLg" role="heading" textAlign="center">
        {emptyFeedTitle}
      </AppText>
      <AppText type="bodySm" color={shuttleGrey.text} textAlign="center" style={styles.message}>
        {emptyFeedMessage}
      </AppText>
      <AppButton
        iconRight={<Icon name="arrowRight" size={SPACING.s20} />}
        onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_EXPLORE_SPACES)}
        containerStyle={styles.explore}
      >
        {exploreSpacesButton}
      </AppButton>
      <OverlappingImageCollection images={EXAMPLES} size="medium" />
      <AppText type="bodyXs" color={shuttleGrey.text} textAlign="center" style={styles.caption}>
        {emptyFeedIconMessage}
      </AppText>
    </ScrollView>
  );
}

const AROUND: { icon: IconName; left: number; top: number }[] = [
  { icon: 'comment', left: 8, top: 16 },
  { icon: 'heartFilled', left: 112, top: 4 },
  { icon: 'medal', left: 116, top: 104 },
];

function PeopleAround() {
  const { burntSienna, white, codBlack } = useThemeColors();
  return (
    <View aria-hidden style={styles.picture}>
      <View style={[styles.disc, { backgroundColor: hexWithOpacity(burntSienna, 0.2) }]}>
        <Icon name="people" size={72} color={codBlack} />
      </View>
      {AROUND.map(({ icon, ...place }) => (
        <View key={icon} style={[styles.bubble, place, { backgroundColor: white }]}>
          <Icon name={icon} size={SPACING.s20} color={burntSienna} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: SPACING.s16 },
  picture: { width: 160, height: 160, marginTop: SPACING.s24, marginBottom: SPACING.s36 },
  disc: {
    width: 128,
    height: 128,
    margin: SPACING.s16,
    borderRadius: 64,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bubble: {
    position: 'absolute',
    width: SPACING.s40,
    height: SPACING.s40,
    borderRadius: SPACING.s20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  message: { marginTop: SPACING.s8 },
  explore: { alignSelf: 'stretch', marginTop: SPACING.s24, marginBottom: SPACING.s36 },
  caption: {
    maxWidth: 350,
    marginTop: SPACING.s8,
    marginBottom: SPACING.s36,
    paddingHorizontal: SPACING.s92 - SPACING.s16,
  },
});
