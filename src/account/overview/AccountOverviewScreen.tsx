import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { CurvedTransition } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type GetAccountOverviewQuery, useDeleteUserAccountMutation, useGetAccountOverviewQuery } from '@/api';
import { device } from '@/platform/device';
import { useAuthSelector } from '@/services/authContext';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ACCOUNT_MANAGE_PROFILE,
  ROUTE_ACCOUNT_NOTIFICATION_SETTINGS,
  type ROUTE_ACCOUNT_OVERVIEW,
  type RouteParams,
} from '@/services/routes';
import { isTrainingUnsent } from '@/services/store';
import { strings } from '@/text';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { AccountInfoCardSkeleton } from '@/ui/AccountInfoCardSkeleton';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { LoadFailed } from '@/ui/LoadedContent';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { ProfileIcon } from '@/ui/ProfileIcon';
import { ScrollSeparator, updateSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { ActionCardCarousel } from '../actionCards/ActionCardCarousel';
import { deleteAccount, signOutSoon } from './leave';
import { LABS, LOOKS, MenuGroup, PAGES, TRAINING } from './SettingsMenu';
import { SocialsAndNewsletterCard } from './SocialsAndNewsletterCard';
import { TsAndCsButtonCluster } from './TsAndCsButtonCluster';

const accountOverviewTestIDs = {
  screen: 'account-overview-screen',
  deleteCell: 'delete-account-cell',
  signOutButton: 'sign-out-button',
};

const texts = strings.accountOverview;

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_OVERVIEW>;

/** Who the runner is, what waits for them, and the way to every setting. */
export function AccountOverviewScreen({ navigation }: Props) {
  const { bottom } = useSafeAreaInsets();
  const { data, error, refetch } = useGetAccountOverviewQuery({ notifyOnNetworkStatusChange: true });
  const [hidesSeparator, setHidesSeparator] = useState(true);

  return (
    <AppScreen testID={accountOverviewTestIDs.screen}>
      <ScrollSeparator hide={hidesSeparator} />
      <ScrollView
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onScroll={({ nativeEvent }) => updateSeparator(hidesSeparator, setHidesSeparator, nativeEvent.contentOffset.y)}
        contentContainerStyle={[styles.content, { paddingBottom: bottom }]}
      >
        {data ? (
          <Account data={data} navigation={navigation} />
        ) : error ? (
          <>
            <LoadFailed onPressRefresh={refetch} />
            <SignOutButton />
          </>
        ) : (
          <View style={styles.placeholder}>
            <AccountInfoCardSkeleton />
          </View>
        )}
      </ScrollView>
    </AppScreen>
  );
}

function Account({ data, navigation }: Pick<Props, 'navigation'> & { data: GetAccountOverviewQuery }) {
  const { shuttleGrey } = useThemeColors();
  const { name, picture, createdOn } = data.userProfile ?? {};
  // The first frame holds what is in sight.
  const hasRendered = useHasRendered();
  const editProfile = () => navigateTo(navigation, ROUTE_ACCOUNT_MANAGE_PROFILE);

  return (
    <>
      <View style={styles.profile}>
        <ProfileIcon size="large" paddingCorrect profileUri={picture} onPress={editProfile} />
        <AppText type="titleMd" role="heading" textAlign="center" numberOfLines={2} style={styles.name}>
          {name}
        </AppText>
        {!!createdOn && (
          <AppText type="labelSm" color={shuttleGrey.text}>
            {texts.joined(createdOn)}
          </AppText>
        )}
        <AppButton size="small" onPress={editProfile} containerStyle={styles.edit}>
          {texts.manageProfile}
        </AppButton>
      </View>
      <View style={styles.cards}>
        <ActionCardCarousel navigation={navigation} data={data} />
      </View>
      <Animated.View layout={CurvedTransition} style={styles.menu}>
        <MenuGroup entries={TRAINING} navigation={navigation} />
        {hasRendered && (
          <>
            <MenuGroup entries={PAGES} navigation={navigation} />
            <MenuGroup entries={LABS} navigation={navigation} />
            <MenuGroup entries={LOOKS} navigation={navigation} />
            <Cell>
              <SocialsAndNewsletterCard
                onPressNewsLetter={() => navigateTo(navigation, ROUTE_ACCOUNT_NOTIFICATION_SETTINGS)}
              />
            </Cell>
            <DeleteAccount />
            <View>
              <ScrollSeparator />
              <SignOutButton testID={accountOverviewTestIDs.signOutButton} />
              <ScrollSeparator />
              <TsAndCsButtonCluster />
              <AppText type="labelBoldSm" color={shuttleGrey.text} textAlign="center" style={styles.version}>
                {texts.appVersion(device.version, device.buildNumber)}
              </AppText>
            </View>
          </>
        )}
      </Animated.View>
    </>
  );
}

function SignOutButton({ testID }: { testID?: string }) {
  const { white } = useThemeColors();
  const signOut = useAuthSelector((auth) => auth.signOut);
  const [isLeaving, setIsLeaving] = useState(false);
  const [isAsking, setIsAsking] = useState(false);
  const close = () => setIsAsking(false);
  const leave = () => {
    close();
    setIsLeaving(true);
    void signOutSoon(signOut);
  };

  return (
    <>
      <AppButton
        testID={testID}
        loading={isLeaving}
        iconLeft={<Icon name="signOut" />}
        iconFill={white}
        containerStyle={styles.signOut}
        onPress={() => (isTrainingUnsent() ? setIsAsking(true) : leave())}
        trackingEvent={{ name: 'Sign Out Pressed' }}
      >
        {texts.signOut}
      </AppButton>
      <AppAlertModalV2
        isOpen={isAsking}
        onClose={close}
        title={texts.signOutTitle}
        message={texts.signOutUnsent}
        confirmBtn={{ text: texts.signOut, onPress: leave }}
        secondaryBtn={{ text: texts.signOutNotNow }}
      />
    </>
  );
}

function DeleteAccount() {
  const signOut = useAuthSelector((auth) => auth.signOut);
  const [send] = useDeleteUserAccountMutation();
  const [isDeleting, setIsDeleting] = useState(false);
  const [isAsking, setIsAsking] = useState(false);
  const close = () => setIsAsking(false);

  const confirm = () => {
    close();
    setIsDeleting(true);
    void deleteAccount({
      send,
      signOut,
      onFailure() {
        setIsDeleting(false);
        Toast.show({ type: 'error', text1: texts.deleteFailed, visibilityTime: 3000 });
      },
    });
  };

  return (
    <>
      <Cell testID={accountOverviewTestIDs.deleteCell}>
        <AccountInfoCard
          title={texts.deleteAccountCard}
          onPress={isDeleting ? undefined : () => setIsAsking(true)}
          trackingEvent={{ name: 'Delete Account Pressed' }}
        />
      </Cell>
      <AppAlertModalV2
        isOpen={isAsking}
        onClose={close}
        title={texts.deleteTitle}
        message={texts.deleteMessage}
        confirmBtn={{
          text: texts.deleteBtn,
          type: 'errorOutline',
          onPress: confirm,
          trackingEvent: { name: 'Delete Account Confirm Pressed' },
        }}
        secondaryBtn={{
          text: texts.deleteNotNow,
          trackingEvent: { name: 'Delete Not Now Pressed' },
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  placeholder: { marginHorizontal: SPACING.s16, marginBottom: SPACING.s24 },
  profile: { alignItems: 'center', paddingHorizontal: SPACING.s16 },
  name: { marginTop: SPACING.s16 },
  edit: { marginTop: SPACING.s16 },
  cards: { flexGrow: 1, marginVertical: SPACING.s12 },
  menu: { gap: SPACING.s24, paddingHorizontal: SPACING.s16 },
  signOut: { marginVertical: SPACING.s24, marginHorizontal: SPACING.s16 },
  version: { marginBottom: SPACING.s24 },
});
