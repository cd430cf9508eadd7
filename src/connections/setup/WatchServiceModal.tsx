import { useState } from 'react';

import type { GetConnecetdAppsInfoQuery } from '@/api';
import { useConnectService } from '@/running/connections/useConnectService';
import { strings } from '@/text';
import {
  COROS_INTEGRATION_ARTICLE_ID,
  FITBIT_INTEGRATION_ARTICLE_ID,
  SUUNTO_INTEGRATION_ARTICLE_ID,
} from '@/text/constants/articles';
import { Toast } from '@/ui/Toast';

import type { ConnectedRunner } from '../apps/connectedApps';
import { ServicePage } from './ServicePage';
import { SERVICES } from './services';

const texts = strings.connectedAppsSetup;

const PAGES = {
  Coros: {
    picture: 'WATCH_COROS',
    events: 'COROS',
    article: COROS_INTEGRATION_ARTICLE_ID,
    texts: texts.coros,
    connect: texts.coros.syncBtn,
  },
  Fitbit: {
    picture: 'WATCH_FITBIT',
    events: 'Fitbit',
    article: FITBIT_INTEGRATION_ARTICLE_ID,
    texts: texts.fitbit,
    connect: () => texts.fitbit.syncBtn,
  },
  Suunto: {
    picture: 'WATCH_SUUNTO',
    events: 'Suunto',
    article: SUUNTO_INTEGRATION_ARTICLE_ID,
    texts: texts.suunto,
    connect: () => texts.suunto.syncBtn,
  },
} as const;

type Stage = 'ready' | 'connecting' | 'failed' | 'connected';

interface WatchServiceModalProps {
  service: keyof typeof PAGES;
  runner: ConnectedRunner | null | undefined;
  dismiss: () => void;
}

/** Connects a watch through its maker's account. */
function WatchServiceModal({ service, runner, dismiss }: WatchServiceModalProps) {
  const page = PAGES[service];
  const isConnected = !!runner?.[SERVICES[service].tokenField];
  const { connect } = useConnectService(SERVICES[service], { id: runner?.id, isConnected });
  const [stage, setStage] = useState<Stage>('ready');

  async function press() {
    if (stage === 'connected') return dismiss();
    setStage('connecting');
    const outcome = await connect();
    if (outcome === 'connected') return setStage('connected');
    if (outcome === 'cancelled') return dismiss();
    if (service === 'Coros') {
      // It stays open for another try.
      setStage(outcome === 'unsaved' ? 'ready' : 'failed');
      if (outcome !== 'unsaved') return;
      Toast.hide();
      return Toast.show({ type: 'error', text1: strings.connectedApps.corosError });
    }
    dismiss();
    Toast.show({ type: 'error', text1: strings.common.error });
  }

  const { title, successTitle, bullets } = page.texts;
  const isDone = stage === 'connected';
  return (
    <ServicePage
      picture={page.picture}
      title={isDone ? successTitle : stage === 'failed' ? strings.common.error : title}
      bullets={bullets}
      hasFailed={stage === 'failed'}
      learnMore={{ article: page.article, event: `${page.events} Learn More Pressed` }}
      action={{
        label: isDone ? texts.letsGoBtn : page.connect(isConnected),
        event: `${page.events} ${isDone ? 'Lets Go' : 'Sync'} Pressed`,
        loading: stage === 'connecting',
        onPress: press,
      }}
    />
  );
}

export const CorosSyncModal = ({
  dismissScreen,
  data,
}: {
  dismissScreen: () => void;
  data?: GetConnecetdAppsInfoQuery;
}) => <WatchServiceModal service="Coros" runner={data?.userProfile} dismiss={dismissScreen} />;

interface AccountModalProps {
  dismissModal: () => void;
  userProfile: ConnectedRunner | null | undefined;
}

export const FitbitSyncModal = ({ dismissModal, userProfile }: AccountModalProps) => (
  <WatchServiceModal service="Fitbit" runner={userProfile} dismiss={dismissModal} />
);

export const SuuntoSyncModal = ({ dismissModal, userProfile }: AccountModalProps) => (
  <WatchServiceModal service="Suunto" runner={userProfile} dismiss={dismissModal} />
);
