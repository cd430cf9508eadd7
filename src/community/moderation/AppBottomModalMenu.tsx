import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { spoken } from '@/text/spoken';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { useCloseFor } from '@/ui/AppModal/useCloseFor';
import { Cell, cellPosition } from '@/ui/Cell';
import { Icon, type IconName } from '@/ui/Icon';
import { LoadingDots } from '@/ui/LoadingDots';
import { SPACING, useThemeColors } from '@/ui/theme';

import { AppBottomModalWithCancelButton } from './AppBottomModalWithCancelButton';

export interface AppBottomModalMenuEntry {
  icon: IconName;
  /** No two entries of a menu may have the same. */
  text: string;
  /** The menu stays open until it is done. */
  onPress?: () => unknown;
  /** Runs once the menu has gone: two layers can't be on the screen at a time. */
  next?: () => void;
  textColor?: string;
  isLoading?: boolean;
  isDisabled?: boolean;
}

interface AppBottomModalMenuProps {
  /** Those that are false are left out. */
  buttons: readonly (AppBottomModalMenuEntry | false)[];
  isOpen: boolean;
  onClose: () => void;
}

export function AppBottomModalMenu({ buttons, isOpen, onClose }: AppBottomModalMenuProps) {
  const colors = useThemeColors();
  const entries = buttons.filter((entry) => entry !== false);
  const pressed = useRef<AppBottomModalMenuEntry>(undefined);
  const closeFor = useCloseFor(onClose);
  const [isBusy, setIsBusy] = useState(false);

  const press = async (entry: AppBottomModalMenuEntry) => {
    pressed.current = entry;
    setIsBusy(true);
    await Promise.resolve(entry.onPress?.()).finally(() => setIsBusy(false));
    // The runner may have closed the menu meanwhile, and opened it again.
    if (pressed.current !== entry) return;
    closeFor(entry.next);
  };

  return (
    <AppBottomModalWithCancelButton
      isOpen={isOpen}
      onClose={onClose}
      onModalHide={() => (pressed.current = undefined)}
      // Closed under the system's share sheet, iOS would close that instead and leave the menu behind, unseen.
      staysOpen={isBusy}
      label={spoken.menu}
    >
      {entries.map((entry, index) => {
        const { icon, text, isLoading, isDisabled } = entry;
        const textColor = entry.textColor ?? colors.codBlack;
        return (
          <Cell key={text} position={cellPosition(index, entries.length)}>
            <View aria-disabled={isDisabled} style={isDisabled && styles.disabled}>
              <AccountInfoCard
                icon={<Icon name={icon} size={SPACING.s24} color={textColor} />}
                title={text}
                textColor={textColor}
                showChevron={false}
                customIconRight={
                  isLoading && <LoadingDots width={SPACING.s24} height={SPACING.s24} color={colors.shuttleGrey.text} />
                }
                onPress={() => !isLoading && !isDisabled && void press(entry)}
              />
            </View>
          </Cell>
        );
      })}
    </AppBottomModalWithCancelButton>
  );
}

const styles = StyleSheet.create({ disabled: { opacity: 0.5, pointerEvents: 'none' } });
