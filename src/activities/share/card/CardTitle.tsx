import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { strings } from '@/text';
import { AppText, type TextType } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SPACING } from '@/ui/theme';

import { EditShareWorkoutTitleBottomSheet } from './EditShareWorkoutTitleBottomSheet';

interface CardTitleProps {
  title: string;
  type: TextType;
  color: string;
  style?: StyleProp<TextStyle>;
  /** Where there is room for no more. */
  numberOfLines?: number;
  /** Given where the runner may change the title. */
  onChangeTitle?: (title: string) => void;
}

/** The run's name on a card; pressing it lets the runner give the card another. */
export function CardTitle({ title, type, color, style, numberOfLines, onChangeTitle }: CardTitleProps) {
  const sheet = useRef<BottomSheetModal>(null);
  const text = (
    <AppText
      type={type}
      color={color}
      allowFontScaling={false}
      numberOfLines={numberOfLines}
      adjustsFontSizeToFit={!!numberOfLines}
      minimumFontScale={0.8}
      style={[styles.text, style]}
    >
      {title}
    </AppText>
  );
  if (!onChangeTitle) return <View style={styles.row}>{text}</View>;
  return (
    <>
      <AppTouchable
        aria-label={`${strings.shareWorkoutScreen.editTitleModal.title}: ${title}`}
        onPress={() => sheet.current?.present()}
        style={styles.row}
      >
        {text}
        <Icon name="edit" size={14} color={color} />
      </AppTouchable>
      <EditShareWorkoutTitleBottomSheet bottomSheetModalRef={sheet} title={title} handleCustomTitle={onChangeTitle} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%', gap: SPACING.s4 },
  text: { flexShrink: 1 },
});
