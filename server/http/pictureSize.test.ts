import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';

import { pictureSize } from './pictureSize.ts';

const photo = readFileSync(join(import.meta.dirname, '../sample/photos/summit-1350-720.webp'));
const bytes = (hex: string) => Buffer.from(hex.replaceAll(' ', '').padEnd(64, '0'), 'hex');

test('a picture tells its size', () => {
  assert.deepEqual(pictureSize(photo), { width: 720, height: 900 });
  const png = bytes('89504e47 0d0a1a0a 0000000d 49484452 00000438 00000546');
  assert.deepEqual(pictureSize(png), { width: 1080, height: 1350 });
  // A short block of the camera's own comes before the frame.
  const jpeg = bytes('ffd8 ffe0 0004 0000 ffc0 0011 08 0546 0438');
  assert.deepEqual(pictureSize(jpeg), { width: 1080, height: 1350 });
  assert.equal(pictureSize(Buffer.from('not a picture at all, but long enough')), null);
});
