import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import type { PlanV2 } from '@/api';
import { getPlanImage } from '@/running/plan/look/getPlanImage';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { onboardingButtonTestIDs } from '@/running/questions/testIDs';
import { getRaceImageURIFromName } from '@/running/races/getRaceImageURIFromName';
import { TrackingEventType } from '@/services/analytics';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { strings } from '@/text';
import { AlertText } from '@/ui/AlertText';
import { AppButton } from '@/ui/AppButton';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { Skeleton } from '@/ui/Skeleton';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import type { RaceFacts } from '../races/labels';
import { RaceOverviewList } from '../races/RaceOverviewList';
import { useOnboardingDefaults } from '../useOnboardingDefaults';

const texts = strings.yourPlanIsReady;
const PICTURE_HEIGHT = 300;
const ON_ACCENT = COLORS_V2.primary.codBlack;

interface PlanHeadProps {
  plan?: Pick<PlanV2, 'imageId' | 'color' | 'iconText' | 'shortPlanName'> | null;
  race?: (RaceFacts & { image?: string | null }) | null;
  distance?: string;
  date?: string;
}

/** Picture, name and facts of the plan that is about to be ordered. */
export function PlanHead({ plan, race, distance, date }: PlanHeadProps) {
  const { background } = useThemeColors();
  return (
    <>
      <View style={styles.picture}>
        <AppImage
          source={getRaceImageURIFromName(race?.image) ?? getPlanImage(plan?.imageId)}
          style={StyleSheet.absoluteFill}
        />
        <LinearGradient
          colors={[background, hexWithOpacity(background, 0), background]}
          style={StyleSheet.absoluteFill}
        />
        <PlanIcon size="large" hideImage color={plan?.color} iconText={plan?.iconText} imageId={plan?.imageId} />
      </View>
      <AppText type="titleLg">{race?.name ? `${race.name} ${texts.plan}` : plan?.shortPlanName}</AppText>
      <RaceOverviewList race={race} distanceOverride={distance} dateOverride={date} />
    </>
  );
}

/** The order goes on by itself once the signal is back. Who only comes back to the screen hasn't asked for a plan. */
export function OrderFailed({ onPressRefresh }: { onPressRefresh: () => void }) {
  useOnReconnect(onPressRefresh);
  return <AppErrorScreen onPressRefresh={onPressRefresh} />;
}

interface BulletProps {
  index: number;
  content: string;
  /** On the accent background. */
  isCopied?: boolean;
}

function YourPlanIsReadyBullet({ index, content, isCopied }: BulletProps) {
  const look = isCopied ? ({ type: 'bodySm', color: ON_ACCENT } as const) : ({ type: 'bodyMd' } as const);
  return (
    <View testID={`${isCopied ? 'copied' : 'plan'}-bullet-${index}`} style={styles.row}>
      <AppText {...look} aria-hidden>
        •
      </AppText>
      <AppText {...look} style={styles.text}>
        {content}
      </AppText>
    </View>
  );
}

export function BulletList({ title, bullets }: { title: string; bullets: string[] }) {
  return (
    <View style={styles.list}>
      <AppText type="titleSm" role="heading">
        {title}
      </AppText>
      {bullets.map((content, index) => (
        <YourPlanIsReadyBullet key={content} index={index} content={content} />
      ))}
    </View>
  );
}

export function CopiedPlanBox({ owner, bullets }: { owner: string; bullets: string[] }) {
  const { burntSienna } = useThemeColors();
  return (
    <View testID="copied-plan" style={[styles.list, styles.box, { backgroundColor: burntSienna }]}>
      <View style={styles.row}>
        <Icon name="copy" color={ON_ACCENT} />
        <AppText type="titleXs" color={ON_ACCENT} style={styles.text}>
          {texts.copiedPlanTitle(owner)}
        </AppText>
      </View>
      {bullets.map((content, index) => (
        <YourPlanIsReadyBullet key={content} index={index} content={content} isCopied />
      ))}
    </View>
  );
}

export function ParametersError() {
  const { red } = useThemeColors();
  return (
    <AlertText type="bodySm" color={red}>
      {texts.parametersError}
    </AlertText>
  );
}

interface GetStartedButtonProps {
  /** Disabled until the plan is known. */
  planId?: string;
  loading: boolean;
  onPress: () => void;
}

export function GetStartedButton({ planId, ...button }: GetStartedButtonProps) {
  const { isNewUser } = useOnboardingDefaults();
  const name = isNewUser ? 'Plan Get Started Pressed' : 'New Plan Pressed';
  return (
    <AppButton
      testID={onboardingButtonTestIDs.button.continue}
      disabled={!planId}
      trackingEvent={{ name, type: TrackingEventType.LOG, properties: { planId } }}
      {...button}
    >
      {texts.getStartedBtn}
    </AppButton>
  );
}

export const PlanReadyOnboardingScreenSkeletons = () => (
  <View testID="plan-ready-skeletons" style={styles.skeletons}>
    <Skeleton height={PICTURE_HEIGHT} borderRadius={0} style={styles.wide} />
    <Skeleton width="60%" height={SPACING.s32} />
    <Skeleton width="45%" />
    <Skeleton width="45%" />
    <Skeleton width="45%" />
    <Skeleton width="80%" height={SPACING.s24} />
    <Skeleton height={SPACING.s100} />
  </View>
);

export const summaryStyles = StyleSheet.create({
  title: { marginHorizontal: SPACING.s16, marginBottom: SPACING.s8 },
  column: { gap: SPACING.s16 },
  // Below the column, not over it.
  footer: { position: 'relative', paddingTop: SPACING.s8 },
});

const styles = StyleSheet.create({
  picture: { height: PICTURE_HEIGHT, marginHorizontal: -SPACING.s16, alignItems: 'center', justifyContent: 'center' },
  list: { gap: SPACING.s8 },
  row: { flexDirection: 'row', gap: SPACING.s8 },
  text: { flex: 1 },
  box: { padding: SPACING.s16, borderRadius: SPACING.s12 },
  skeletons: { flex: 1, gap: SPACING.s12, paddingHorizontal: SPACING.s16, overflow: 'hidden' },
  wide: { width: 'auto', marginHorizontal: -SPACING.s16 },
});
