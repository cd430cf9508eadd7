export interface PictureSize {
  width: number;
  height: number;
}

/** Markers of a JPEG that begin its frame and so hold the size. */
const isFrame = (marker: number) => marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker);

function jpegSize(data: Buffer): PictureSize | null {
  for (let at = 2; at + 9 < data.length; at += 2 + data.readUInt16BE(at + 2)) {
    if (data[at] !== 0xff) return null;
    if (isFrame(data[at + 1]!)) return { height: data.readUInt16BE(at + 5), width: data.readUInt16BE(at + 7) };
  }
  return null;
}

function webpSize(data: Buffer): PictureSize | null {
  const kind = data.toString('latin1', 12, 16);
  if (kind === 'VP8X') return { width: 1 + data.readUIntLE(24, 3), height: 1 + data.readUIntLE(27, 3) };
  if (kind === 'VP8 ') return { width: data.readUInt16LE(26) & 0x3fff, height: data.readUInt16LE(28) & 0x3fff };
  if (kind !== 'VP8L') return null;
  const bits = data.readUInt32LE(21);
  return { width: 1 + (bits & 0x3fff), height: 1 + ((bits >> 14) & 0x3fff) };
}

/** In pixels, from the first bytes; null for what this server can't read. */
export function pictureSize(data: Buffer): PictureSize | null {
  if (data.length < 32) return null;
  const start = data.toString('latin1', 0, 12);
  if (start.startsWith('\x89PNG')) return { width: data.readUInt32BE(16), height: data.readUInt32BE(20) };
  if (start.startsWith('GIF8')) return { width: data.readUInt16LE(6), height: data.readUInt16LE(8) };
  if (start.startsWith('\xff\xd8')) return jpegSize(data);
  return start.startsWith('RIFF') && start.endsWith('WEBP') ? webpSize(data) : null;
}
