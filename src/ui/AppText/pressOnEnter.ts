import type { TextProps } from 'react-native';

/** Only browsers need help with the Enter key. */
export const pressOnEnter = (_press: TextProps['onPress']): TextProps | undefined => undefined;
