import Code from 'react-native-qrcode-svg';

interface QRCodeProps {
  /** Not empty. */
  text: string;
  size: number;
  backgroundColor: string;
}

/** Black, and still readable with a quarter of it lost: a logo may lie over its middle. */
export const QRCode = ({ text, size, backgroundColor }: QRCodeProps) => (
  <Code value={text} size={size} backgroundColor={backgroundColor} ecl="Q" />
);
