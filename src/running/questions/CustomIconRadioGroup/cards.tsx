import { cloneElement, type ReactNode } from 'react';
import { View } from 'react-native';

import { Ability } from '@/api/enums';
import { TrackingEventType } from '@/services/analytics';
import { AppSwitch } from '@/ui/AppSwitch';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { COLORS_V2, hexWithOpacity, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import type { CardSettings, IconRadioOption } from './types';

interface CardProps extends CardSettings {
  option: IconRadioOption<string>;
  isChosen: boolean;
  onPress: () => void;
}

export function CompactIconRadioButton(card: CardProps) {
  const { option, isChosen, themeOverride } = card;
  const styles = useStyles(themeOverride);
  const colors = useThemeColors(themeOverride);
  const fading = option.disabled && styles.faded;
  return (
    <View style={[styles.card, isChosen && styles.chosen]}>
      <Choice {...card}>
        <Caption {...card} />
        <View style={[styles.row, fading]}>
          <Texts {...card} />
          {option.icon && cloneElement(option.icon, { color: isChosen ? colors.burntSienna : colors.codBlack })}
        </View>
      </Choice>
    </View>
  );
}

export function ExpandedIconRadioButton(card: CardProps) {
  const { option, isChosen, themeOverride, displayIconBackground, secondaryTitle, secondaryValue, setSecondaryValue } =
    card;
  const styles = useStyles(themeOverride);
  const { codBlack } = useThemeColors(themeOverride);
  return (
    <View style={styles.captioned}>
      <Caption {...card} textAlign="center" />
      <View style={[styles.card, isChosen && styles.chosen, option.disabled && styles.faded]}>
        <Choice {...card}>
          <View style={styles.row}>
            {option.icon && <View style={[styles.circle, displayIconBackground && styles.filled]}>{option.icon}</View>}
            <Texts {...card} />
          </View>
        </Choice>
        {/* Beside the touch area, not in it: a screen reader wouldn't reach it there. */}
        {setSecondaryValue && isChosen && option.value === Ability.Elite && (
          <View style={[styles.row, styles.secondary, !!option.icon && styles.underTexts]}>
            <AppText type="bodyXs" color={codBlack} style={styles.texts}>
              {secondaryTitle}
            </AppText>
            <AppSwitch
              testID="elitePlusToggle"
              aria-label={secondaryTitle}
              isChecked={!!secondaryValue}
              onToggle={setSecondaryValue}
              themeOverride={themeOverride}
            />
          </View>
        )}
      </View>
    </View>
  );
}

function Choice({
  option,
  isChosen,
  trackingId,
  themeOverride,
  onPress,
  children,
}: CardProps & { children: ReactNode }) {
  const styles = useStyles(themeOverride);
  return (
    <AppTouchable
      role="radio"
      aria-checked={isChosen}
      testID={option.testID}
      disabled={!!option.disabled && !option.disabledInfoText}
      onPress={onPress}
      trackingEvent={{
        name: `${trackingId} Custom Icon Radio ${isChosen ? 'Checked' : 'Unchecked'}`,
        type: TrackingEventType.LOG,
        properties: { label: option.title },
      }}
      themeOverride={themeOverride}
      style={styles.choice}
    >
      {children}
    </AppTouchable>
  );
}

function Caption({ option, themeOverride, textAlign }: CardProps & { textAlign?: 'center' }) {
  const { burntSienna } = useThemeColors(themeOverride);
  if (!option.disabled || !option.disabledCaption) return null;
  return (
    <AppText type="bodyXs" color={burntSienna} textAlign={textAlign}>
      {option.disabledCaption}
    </AppText>
  );
}

function Texts({ option: { title, description, onSelectText }, isChosen, themeOverride }: CardProps) {
  const styles = useStyles(themeOverride);
  const { codBlack, burntSienna } = useThemeColors(themeOverride);
  return (
    <View style={styles.texts}>
      {!!title && (
        <AppText type="titleSm" color={codBlack}>
          {title}
        </AppText>
      )}
      {!!description && (
        <AppText type="bodyXs" color={codBlack}>
          {description}
        </AppText>
      )}
      {isChosen && !!onSelectText && (
        <AppText type="bodyXs" color={burntSienna}>
          {onSelectText}
        </AppText>
      )}
    </View>
  );
}

const ICON = SPACING.s48;
const BORDER = 2;

const useStyles = makeStyles((colors) => ({
  captioned: { gap: SPACING.s8 },
  card: {
    borderRadius: SPACING.s12,
    borderWidth: BORDER,
    borderColor: COLORS_V2.primary.transparent,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.burntSienna },
  faded: { opacity: 0.5 },
  choice: { padding: SPACING.s16, gap: SPACING.s8, borderRadius: SPACING.s12 - BORDER },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s16 },
  texts: { flex: 1, gap: SPACING.s4 },
  circle: { width: ICON, height: ICON, borderRadius: ICON / 2, alignItems: 'center', justifyContent: 'center' },
  filled: { backgroundColor: hexWithOpacity(colors.porcelain.border, 0.2) },
  secondary: { padding: SPACING.s16, paddingTop: 0 },
  underTexts: { marginLeft: ICON + SPACING.s16 },
}));
