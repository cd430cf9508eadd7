import { Picker } from '@react-native-picker/picker';
import { View } from 'react-native';

import { SPACING, useThemeColors } from '@/ui/theme';

import type { PickerColumnProps } from './types';

/** One part of a value: a drop-down list on Android. Columns share their row's width. */
export function PickerColumn<T extends string | number>({
  label,
  value,
  options,
  onChange,
  color,
  testID,
}: PickerColumnProps<T>) {
  const colors = useThemeColors();
  const tint = color ?? colors.codBlack;
  return (
    <View style={{ flex: 1, borderWidth: 1, borderColor: colors.porcelain.border, borderRadius: SPACING.s8 }}>
      <Picker
        mode="dropdown"
        accessibilityLabel={label}
        testID={testID}
        selectedValue={value}
        onValueChange={onChange}
        dropdownIconColor={tint}
        style={{ color: tint, backgroundColor: colors.whiteBackground }}
      >
        {options.map((option) => (
          <Picker.Item
            key={option.value}
            {...option}
            style={{ color: tint, backgroundColor: colors.whiteBackground }}
          />
        ))}
      </Picker>
    </View>
  );
}
