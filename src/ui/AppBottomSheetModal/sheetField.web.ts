/** The sheet's own field fails in browsers, which move their page for the keyboard anyway. */
export { TextInput as sheetField } from 'react-native';
