import { type SpeedUomV2, Watch } from '@/api';
import { supportChat } from '@/platform/supportChat';
import { RecordTypeIcon } from '@/running/activity/recordTypeIcons';
import { getLastSynced, type WatchTimes } from '@/running/workout/watchSync';
import { strings } from '@/text';
import {
  COROS_INTEGRATION_ARTICLE_ID,
  FITBIT_INTEGRATION_ARTICLE_ID,
  GARMIN_LEARN_MORE_INTERCOM_ARTICLE_ID,
  SUUNTO_INTEGRATION_ARTICLE_ID,
} from '@/text/constants/articles';
import { SPEED_UOM_V2_MAP } from '@/text/constants/profile';
import { OptionSelectCard } from '@/ui/OptionSelectCard';
import { SPACING, useThemeColors } from '@/ui/theme';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

const texts = strings.connectedApps;

const WATCHES = {
  [Watch.Garmin]: { title: texts.garmin, icon: 'GARMIN', article: GARMIN_LEARN_MORE_INTERCOM_ARTICLE_ID },
  [Watch.Coros]: { title: texts.coros, icon: 'COROS', article: COROS_INTEGRATION_ARTICLE_ID },
  [Watch.Fitbit]: { title: texts.fitbit, icon: 'FITBIT', article: FITBIT_INTEGRATION_ARTICLE_ID },
  [Watch.Suunto]: { title: texts.suunto, icon: 'SUUNTO', article: SUUNTO_INTEGRATION_ARTICLE_ID },
} as const;

interface WatchRowProps {
  watch: keyof typeof WATCHES;
  isConnected: boolean;
  isDisabled: boolean;
  onToggle: () => void;
  /** The plan's next run, by which one sees how fresh the watch is. */
  run?: WatchTimes;
  /** For watches that can follow a treadmill's paces too. */
  speed?: { value: SpeedUomV2; onPress: () => void };
}

export function WatchRow({ watch, isConnected, isDisabled, onToggle, run, speed }: WatchRowProps) {
  const { codBlack } = useThemeColors();
  const { title, icon, article } = WATCHES[watch];
  return (
    <>
      <ToggleSwitchCard
        title={title}
        icon={<RecordTypeIcon type={icon} size={SPACING.s24} fill={codBlack} />}
        infoText={isConnected ? getLastSynced(watch, run) : undefined}
        isChecked={isConnected}
        isDisabled={isDisabled}
        onToggle={onToggle}
        onPressInfo={() => void supportChat.openArticle(article)}
      />
      {isConnected && speed && (
        <OptionSelectCard
          title={texts.outdoorTreadmill}
          value={SPEED_UOM_V2_MAP(speed.value)}
          haptic="selection"
          onPress={speed.onPress}
        />
      )}
    </>
  );
}
