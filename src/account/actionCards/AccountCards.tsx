import { useUpdateAcceptedTermsMutation } from '@/api';
import { useNotificationsSelector } from '@/community/NotificationsProvider';
import { TrackingEventType } from '@/services/analytics';
import { useFeatureFlags } from '@/services/flags';
import { openAppUpdate, reviewAppStore } from '@/services/links';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ACCOUNT_CONNECTED_APPS } from '@/services/routes';
import { CONNECTED_APPS_ASKED_KEY, setBooleanToMkkvStorage } from '@/services/store';
import { strings } from '@/text';
import { ActionCard } from '@/ui/ActionCard';
import { AppImage } from '@/ui/AppImage';
import { Icon } from '@/ui/Icon';
import { getLocalImage } from '@/ui/localImages';
import { TermsText } from '@/ui/TermsText';
import { COLORS_V2, SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { CARD_ICON_SIZE, CARD_STYLE } from './look';
import type { Navigation, Profile } from './types';

const { EVENT } = TrackingEventType;
const { actionCards: texts } = strings;

export function TermsCard({ profile }: { profile: Profile }) {
  const isDark = useTheme() === 'dark';
  const colors = useThemeColors();
  const [acceptTerms, { loading }] = useUpdateAcceptedTermsMutation();
  const { title, subTitle, primaryButton } = texts.termsAndConditionsCard;

  const accept = () => {
    const updateAcceptedTerms = profile && { __typename: 'User' as const, id: profile.id, acceptedTerms: true };
    acceptTerms({ optimisticResponse: updateAcceptedTerms ? { updateAcceptedTerms } : undefined }).catch(
      (error: unknown) => logger.info('The terms were not accepted', error),
    );
  };

  return (
    <ActionCard
      title={title}
      icon={<Icon name="document" size={CARD_ICON_SIZE} color={colors.codBlack} />}
      backgroundColor={colors.white}
      borderColor={colors.codBlack}
      borderOpacity={isDark ? 1 : 0.3}
      primaryBtn={{
        text: primaryButton,
        onPress: accept,
        disabled: loading,
        trackingEvent: { name: 'Terms and Conditions Acknowledged', type: EVENT },
      }}
      style={CARD_STYLE}
    >
      <TermsText style={{ marginBottom: SPACING.s12 }}>{subTitle}</TermsText>
    </ActionCard>
  );
}

export function ConnectedAppsCard({ navigation }: { navigation: Navigation }) {
  const isDark = useTheme() === 'dark';
  const colors = useThemeColors();
  const { logFeatureFlagEvent } = useFeatureFlags();
  const showCard = useNotificationsSelector((value) => value.setShowConnectedAppsCard);
  const { title, subtitle, connect, dismiss } = texts.connectedAppsCard;

  const answer = (event: string) => {
    logFeatureFlagEvent(event);
    setBooleanToMkkvStorage(CONNECTED_APPS_ASKED_KEY, true);
    showCard(false);
  };

  return (
    <ActionCard
      title={title}
      text={subtitle}
      icon={<Icon name="watch" size={CARD_ICON_SIZE} color={colors.codBlack} />}
      backgroundColor={colors.white}
      borderColor={isDark ? colors.neptune : colors.burntSienna}
      borderOpacity={isDark ? 1 : 0.5}
      primaryBtn={{
        text: connect,
        onPress() {
          answer('Connected Apps and Watches Pressed');
          navigateTo(navigation, ROUTE_ACCOUNT_CONNECTED_APPS);
        },
        trackingEvent: { name: 'Connected Apps & Watches Pressed', type: EVENT },
      }}
      secondaryBtn={{ text: dismiss, onPress: () => answer('Connected Apps and Watches Dismissed') }}
      style={CARD_STYLE}
    />
  );
}

export function ReviewCard({ profile }: { profile: Profile }) {
  const isDark = useTheme() === 'dark';
  const showCard = useNotificationsSelector((value) => value.setShowReviewCard);
  const { title, body, button, dismiss } = texts.reviewCard;
  const close = () => showCard(false);

  return (
    <ActionCard
      title={title(profile?.name)}
      text={body}
      icon={
        <AppImage
          source={getLocalImage('RAVIK_PROFILE')}
          style={{ width: SPACING.s32, height: SPACING.s32, borderRadius: SPACING.s16 }}
        />
      }
      backgroundOpacity={isDark ? 1 : 0.6}
      borderColor={COLORS_V2.primary.neptune}
      closeIcon
      primaryBtn={{
        text: button,
        onPress() {
          reviewAppStore();
          close();
        },
        trackingEvent: { name: 'Leave a review pressed', type: EVENT },
      }}
      secondaryBtn={{
        text: dismiss,
        onPress: close,
        trackingEvent: { name: 'Leave review not now pressed', type: EVENT },
      }}
      style={CARD_STYLE}
    />
  );
}

/** Stays until the newer version is installed. */
export function AppUpdateCard() {
  const isDark = useTheme() === 'dark';
  const colors = useThemeColors();
  const { title, subtitle, updateBtn } = texts.recommendedAppUpdateCard;
  return (
    <ActionCard
      title={title}
      text={subtitle}
      icon={<Icon name="download" size={CARD_ICON_SIZE} color={colors.codBlack} />}
      backgroundColor={colors.white}
      borderColor={colors.neptune}
      borderOpacity={isDark ? 1 : 0.5}
      primaryBtn={{
        text: updateBtn,
        onPress: () => void openAppUpdate(),
        trackingEvent: { name: 'Recommended App Update Pressed', type: EVENT },
      }}
      style={CARD_STYLE}
    />
  );
}
