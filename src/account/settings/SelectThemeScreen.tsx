import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { ScrollView } from 'react-native';

import { clock } from '@/platform/clock';
import { system } from '@/platform/system';
import { getStringFromMkkvStorage, setStringToMkkvStorage, USER_THEME_PREFERENCE } from '@/services/store';
import { strings } from '@/text';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';
import { AppScreen } from '@/ui/AppScreen';
import { LoadingModal } from '@/ui/LoadingModal';
import { FIXED_THEME, SPACING, SystemTheme, ThemeContext, Themes, useAppThemeSelector } from '@/ui/theme';
import { toTheme } from '@/ui/theme/preference';

import { ActionHeader } from '../ActionHeader';

const texts = strings.themeSelectScreen;

type Preference = Themes | typeof SystemTheme.system;

const OPTIONS: AppRadioOption<Preference>[] = [
  { value: SystemTheme.system, ...texts.optionSystem },
  { value: Themes.light, ...texts.optionLight },
  { value: Themes.dark, ...texts.optionDark },
];

const APPLYING_MS = 500;

/** Shows the chosen theme on this page alone, until the runner applies it. */
export function SelectThemeScreen() {
  const updateTheme = useAppThemeSelector((theme) => theme.updateTheme);
  const deviceTheme = useSyncExternalStore(system.onColourScheme, system.colourScheme);
  const [stored, setStored] = useState<Preference>(
    () => getStringFromMkkvStorage(USER_THEME_PREFERENCE) ?? SystemTheme.system,
  );
  const [selected, setSelected] = useState(stored);
  const [isApplying, setIsApplying] = useState(false);

  const apply = useEffectEvent(() => {
    setStringToMkkvStorage(USER_THEME_PREFERENCE, selected);
    updateTheme(selected);
    setStored(selected);
    setIsApplying(false);
  });
  // The whole app is drawn anew, which would hold up the dialog that says so.
  useEffect(() => {
    if (!isApplying) return;
    const timer = clock.setTimeout(() => apply(), APPLYING_MS);
    return () => clock.clearTimeout(timer);
  }, [isApplying]);

  return (
    <ThemeContext value={FIXED_THEME[toTheme(selected, deviceTheme)]}>
      <AppScreen edges={['bottom']}>
        <ActionHeader
          title={strings.accountOverview.theme.title}
          action={{ text: texts.applyBtn, disabled: selected === stored, onPress: () => setIsApplying(true) }}
        />
        <ScrollView contentContainerStyle={{ padding: SPACING.s16 }}>
          <AppRadioGroup options={OPTIONS} value={selected} setValue={setSelected} trackingId="ThemeSelect" />
        </ScrollView>
        <LoadingModal isOpen={isApplying} text={texts.loadingText} />
      </AppScreen>
    </ThemeContext>
  );
}
