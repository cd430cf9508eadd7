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

test('a video shows what it names, as long as its steps say, in two sizes whose films are all there', async () => {
  const { address } = await newWorld();
  const linesOf = async (name: string) => (await (await fetch(`${address}/videos/${name}`)).text()).split('\n');
  const films = new Set<string>();
  const scenesOf = async (list: string) => {
    const scenes: [film: string, seconds: number][] = [];
    let seconds = 0;
    for (const line of await linesOf(list)) {
      if (line.startsWith('#EXTINF:')) seconds = parseFloat(line.slice(8));
      if (!line.endsWith('.ts')) continue;
      films.add(line);
      const film = line.replace(/-\d\.ts$/, '');
      if (scenes.at(-1)?.[0] === film) scenes.at(-1)![1] += seconds;
      else scenes.push([film, seconds]);
    }
    return scenes;
  };
  const round = [
    ['ROLL_DOWN', 60],
    ['PLANK', 60],
    ['SUPERMAN', 60],
    ['DEADBUG', 60],
    ['GLUTE_BRIDGE', 60],
  ];
  const videos = {
    'kv-warm-201': [
      ['STANDING_MARCH', 30],
      ['SIDE_LEG_SWINGS', 30],
      ['SIDE_LEG_SWINGS~turned', 30],
      ['HIGH_KNEE_HUGS', 30],
      ['BODYWEIGHT_LUNGE', 40],
      ['HEEL_KICK_DRILL', 30],
    ],
    'kv-pilates-1': Array.from({ length: 6 }, () => round).flat(),
    'kv-kiru-005': [['kiru', 30]],
    anything: [['zuvo', 30]],
  };
  for (const [video, scenes] of Object.entries(videos)) {
    const sizes = (await linesOf(`${video}.m3u8`)).filter((line) => line.includes('.m3u8'));
    assert.equal(sizes.length, 2);
    for (const size of sizes) assert.deepEqual(await scenesOf(size), scenes);
  }
  for (const film of films) {
    const answer = await fetch(`${address}/videos/${film}`);
    assert.deepEqual([film, answer.status, answer.headers.get('content-type')], [film, 200, 'video/mp2t']);
  }
  assert.equal((await fetch(`${address}/videos/gone.m3u8`)).status, 410);
});
