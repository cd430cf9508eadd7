import { ScrollView, StyleSheet } from 'react-native';

import { useGetNameAndPictureQuery } from '@/api';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { getLocalImage } from '@/ui/localImages';
import { OverlappingImageCollection } from '@/ui/OverlappingImageCollection';
import { SPACING, useThemeColors } from '@/ui/theme';

/** Invites a runner without a plan to create the first one. */
export function NoPlansScreen({ onPressGetStarted }: { onPressGetStarted: () => void }) {
  const { data } = useGetNameAndPictureQuery({ fetchPolicy: 'cache-and-network' });
  const colors = useThemeColors();
  const { greeting, subtitle, body, joinUs } = strings.noPlansScreen;
  const coaches = (['ZUVO_PROFILE', 'RAVIK_PROFILE', 'LUMA_PROFILE'] as const).map(getLocalImage);

  return (
    <AppScreen>
      <ScrollView contentContainerStyle={styles.content}>
        <AppImage source={getLocalImage('WELCOME_4')} style={styles.picture} />
        <AppText type="titleLg" role="heading" textAlign="center">
          {greeting(data?.userProfile?.name)}
        </AppText>
        <AppText type="titleLg" textAlign="center">
          {subtitle}
        </AppText>
        <AppText type="bodySm" color={colors.shuttleGrey.text} textAlign="center">
          {body}
        </AppText>
        <AppButton
          iconRight={<Icon name="arrowRight" />}
          onPress={onPressGetStarted}
          trackingEvent={{ name: 'Get Started New Plan Pressed' }}
          containerStyle={styles.button}
        >
          {strings.trainPlanOverviewScreen.getStartedBtn}
        </AppButton>
        <OverlappingImageCollection images={coaches} size="medium" />
        <AppText type="bodyXs" color={colors.shuttleGrey.text} textAlign="center" style={styles.note}>
          {joinUs}
        </AppText>
      </ScrollView>
    </AppScreen>
  );
}

const PICTURE_SIDE = 160;

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s12,
    padding: SPACING.s16,
  },
  picture: { width: PICTURE_SIDE, height: PICTURE_SIDE, borderRadius: PICTURE_SIDE / 2 },
  button: { alignSelf: 'stretch', marginVertical: SPACING.s16 },
  note: { maxWidth: 350 },
});
