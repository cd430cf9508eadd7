import { StyleSheet, View } from 'react-native';
import Pdf from 'react-native-pdf';

import type { PdfViewProps } from './types';
import { useDownload } from './useDownload';

export { QRCode } from './QRCode';
export type { PdfViewProps } from './types';

const asSource = async (uri: string) => ({ uri });

/** Fills its parent. Left to fetch by itself, the library would trust any certificate and keep every copy. */
export function PdfView({ url, label, placeholder, onError }: PdfViewProps) {
  const source = useDownload(url, asSource, onError);
  if (!source) return placeholder;
  return (
    <View testID="pdf-view" aria-label={label} style={styles.fill}>
      <Pdf source={source} trustAllCerts={false} onError={onError} style={styles.fill} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
