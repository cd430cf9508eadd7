import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon, type IconName } from '@/ui/Icon';
import { CIRCLE_BORDER_RADIUS, COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { ShareMethod } from './shareCard';

interface ShareWorkoutShareButtonsProps {
  onPressShareSocial: (method: ShareMethod) => () => void;
  onPressShareToCommunity: () => void;
  onPressSendToKelvo: () => void;
  /** All but the community, which does nothing without a picture. */
  disabled: boolean;
}

const texts = strings.shareToScreen;

/** Where a card can go. */
export function ShareWorkoutShareButtons({
  onPressShareSocial,
  onPressShareToCommunity,
  onPressSendToKelvo,
  disabled,
}: ShareWorkoutShareButtonsProps) {
  const { burntSienna, recordHeaderBtn } = useThemeColors();
  return (
    <View style={styles.row}>
      <ShareButton
        testID="share-to-community"
        icon="people"
        label={texts.community}
        onPress={onPressShareToCommunity}
      />
      <ShareButton
        icon="comment"
        label={texts.whatsapp}
        onPress={onPressShareSocial(ShareMethod.WHATSAPP)}
        disabled={disabled}
      />
      <ShareButton
        icon="camera"
        label={texts.instagramStory}
        onPress={onPressShareSocial(ShareMethod.INSTAGRAM_STORY)}
        disabled={disabled}
      />
      <ShareButton
        icon="star"
        fill={burntSienna}
        label={texts.sendToKelvo}
        onPress={onPressSendToKelvo}
        disabled={disabled}
      />
      <ShareButton
        icon="moreHorizontal"
        fill={recordHeaderBtn.background}
        label={texts.more}
        onPress={onPressShareSocial(ShareMethod.SHARE_MORE)}
        disabled={disabled}
      />
    </View>
  );
}

interface ShareButtonProps {
  icon: IconName;
  label: string;
  /** Of the round behind the icon. */
  fill?: string;
  onPress: () => void;
  disabled?: boolean;
  testID?: string;
}

function ShareButton({ icon, label, fill, onPress, disabled, testID }: ShareButtonProps) {
  const { codBlack, newGrey } = useThemeColors();
  return (
    <AppTouchable
      testID={testID}
      aria-label={label}
      onPress={onPress}
      disabled={disabled}
      style={[styles.button, disabled && styles.disabled]}
    >
      <View style={[styles.round, { borderColor: fill ?? newGrey, backgroundColor: fill }]}>
        <Icon name={icon} size={22} color={fill ? COLORS_V2.primary.white : codBlack} />
      </View>
      <AppText
        type="labelXs"
        color={codBlack}
        textAlign="center"
        textTransform="uppercase"
        numberOfLines={2}
        allowFontScaling={false}
      >
        {label}
      </AppText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: SPACING.s4 },
  button: { flex: 1, alignItems: 'center', gap: SPACING.s4, padding: SPACING.s4 },
  disabled: { opacity: 0.4 },
  round: {
    width: SPACING.s48,
    height: SPACING.s48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: CIRCLE_BORDER_RADIUS,
  },
});
