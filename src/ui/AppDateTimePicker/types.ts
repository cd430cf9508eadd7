import type { StyleProp, ViewStyle } from 'react-native';

export interface AppDateTimePickerProps {
  date?: Date;
  onChangeDate: (date: Date) => void;
  /** The field's name. */
  placeholder?: string;
  /** No day before today unless given. */
  minDate?: Date;
  maxDate?: Date;
  /** Days are UTC midnights, the same in every time zone. */
  useUTC?: boolean;
  error?: string;
  /** For a day long ago: Android's dialog opens on its list of years. */
  startsOnYear?: boolean;
  /** iOS draws its calendar into the field; these steer it. */
  forceOpen?: boolean;
  forceClose?: boolean;
  onShowIosPicker?: () => void;
  onHideIosPicker?: () => void;
  customBorderRadius?: number;
  style?: StyleProp<ViewStyle>;
}
