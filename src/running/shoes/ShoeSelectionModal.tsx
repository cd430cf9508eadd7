import { type ComponentRef, useRef, useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type Shoe, useGetShoesQuery } from '@/api';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ACCOUNT_EDIT_SHOE, ROUTE_ACCOUNT_STACK } from '@/services/routes';
import { strings } from '@/text';
import { AlertText } from '@/ui/AlertText';
import { AppButton } from '@/ui/AppButton';
import { AppModal } from '@/ui/AppModal';
import { useCloseFor } from '@/ui/AppModal/useCloseFor';
import { AppModalBlurView } from '@/ui/AppModalBlurView';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { COLORS_V2, hexWithOpacity, SPACING, type Themes, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { DUMMY_SHOE, isDummyShoe, sortShoes } from './shoe';
import { ShoeCard } from './ShoeCard';

interface ShoeSelectionModalProps {
  isOpen: boolean;
  /** The caller's current shoe, from which each opening starts. */
  initialShoe?: Shoe | null;
  /** The modal waits for it. When it fails, the modal says so and stays open. */
  onSelectShoe: (shoe: Shoe | undefined) => unknown;
  onClose?: () => void;
  navigation: Parameters<typeof navigateTo>[0];
  /** Of the card for no shoe. */
  themeOverride?: Themes;
  style?: StyleProp<ViewStyle>;
}

export const shoeSelectionModalTestIDs = {
  modal: 'shoe-selection-modal',
  title: 'shoe-selection-modal-title',
  doneButton: 'shoe-selection-modal-button',
  addShoeButton: 'shoe-selection-modal-add-shoe-button',
};

/** Lets the runner pick one of their shoes, or none. What the choice means is up to the caller. */
export function ShoeSelectionModal({ isOpen, navigation, ...choiceProps }: ShoeSelectionModalProps) {
  const { onClose } = choiceProps;
  const closeFor = useCloseFor(onClose);
  // The content outlives the fade, so an opening may find the last one's still there.
  const [opening, setOpening] = useState({ isOpen, count: 0 });
  if (opening.isOpen !== isOpen) setOpening({ isOpen, count: opening.count + Number(isOpen) });

  const addShoe = () =>
    navigateTo(navigation, ROUTE_ACCOUNT_STACK, { screen: ROUTE_ACCOUNT_EDIT_SHOE, params: { fromROD: true } });

  return (
    <AppModal isOpen={isOpen} label={strings.shoeSelectionModal.title} onRequestClose={onClose} onCovered={onClose}>
      <AppModalBlurView onClose={onClose} />
      <View style={styles.shade} />
      <ShoeChoice key={opening.count} {...choiceProps} onAddShoe={() => closeFor(addShoe)} />
    </AppModal>
  );
}

interface ShoeChoiceProps extends Omit<ShoeSelectionModalProps, 'isOpen' | 'navigation'> {
  onAddShoe: () => void;
}

function ShoeChoice({ initialShoe, onSelectShoe, onClose, onAddShoe, themeOverride, style }: ShoeChoiceProps) {
  const insets = useSafeAreaInsets();
  const { data } = useGetShoesQuery({ fetchPolicy: 'cache-and-network' });
  const [picked, setPicked] = useState<Shoe>();
  const [saving, setSaving] = useState<'busy' | 'failed'>();
  /** Empty once the runner has closed the modal, perhaps before the answer. */
  const content = useRef<ComponentRef<typeof View>>(null);

  // Until the runner picks, it follows the caller, whose own request may answer late.
  const selected = picked ?? initialShoe ?? DUMMY_SHOE;
  const choice = isDummyShoe(selected) ? undefined : selected;
  const shoes = sortShoes(data?.getUserShoes, true);
  const unit = data?.userProfile?.unitOfMeasurementV2 ?? 'KILOMETERS';
  const { title, subtitle, addShoe, done } = strings.shoeSelectionModal;

  const apply = async () => {
    setSaving('busy');
    try {
      await onSelectShoe(choice);
    } catch (error) {
      logger.error('Failed to select the shoe', error);
      if (!content.current) Toast.show({ type: 'error', text1: strings.common.error });
      return setSaving('failed');
    }
    // Or it would close the next opening.
    if (content.current) onClose?.();
    setSaving(undefined);
  };

  return (
    <View
      ref={content}
      testID={shoeSelectionModalTestIDs.modal}
      style={[
        styles.content,
        { marginTop: insets.top + SPACING.s32, marginBottom: insets.bottom && SPACING.s16 },
        style,
      ]}
    >
      <AppText type="titleLg" role="heading" style={styles.text} testID={shoeSelectionModalTestIDs.title}>
        {title}
      </AppText>
      <AppText type="bodyMd" style={styles.text}>
        {subtitle}
      </AppText>
      <FlatList
        role="radiogroup"
        aria-label={subtitle}
        data={[...shoes, DUMMY_SHOE]}
        extraData={selected.id}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) =>
          isDummyShoe(item) ? (
            <NoShoeCard isChosen={!choice} onPress={() => setPicked(item)} themeOverride={themeOverride} />
          ) : (
            <ShoeCard
              stealth
              shoe={item}
              unit={unit}
              forceActive={item.id === selected.id}
              onPress={() => setPicked(item)}
            />
          )
        }
        style={styles.list}
        contentContainerStyle={styles.cards}
      />
      <View style={styles.footer}>
        {saving === 'failed' && (
          <AlertText type="bodySmBold" style={styles.text}>
            {strings.common.error}
          </AlertText>
        )}
        {shoes.length === 0 && (
          <AppButton
            type="secondary"
            loading={saving === 'busy'}
            onPress={onAddShoe}
            testID={shoeSelectionModalTestIDs.addShoeButton}
          >
            {addShoe}
          </AppButton>
        )}
        <AppButton
          type="secondary"
          loading={saving === 'busy'}
          onPress={apply}
          testID={shoeSelectionModalTestIDs.doneButton}
        >
          {done}
        </AppButton>
      </View>
    </View>
  );
}

function NoShoeCard({
  isChosen,
  onPress,
  themeOverride,
}: {
  isChosen: boolean;
  onPress: () => void;
  themeOverride?: Themes;
}) {
  const colors = useThemeColors(themeOverride);
  return (
    <AppTouchable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.noShoe, { backgroundColor: isChosen ? colors.codBlack : colors.chatBubbleBackground }]}
    >
      <AppText type="bodySmBold" color={isChosen ? colors.white : colors.codBlack}>
        {strings.shoeSelectionModal.otherCard}
      </AppText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  // A blurred white page is too pale for the white title.
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: hexWithOpacity(COLORS_V2.primary.codBlack, 0.5),
    pointerEvents: 'none',
  },
  // Touches beside and below the cards reach the backdrop.
  content: { flex: 1, pointerEvents: 'box-none' },
  text: { paddingHorizontal: SPACING.s16, color: COLORS_V2.primary.white, textAlign: 'center' },
  list: { flexGrow: 0, marginTop: SPACING.s24 },
  cards: { gap: SPACING.s12, paddingHorizontal: SPACING.s24 },
  noShoe: { padding: SPACING.s16, paddingVertical: SPACING.s24, borderRadius: SPACING.s12 },
  footer: { marginTop: 'auto', gap: SPACING.s12, padding: SPACING.s24 },
});
