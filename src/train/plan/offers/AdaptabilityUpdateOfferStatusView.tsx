import type { AdaptabilityStatus } from '@/api/enums';
import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { ActionCard } from '@/ui/ActionCard';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, HIT_SLOP, SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { KelvoAIIcon } from './KelvoAIIcon';
import { MONITORING_GRADIENT, STATUS_LOOKS } from './statusLooks';

interface AdaptabilityUpdateOfferStatusViewProps {
  /** Missing while there is too little to judge by. */
  trainingStatus?: AdaptabilityStatus | null;
  horizontalPadding?: number;
  /** Missing while there are no new paces to see. */
  onPressConfirm?: () => void;
  /** Opens the explanation. */
  onPressDismiss: () => void;
}

const texts = strings.actionCards.paceAdaptabilityUpdateCard;

/** Tells how the runner's paces compare with the plan's, and leads to new ones where the server proposes them. */
export function AdaptabilityUpdateOfferStatusView({
  trainingStatus,
  horizontalPadding = 0,
  onPressConfirm,
  onPressDismiss,
}: AdaptabilityUpdateOfferStatusViewProps) {
  const isDark = useTheme() === 'dark';
  const look = trainingStatus && STATUS_LOOKS[trainingStatus];
  if (!look) return <PaceMonitoringCard onPressDismiss={onPressDismiss} />;

  const { icon, color, gradient } = look;
  // Only findings that come with new paces have a button.
  const confirm = onPressConfirm && texts.confirmButton[trainingStatus];
  const titleColor = isDark ? COLORS_V2.primary.white : color;
  const properties = { trainingStatus };
  return (
    <ActionCard
      {...CARD}
      gradientColors={gradient}
      icon={<Icon name={icon} size={SPACING.s20} color={titleColor} />}
      iconRight={AI_BADGE}
      title={texts.title[trainingStatus]}
      titleColor={titleColor}
      text={texts.subtitle[trainingStatus]}
      primaryBtn={
        confirm
          ? {
              text: confirm,
              type: isDark ? 'secondary' : 'primary',
              onPress: onPressConfirm,
              trackingEvent: { name: 'View Adaptability Update Offer Pressed', properties },
            }
          : undefined
      }
      secondaryBtn={
        confirm
          ? {
              text: texts.learnMore,
              type: isDark ? 'primary' : 'secondary',
              onPress: onPressDismiss,
              trackingEvent: { name: LEARN_MORE_EVENT, type: TrackingEventType.EVENT, properties },
            }
          : undefined
      }
      style={{ paddingHorizontal: horizontalPadding }}
    >
      {!confirm && <LearnMore onPress={onPressDismiss} properties={properties} />}
    </ActionCard>
  );
}

function PaceMonitoringCard({ onPressDismiss }: Pick<AdaptabilityUpdateOfferStatusViewProps, 'onPressDismiss'>) {
  const { burntSienna } = COLORS_V2.primary;
  return (
    <ActionCard
      {...CARD}
      gradientColors={MONITORING_GRADIENT}
      icon={<Icon name="activity" size={SPACING.s20} color={burntSienna} />}
      iconRight={AI_BADGE}
      title={texts.default.title}
      titleColor={burntSienna}
      text={texts.default.subtitle}
    >
      <LearnMore onPress={onPressDismiss} />
    </ActionCard>
  );
}

function LearnMore({ onPress, properties }: { onPress: () => void; properties?: Record<string, unknown> }) {
  const colors = useThemeColors();
  return (
    <AppTouchable
      onPress={onPress}
      hitSlop={HIT_SLOP.s12}
      trackingEvent={{ name: LEARN_MORE_EVENT, type: TrackingEventType.EVENT, properties }}
      style={{ alignSelf: 'flex-start' }}
    >
      <AppText type="buttonXs" color={colors.burntSienna} textTransform="uppercase">
        {texts.learnMore}
      </AppText>
    </AppTouchable>
  );
}

const LEARN_MORE_EVENT = 'Adaptability Learn More Pressed';

const CARD = {
  gradient: true,
  gradientOpacity: 0.2,
  backgroundOpacity: 1,
  verticalPaddingOverride: SPACING.s16,
  borderWidthOverride: 0,
};

const AI_BADGE = <KelvoAIIcon width={SPACING.s68} height={18} />;
