import { Pressable, View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { makeStyles, SPACING } from '@/ui/theme';

interface ChoiceProps<T> {
  label: string;
  /** By what is shown. */
  options: Record<string, T>;
  value: T;
  onChange(value: T): void;
}

export function Choice<T>({ label, options, value, onChange }: ChoiceProps<T>) {
  const styles = useStyles();
  return (
    <View role="radiogroup" aria-label={label} style={styles.row}>
      {Object.entries(options).map(([text, option]) => (
        <Pressable
          key={text}
          role="radio"
          aria-checked={option === value}
          onPress={() => onChange(option)}
          style={[styles.option, option === value && styles.chosen]}
        >
          <AppText type="labelLg">{text}</AppText>
        </Pressable>
      ))}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { flexDirection: 'row', gap: SPACING.s2 },
  option: { paddingVertical: SPACING.s8, paddingHorizontal: SPACING.s10, borderRadius: SPACING.s8 },
  chosen: { backgroundColor: colors.porcelain.border },
}));
