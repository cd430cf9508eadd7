import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetSpaceByCodeLazyQuery } from '@/api';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_COMMUNITY_SPACE, type ROUTE_COMMUNITY_SPACES_CODE_INPUT, type RouteParams } from '@/services/routes';
import { community } from '@/text/table/community';
import { AppButton } from '@/ui/AppButton';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import { AppLocalImage, getLocalImage } from '@/ui/localImages';
import { hexWithOpacity, makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

const texts = community.spacesCodeInputScreen.screen;

/** Opens a private space to whoever knows its code. */
export function CommunitySpacesCodeInputScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_COMMUNITY_SPACES_CODE_INPUT>) {
  const styles = useStyles();
  const { background, newGrey, porcelain, shuttleGrey } = useThemeColors();
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [findSpace] = useGetSpaceByCodeLazyQuery({ fetchPolicy: 'network-only' });
  const [code, setCode] = useState('');
  const [isSearching, setIsSearching] = useState(false);
  const [isUnknown, setIsUnknown] = useState(false);

  const change = (text: string) => {
    setCode(text);
    setIsUnknown(false);
  };

  const find = async () => {
    setIsSearching(true);
    const answer = await findSpace({ variables: { code } }).catch((error: unknown) => ({ data: undefined, error }));
    setIsSearching(false);
    // Whoever has closed the screen meanwhile doesn't want to join any more.
    if (!navigation.isFocused()) return;
    if (answer.error) {
      logger.error('Error getting space by code', answer.error);
      return Toast.show({ type: 'error', text1: community.errors.generic });
    }
    const spaceId = answer.data?.getSpaceByCode?.id;
    if (!spaceId) return setIsUnknown(true);
    navigation.goBack();
    navigateTo(navigation, ROUTE_COMMUNITY_SPACE, { spaceId, shouldAutoJoinSpace: true });
  };

  return (
    <AppScreen keyboardAware scrollView>
      <ScrollView keyboardShouldPersistTaps="handled" bounces={false}>
        <View style={[styles.picture, { height: 0.35 * height }]}>
          <AppImage
            source={getLocalImage(AppLocalImage.COMMUNITY_SPACES_CODE_INPUT_BACKGROUND)}
            style={{ height: 0.4 * height, marginTop: -0.05 * height }}
          />
          <LinearGradient colors={[hexWithOpacity(background, 0), background]} style={styles.fading} />
        </View>
        <View style={styles.form}>
          <AppText type="titleLg" role="heading" textAlign="center">
            {texts.title}
          </AppText>
          <AppText type="bodyMd" color={shuttleGrey.text} textAlign="center">
            {texts.subtitle}
          </AppText>
          <AppTextInput
            isCompact
            autoFocus
            title={texts.inputLabel}
            value={code}
            onChangeText={change}
            clearInputPressed={() => change('')}
            autoCapitalize="characters"
            autoCorrect={false}
            isInvalid={isUnknown}
            errorMessage={texts.noSpaceFound}
          />
          <AppButton type="action" loading={isSearching} onPress={find}>
            {texts.buttonText}
          </AppButton>
        </View>
      </ScrollView>
      <AppHeaderButton
        type="close"
        color={newGrey}
        iconSize={SPACING.s20}
        borderRadius={SPACING.s8}
        backgroundColor={porcelain.disabledButton}
        onPress={() => navigation.goBack()}
        style={[styles.close, { top: top + SPACING.s16 }]}
      />
    </AppScreen>
  );
}

const useStyles = makeStyles(() => ({
  picture: { overflow: 'hidden' },
  fading: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  form: { marginTop: -SPACING.s100, padding: SPACING.s16, gap: SPACING.s16 },
  close: { position: 'absolute', right: SPACING.s16, marginHorizontal: 0 },
}));
