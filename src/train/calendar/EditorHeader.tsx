import { StyleSheet } from 'react-native';

import { navigationGoBackDeepLink } from '@/services/navigation';
import { AppBackButton } from '@/ui/AppBackButton';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppButton } from '@/ui/AppButton';
import { AppHeader } from '@/ui/AppHeader';
import { SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';

interface EditorHeaderProps {
  navigation: ScreenNavigation;
  title: string;
  /** While there is something to lose: back may also lead to another tab, which closes nothing. */
  ask?: (act: () => void) => void;
  save: { text: string; onPress: () => void; disabled?: boolean };
}

/** Of the two screens on which cards are dragged. */
export function EditorHeader({ navigation, title, ask, save: { text, ...save } }: EditorHeaderProps) {
  const { burntSienna } = useThemeColors();
  const goBack = () => navigationGoBackDeepLink(navigation);
  return (
    <AppHeader
      navigation={navigation}
      headerTitle={title}
      customHeaderLeft={<AppBackButton customOnPress={() => (ask ? ask(goBack) : goBack())} />}
      customHeaderRight={
        <AppButton {...save} type="text" textStyle={{ color: burntSienna }} style={styles.save}>
          {text}
        </AppButton>
      }
      style={styles.header}
    />
  );
}

const styles = StyleSheet.create({ header: { zIndex: Z_INDEX.modal }, save: { paddingHorizontal: SPACING.s4 } });
