import { StackActions, useNavigation } from '@react-navigation/native';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { type TrackingEvent, TrackingEventType } from '@/services/analytics';
import { AuthRef, type AuthState } from '@/services/authRef';
import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import { goBackOrHome, type ScreenNavigation } from './goBackOrHome';

interface AppBackButtonProps {
  type?: 'back' | 'close';
  color?: string;
  title?: string;
  /** The navigator that holds the button unless given. */
  navigation?: ScreenNavigation;
  /** Goes back to the first screen of the stack. */
  popToTop?: boolean;
  /** Closes the whole stack. */
  closeStack?: boolean;
  /** Runs instead of any navigation. */
  customOnPress?: () => void;
  /** Switches the app to this state instead of any navigation. */
  authState?: AuthState;
  backgroundColor?: string;
  trackingEvent?: TrackingEvent;
  style?: StyleProp<ViewStyle>;
}

export const appBackButtonTestIDs = { button: 'app-back-button', close: 'app-back-button-close' };

export function AppBackButton({
  type = 'back',
  color,
  title,
  navigation,
  popToTop,
  closeStack,
  customOnPress,
  authState,
  backgroundColor,
  trackingEvent,
  style,
}: AppBackButtonProps) {
  const colors = useThemeColors();
  const holder = useNavigation();

  const leave = () => {
    const target = navigation ?? holder;
    if (customOnPress) customOnPress();
    else if (authState) AuthRef.current?.setAuthState(authState);
    else if (closeStack) target.getParent()?.goBack();
    else if (popToTop && target.getState()?.index) target.dispatch(StackActions.popToTop());
    else goBackOrHome(target);
  };

  return (
    <View style={styles.row}>
      <AppTouchable
        testID={appBackButtonTestIDs.button}
        aria-label={spoken[type]}
        onPress={leave}
        trackingEvent={trackingEvent ?? { name: `Header ${type} Button Pressed`, type: TrackingEventType.EVENT }}
        hitSlop={HIT_SLOP.s8}
        style={[styles.button, { backgroundColor }, style]}
      >
        <Icon name={type} color={color ?? colors.codBlack} />
      </AppTouchable>
      {title && (
        <AppText type="bodySm" style={styles.title}>
          {title}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  button: { marginHorizontal: SPACING.s10, borderRadius: SPACING.s12 },
  title: { marginLeft: SPACING.s8 },
});
