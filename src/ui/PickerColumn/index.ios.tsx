import { Picker } from '@react-native-picker/picker';

import { useThemeColors } from '@/ui/theme';

import type { PickerColumnProps } from './types';

/** One part of a value: a wheel. Columns share their row's width. */
export function PickerColumn<T extends string | number>({
  label,
  value,
  options,
  onChange,
  color,
  testID,
}: PickerColumnProps<T>) {
  const { codBlack } = useThemeColors();
  return (
    <Picker
      accessibilityLabel={label}
      testID={testID}
      selectedValue={value}
      onValueChange={onChange}
      style={{ flex: 1 }}
      itemStyle={{ color: color ?? codBlack }}
    >
      {options.map((option) => (
        <Picker.Item key={option.value} {...option} />
      ))}
    </Picker>
  );
}
