import { type RefObject, useEffect, useState } from 'react';
import { type HostInstance, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppModal } from '@/ui/AppModal';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING } from '@/ui/theme';

export interface PopupMenuEntry {
  key: string;
  text: string;
  color?: string;
  onPress: () => void;
}

interface PopupMenuProps {
  isOpen: boolean;
  /** After a choice, a touch beside the menu or the back button. */
  onClose: () => void;
  /** The menu opens under it, in the middle of the window. */
  anchor: RefObject<HostInstance | null>;
  /** What a screen reader calls it. */
  label: string;
  entries: readonly PopupMenuEntry[];
  /** Kept free above the window's lower edge. */
  paddingBottom?: number;
}

/** A list of choices that drops from a title. */
export function PopupMenu({ isOpen, onClose, anchor, label, entries, paddingBottom = 0 }: PopupMenuProps) {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const [top, setTop] = useState<number>();

  useEffect(() => {
    if (isOpen) anchor.current?.measureInWindow((_x, y, _width, anchorHeight) => setTop(y + anchorHeight));
  }, [isOpen, anchor]);

  const choose = ({ onPress }: PopupMenuEntry) => {
    onClose();
    onPress();
  };

  const maxHeight = height - (top ?? 0) - paddingBottom - insets.bottom - ROOM_AROUND;
  return (
    <AppModal isOpen={isOpen} label={label} onRequestClose={onClose} onCovered={onClose}>
      <View
        onStartShouldSetResponder={() => true}
        onResponderRelease={onClose}
        onAccessibilityEscape={onClose}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.place, top === undefined ? styles.unplaced : { top }]}>
        <SkiaShadow type="card" canvasRadius={RADIUS}>
          <ScrollView role="menu" aria-label={label} style={[styles.menu, { maxHeight }]}>
            {entries.map((entry) => (
              <AppTouchable key={entry.key} role="menuitem" onPress={() => choose(entry)} style={styles.entry}>
                <AppText type="buttonSm" color={entry.color} textAlign="center">
                  {entry.text}
                </AppText>
              </AppTouchable>
            ))}
          </ScrollView>
        </SkiaShadow>
      </View>
    </AppModal>
  );
}

const RADIUS = SPACING.s12;
/** The shadow's, and a gap under it. */
const ROOM_AROUND = SPACING.s24;

const useStyles = makeStyles((colors) => ({
  place: { position: 'absolute', alignSelf: 'center' },
  unplaced: { opacity: 0 },
  menu: {
    minWidth: 180,
    borderWidth: 1,
    borderRadius: RADIUS,
    borderColor: colors.porcelain.border,
    backgroundColor: colors.background,
  },
  entry: { paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s10 },
}));
