import { View } from 'react-native';

import { AppButton } from '@/ui/AppButton';
import type { GalleryEntry } from '@/ui/gallery/types';
import { SPACING } from '@/ui/theme';

import { Toast } from '.';
import { ToastHost } from './ToastHost';
import { ToastMessage } from './ToastMessage';

function Live() {
  const show = (type: 'success' | 'error', text1: string) => {
    Toast.hide();
    Toast.show({ type, text1, visibilityTime: 1500 });
  };
  return (
    <ToastHost>
      <View style={{ flexDirection: 'row', gap: SPACING.s8 }}>
        <AppButton type="secondary" size="small" onPress={() => show('success', 'Link copied')}>
          Copy
        </AppButton>
        <AppButton
          type="secondary"
          size="small"
          onPress={() => show('error', 'Something went wrong, please try again')}
        >
          Fail
        </AppButton>
      </View>
    </ToastHost>
  );
}

/** As wide as the phone, like the app's. */
const Still = (props: { type: 'success' | 'error' | 'undo'; message: string }) => (
  <View style={{ overflow: 'hidden' }}>
    <ToastMessage {...props} />
  </View>
);

export default {
  about: 'A short message over whatever screen is open: Toast.show({ type, text1 }).',
  samples: {
    'Try it': Live,
    Success: () => <Still type="success" message="Week marked as complete" />,
    Error: () => <Still type="error" message="Check your internet connection and try again" />,
    Undo: () => <Still type="undo" message="Lap deleted" />,
  },
} satisfies GalleryEntry;
