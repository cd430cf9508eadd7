import { files } from '../files';
import type { PdfViewProps } from './types';
import { useDownload } from './useDownload';

export { QRCode } from './QRCode';
export type { PdfViewProps } from './types';

const asAddress = async (file: string) => `data:application/pdf;base64,${await files.readBase64(file)}`;

/** Fills its parent with the browser's own viewer. */
export function PdfView({ url, label, placeholder, onError }: PdfViewProps) {
  const address = useDownload(url, asAddress, onError);
  if (!address) return placeholder;
  return (
    <iframe
      data-testid="pdf-view"
      title={label}
      src={`${address}#toolbar=0&view=FitH`}
      style={{ flex: 1, border: 0 }}
    />
  );
}
