import { useFocusEffect, useScrollToTop } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, View } from 'react-native';

import { useGetSupportHomeDataQuery } from '@/api';
import { Platform } from '@/api/enums';
import { isIOS } from '@/platform/device';
import { type HelpCentreCollection, supportChat } from '@/platform/supportChat';
import { TrackingEventType } from '@/services/analytics';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { INTERCOM_SUPPORT } from '@/services/links';
import { logger } from '@/services/logger';
import type { ROUTE_SUPPORT_HOME, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon, type IconName } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { GetNotifiedAlert } from '../GetNotifiedAlert';
import { AccountActionItemCard } from './AccountActionItemCard';
import { CustomerSupportCard } from './CustomerSupportCard';
import { useSupportChat } from './useSupportChat';

export const supportHomeTestIDs = { screen: 'support-home-screen' };

const texts = strings.supportScreen;

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_SUPPORT_HOME>;

/** The support team's chat and the help centre, which both open over the app. */
export function SupportHome({ navigation, route: { params } }: Props) {
  const styles = useStyles();
  const { newGrey } = useThemeColors();
  const list = useRef<ScrollViewInstance>(null);
  useScrollToTop(list);
  const { data, loading, refetch } = useGetSupportHomeDataQuery({
    variables: { platform: isIOS() ? Platform.Ios : Platform.Android },
  });
  useFocusEffect(
    useCallback(() => {
      refetch().catch((error: unknown) => logger.info('No news of the support chat', error));
    }, [refetch]),
  );
  const collections = useCollections();
  const { openSupportChat, question } = useSupportChat(data);
  const isBlocked = data?.userProfile?.blockedOnIntercom === true;

  // Cleared once followed, so that the same link works again.
  const follow = useEffectEvent(({ id, deep_link_sub1: place, action }: NonNullable<typeof params>) => {
    if (!id && !place && !action) return;
    navigation.setParams({ id: undefined, deep_link_sub1: undefined, action: undefined });
    const collection = /^collection-([^-]+)/.exec(place ?? '')?.[1];
    if (id) void supportChat.openArticle(id);
    if (collection) void supportChat.openCollection(collection);
    if ((place === 'chat' || action === INTERCOM_SUPPORT) && !isBlocked) void openSupportChat();
  });
  const isSettled = !!data || !loading;
  useEffect(() => {
    if (params && isSettled) follow(params);
  }, [params, isSettled]);

  return (
    <AppScreen testID={supportHomeTestIDs.screen} isFocusAware>
      <ScrollView ref={list} contentContainerStyle={styles.content}>
        {!isBlocked && (
          <>
            <CustomerSupportCard onPress={() => void openSupportChat()} />
            <View style={styles.row}>
              <ComposerButton
                icon="sparkle"
                title={texts.newFeatureTitle}
                message={texts.newFeature}
                event="Request New Feature Pressed"
              />
              <ComposerButton
                icon="warning"
                title={texts.reportProblemTitle}
                message={texts.reportProblem}
                event="Report Pressed"
              />
            </View>
          </>
        )}
        <ScrollSeparator />
        <AppText type="titleSm" role="heading">
          {texts.helpArticlesTitle}
        </AppText>
        <AppTouchable
          onPress={() => void supportChat.openHelpCentre()}
          trackingEvent={{ name: 'Help Articles Search Pressed', type: TrackingEventType.EVENT }}
          style={styles.search}
        >
          <Icon name="search" size={SPACING.s20} color={newGrey} />
          <AppText type="bodyMd" color={newGrey}>
            {texts.helpSearchPlaceholder}
          </AppText>
        </AppTouchable>
        <View>
          {collections.map(({ id, title, summary }) => (
            <AccountActionItemCard
              key={id}
              title={title}
              subtitle={summary}
              onPress={() => void supportChat.openCollection(id)}
              trackingEvent={{ name: 'Help Collection Pressed', properties: { title } }}
            />
          ))}
        </View>
      </ScrollView>
      <GetNotifiedAlert message={texts.notificationsSubtitle} {...question} />
    </AppScreen>
  );
}

/** The last list that wasn't empty: an article that was there a minute ago is still worth a try. */
function useCollections(): readonly HelpCentreCollection[] {
  const [collections, setCollections] = useState<readonly HelpCentreCollection[]>([]);
  const fetchCollections = () => {
    logger.info('get Help centre articles');
    supportChat.collections().then(
      (found) => found.length > 0 && setCollections(found),
      (error: unknown) => logger.info('Could not fetch help articles', error),
    );
  };
  const start = useEffectEvent(fetchCollections);
  useEffect(() => start(), []);
  useOnForeground({ onForeground: fetchCollections });
  useOnReconnect(() => collections.length === 0 && fetchCollections());
  return collections;
}

interface ComposerButtonProps {
  icon: IconName;
  title: string;
  /** What the runner's message begins with. */
  message: string;
  event: string;
}

function ComposerButton({ icon, title, message, event }: ComposerButtonProps) {
  const styles = useStyles();
  const { codBlack } = useThemeColors();
  return (
    <AppTouchable
      onPress={() => void supportChat.openComposer(message)}
      trackingEvent={{ name: event }}
      style={styles.button}
    >
      <Icon name={icon} size={SPACING.s20} color={codBlack} />
      <AppText type="buttonXs" textAlign="center">
        {title}
      </AppText>
    </AppTouchable>
  );
}

const useStyles = makeStyles((colors) => ({
  content: { gap: SPACING.s16, padding: SPACING.s16 },
  row: { flexDirection: 'row', gap: SPACING.s12 },
  button: {
    flex: 1,
    alignItems: 'center',
    gap: SPACING.s8,
    padding: SPACING.s12,
    borderWidth: 1,
    borderRadius: SPACING.s12,
    borderColor: colors.porcelain.border,
    backgroundColor: colors.white,
  },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s8,
    padding: SPACING.s12,
    borderWidth: 1,
    borderRadius: SPACING.s12,
    borderColor: colors.porcelain.border,
    backgroundColor: colors.white,
  },
}));
