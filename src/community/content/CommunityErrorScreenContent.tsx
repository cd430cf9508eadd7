import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { navigateTo } from '@/services/navigation';
import { ROUTE_COMMUNITY_FEED } from '@/services/routes';
import type { CommunityErrorType } from '@/text/constants/community';
import { community } from '@/text/table/community';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { Center } from '@/ui/Center';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

const { heading, body, button } = community.errors.errorScreenContent;

/** Takes the place of a post or space that a screen has been opened for and can't show. */
export function CommunityErrorScreenContent({ type }: { type: CommunityErrorType }) {
  const { codBlack, shuttleGrey } = useThemeColors();
  const navigation = useNavigation();
  return (
    <Center style={styles.content}>
      <Icon name={type.endsWith('NetworkError') ? 'offline' : 'error'} size={SPACING.s48} color={codBlack} />
      <AppText type="titleLg" color={codBlack} role="heading" textAlign="center" style={styles.heading}>
        {heading(type)}
      </AppText>
      <AppText type="bodySm" color={shuttleGrey.text} textAlign="center" style={styles.body}>
        {body(type)}
      </AppText>
      <AppButton size="small" textStyle={styles.capitals} onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_FEED)}>
        {button}
      </AppButton>
    </Center>
  );
}

const styles = StyleSheet.create({
  content: { padding: SPACING.s24 },
  heading: { marginTop: SPACING.s28 },
  body: { marginTop: SPACING.s22, marginBottom: SPACING.s32 },
  capitals: { textTransform: 'uppercase' },
});
