/*
 * Shows the screen component with a text field and a button, to try how it behaves with the
 * keyboard open. AppScreen fills its parent, so the box of fixed height around it keeps it from
 * needing the whole gallery page.
 */
import { View } from 'react-native';

import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING } from '@/ui/theme';

import { AppScreen } from '.';

export default {
  about: 'What every screen stands on: background, status bar, safe edges, room for the keyboard.',
  samples: {
    'keyboardAware: a touch outside the field closes the keyboard': () => (
      <View style={{ height: 320 }}>
        <AppScreen keyboardAware edges={['bottom']} style={{ padding: SPACING.s16, gap: SPACING.s16 }}>
          <AppText type="titleLg">What’s your name?</AppText>
          <AppTextInput title="Name" defaultValue="Ada" />
          <AppButton>Continue</AppButton>
        </AppScreen>
      </View>
    ),
  },
} satisfies GalleryEntry;
