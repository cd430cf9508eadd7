import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { navigationGoBackDeepLink } from '@/services/navigation';
import { AppBackButton } from '@/ui/AppBackButton';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppButton } from '@/ui/AppButton';
import { AppHeader } from '@/ui/AppHeader';
import { SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';

import { UnsavedChangesAlert } from './UnsavedChangesAlert';

interface EditorHeaderProps {
  navigation: ScreenNavigation;
  title: string;
  hasMoves: boolean;
  save: { text: string; onPress: () => void; disabled?: boolean };
}

/** Of the two screens on which cards are dragged. Only its own way back asks about unsaved moves. */
export function EditorHeader({ navigation, title, hasMoves, save: { text, ...save } }: EditorHeaderProps) {
  const { burntSienna } = useThemeColors();
  const [isAsking, setIsAsking] = useState(false);
  const leave = () => navigationGoBackDeepLink(navigation);
  return (
    <>
      <AppHeader
        navigation={navigation}
        headerTitle={title}
        customHeaderLeft={<AppBackButton customOnPress={hasMoves ? () => setIsAsking(true) : leave} />}
        customHeaderRight={
          <AppButton {...save} type="text" textStyle={{ color: burntSienna }} style={styles.save}>
            {text}
          </AppButton>
        }
        style={styles.header}
      />
      <UnsavedChangesAlert isOpen={isAsking} onClose={() => setIsAsking(false)} onLeave={leave} />
    </>
  );
}

const styles = StyleSheet.create({ header: { zIndex: Z_INDEX.modal }, save: { paddingHorizontal: SPACING.s4 } });
