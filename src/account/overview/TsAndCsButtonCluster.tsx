import { StyleSheet, View } from 'react-native';

import { openLink } from '@/services/links';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { HIT_SLOP, SPACING } from '@/ui/theme';

const { terms, privacy, careers, links } = strings.accountOverview;

const PAGES = [
  { label: terms, address: links.terms, trackingEvent: { name: 'More T&Cs Pressed' } },
  { label: privacy, address: links.privacy, trackingEvent: { name: 'More Privacy Policy Pressed' } },
  { label: careers, address: links.careers },
];

/** The maker's legal pages, and its open positions. */
export function TsAndCsButtonCluster() {
  return (
    <View style={styles.column}>
      {PAGES.map(({ label, address, trackingEvent }) => (
        <AppTouchable
          key={label}
          role="link"
          hitSlop={HIT_SLOP.s16}
          onPress={() => void openLink(address)}
          trackingEvent={trackingEvent}
        >
          <AppText type="buttonXs">{label}</AppText>
        </AppTouchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ column: { alignItems: 'center', gap: SPACING.s24, marginVertical: SPACING.s24 } });
