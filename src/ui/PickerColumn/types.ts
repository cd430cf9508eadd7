export interface PickerColumnProps<T extends string | number> {
  /** What is chosen here, for screen readers. */
  label: string;
  value: T;
  options: { value: T; label: string }[];
  onChange: (value: T) => void;
  color?: string;
  testID?: string;
}
