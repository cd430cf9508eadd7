import { type ComponentType, createContext, createElement, type Ref, use } from 'react';
import { TextInput, type TextInputInstance, type TextInputProps } from 'react-native';

type FieldProps = TextInputProps & { ref?: Ref<TextInputInstance> };

export type FieldComponent = ComponentType<FieldProps>;

/** Moves the bottom sheet around it with the keyboard. Sheets are heavy to load, so they bring their field along. */
export const SheetTextField = createContext<FieldComponent>(TextInput);

export function PlatformField({ inSheet, ...fieldProps }: FieldProps & { inSheet?: boolean }) {
  const sheetField = use(SheetTextField);
  return createElement(inSheet ? sheetField : TextInput, fieldProps);
}
