import assert from 'node:assert/strict';
import { test } from 'node:test';

import settings from '../../config/development.json' with { type: 'json' };
import { startTestServer } from '../testing/index.ts';

const { newWorld } = await startTestServer();
const address = settings.COACH_VIDEO_URL.replace(settings.LOCAL_BACKEND, (await newWorld()).address);
const whole = await fetch(address);
const video = Buffer.from(await whole.arrayBuffer());

test("the coach's video is of a kind that both systems play: H.264 in MP4, with its index first", () => {
  assert.equal(whole.headers.get('content-type'), 'video/mp4');
  assert.match(video.toString('latin1'), /^.{4}ftyp.*moov.*avc1.*mdat/s);
});

test('a player gets the part of it that it asks for', async () => {
  const size = video.length;
  const parts: [range: string, first: number, last: number][] = [
    ['0-1', 0, 1],
    ['100-', 100, size - 1],
    ['-100', size - 100, size - 1],
    [`100-${size * 2}`, 100, size - 1],
  ];
  for (const [range, first, last] of parts) {
    const answer = await fetch(address, { headers: { range: `bytes=${range}` } });
    assert.deepEqual(
      [answer.status, answer.headers.get('content-range'), Number(answer.headers.get('content-length'))],
      [206, `bytes ${first}-${last}/${size}`, last - first + 1],
    );
    assert.deepEqual(Buffer.from(await answer.arrayBuffer()), video.subarray(first, last + 1));
  }
  assert.equal((await fetch(address, { headers: { range: `bytes=${size}-` } })).status, 416);
});

test('a class comes as a stream in two sizes, whose parts are all there; one class has lost its own', async () => {
  const { address } = await newWorld();
  const linesOf = async (name: string) => (await (await fetch(`${address}/classes/${name}`)).text()).split('\n');
  for (const name of ['mobility', 'pilates']) {
    const sizes = (await linesOf(`${name}.m3u8`)).filter((line) => line.endsWith('.m3u8'));
    assert.equal(sizes.length, 2);
    for (const size of sizes) {
      for (const part of (await linesOf(size)).filter((line) => line.endsWith('.ts'))) {
        const answer = await fetch(`${address}/classes/${part}`);
        assert.deepEqual([answer.status, answer.headers.get('content-type')], [200, 'video/mp2t']);
      }
    }
  }
  assert.equal((await fetch(`${address}/classes/gone.m3u8`)).status, 410);
});
