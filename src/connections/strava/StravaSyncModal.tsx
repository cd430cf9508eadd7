import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { clock } from '@/platform/clock';
import { supportChat } from '@/platform/supportChat';
import { STRAVA } from '@/running/connections/strava';
import { useConnectService } from '@/running/connections/useConnectService';
import { openLink } from '@/services/links';
import { strings } from '@/text';
import { STRAVA_INTEGRATION_ARTICLE_ID } from '@/text/constants/articles';
import { ONE_DAY_MS } from '@/text/time';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import type { ConnectedRunner } from '../apps/connectedApps';
import { ServicePage } from '../setup/ServicePage';
import { AppInfoCard } from './AppInfoCard';
import { type StravaAccountData, StravaAccountOverview } from './StravaAccountOverview';
import { StravaConnectionStatusGraphic } from './StravaConnectionStatusGraphic';

const { strava: texts, letsGoBtn } = strings.connectedAppsSetup;
const { white } = COLORS_V2.primary;

const openArticle = () => void supportChat.openArticle(STRAVA_INTEGRATION_ARTICLE_ID);

/** Who signs in there by another way than usual gets a new, empty account without noticing. */
const isNew = ({ totalRuns, createdAt }: StravaAccountData) =>
  !totalRuns && (!createdAt || clock.now() - Date.parse(createdAt) < ONE_DAY_MS);

interface StravaSyncModalProps {
  dismissModal: () => void;
  userProfile: ConnectedRunner | null | undefined;
}

export function StravaSyncModal({ dismissModal, userProfile }: StravaSyncModalProps) {
  const { connect, answer } = useConnectService(STRAVA, {
    id: userProfile?.id,
    isConnected: !!userProfile?.stravaToken,
  });
  const [isConnecting, setIsConnecting] = useState(false);
  const [isDone, setIsDone] = useState(false);
  const [lacksScopes, setLacksScopes] = useState(false);
  const account = answer?.stravaAccountData;
  const isNewAccount = !!account && isNew(account);

  async function press() {
    setIsConnecting(true);
    const outcome = await connect();
    setIsConnecting(false);
    if (outcome === 'connected') return setIsDone(true);
    if (outcome === 'lacksScopes') return setLacksScopes(true);
    if (outcome !== 'unsaved') dismissModal();
    if (outcome === 'cancelled') return;
    Toast.hide();
    Toast.show({
      type: 'error',
      text1: outcome === 'unsaved' ? strings.connectedApps.stravaError : strings.common.error,
    });
  }

  const joinClub = (
    <AppButton
      type="premiumGradient"
      textStyle={styles.white}
      iconRight={<Icon name="activity" />}
      iconFill={white}
      onPress={() => void openLink(texts.clubKelvoLink)}
      trackingEvent={{ name: 'Join Club Kelvo Pressed' }}
    >
      {texts.joinClubKelvoBtn}
    </AppButton>
  );

  return (
    <>
      <ServicePage
        title={isDone ? texts.successTitle : texts.title}
        bullets={texts.bullets}
        learnMore={{
          article: STRAVA_INTEGRATION_ARTICLE_ID,
          event: 'Strava Learn More Pressed',
          disabled: isConnecting,
        }}
        firstButton={isDone && joinClub}
        action={
          isDone
            ? { label: letsGoBtn, event: 'Strava Continue Pressed', onPress: dismissModal }
            : {
                label: texts.connectBtn,
                event: 'Strava Connect Pressed',
                onPress: press,
                loading: isConnecting,
                style: styles.strava,
                textStyle: styles.white,
                iconRight: <Icon name="activity" />,
                iconFill: white,
              }
        }
      >
        <StravaConnectionStatusGraphic connected={isDone || !!account} stravaImageUrl={account?.profileUrl} />
        {account && (
          <View style={{ marginBottom: isNewAccount ? 0 : SPACING.s8 }}>
            <StravaAccountOverview stravaAccountData={account} />
          </View>
        )}
        {isNewAccount && (
          <AppInfoCard
            type="warning"
            heading={texts.accountWarning.header}
            content={texts.accountWarning.content}
            onContentPress={openArticle}
          />
        )}
      </ServicePage>
      <AppAlertModalV2
        isOpen={lacksScopes}
        onClose={() => setLacksScopes(false)}
        title={texts.alertScopesTitle}
        message={texts.alertScopesMessage}
        confirmBtn={{
          text: strings.connectedApps.goBack,
          onPress: () => setLacksScopes(false),
          trackingEvent: { name: 'Strava Scopes Go Back Pressed' },
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  strava: { backgroundColor: COLORS_V2.secondary.stravaOrange },
  white: { color: white },
});
