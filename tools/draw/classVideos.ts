/**
 * Films the classes that the local backend streams:
 *
 *     npx node tools/draw/classVideos.ts
 *
 * Each is an HLS stream in two sizes, H.264 in MPEG-TS, as the hosted service's are. Phones and browsers play it.
 */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { inFilmStudio } from './filmStudio.ts';

const FOLDER = join(import.meta.dirname, '../../server/sample/classes');

type Point = [x: number, y: number];

interface Pose {
  head: Point;
  neck: Point;
  hip: Point;
  /** From the body outwards: elbow and hand, knee and foot. The farther limb of each pair is first. */
  arms: [Point, Point][];
  legs: [Point, Point][];
}

interface ClassFilm {
  title: string;
  seconds: number;
  colours: { ground: string; mat: string; figure: string; far: string };
  /** The figure breathes from one to the other and back. */
  from: Pose;
  /** Only what moves. */
  to: Partial<Pose>;
}

/** On a stage of 160 × 90, with the mat's edge at 78. */
const films: Record<string, ClassFilm> = {
  // Standing, with both arms overhead, bending to one side and to the other.
  mobility: {
    title: 'Mobility',
    seconds: 30,
    colours: { ground: '#16302f', mat: '#2f6f68', figure: '#ffd166', far: '#d9a93f' },
    from: {
      head: [62, 27],
      neck: [66, 33],
      hip: [80, 52],
      arms: [
        [
          [56, 25],
          [45, 19],
        ],
        [
          [60, 20],
          [50, 12],
        ],
      ],
      legs: [
        [
          [74, 64],
          [72, 77],
        ],
        [
          [87, 64],
          [90, 77],
        ],
      ],
    },
    to: {
      head: [98, 27],
      neck: [94, 33],
      arms: [
        [
          [100, 20],
          [110, 12],
        ],
        [
          [104, 25],
          [115, 19],
        ],
      ],
      legs: [
        [
          [73, 64],
          [70, 77],
        ],
        [
          [86, 64],
          [88, 77],
        ],
      ],
    },
  },
  // Lying on the back, with the feet on the mat, lifting the hips to a bridge.
  pilates: {
    title: 'Pilates',
    seconds: 30,
    colours: { ground: '#2a1e3b', mat: '#6b4f9a', figure: '#ffb199', far: '#d98670' },
    from: {
      head: [42, 72],
      neck: [50, 74],
      hip: [78, 74],
      arms: [
        [
          [60, 77],
          [70, 77],
        ],
        [
          [60, 77],
          [70, 77],
        ],
      ],
      legs: [
        [
          [92, 58],
          [99, 76],
        ],
        [
          [94, 59],
          [102, 77],
        ],
      ],
    },
    to: {
      hip: [76, 61],
      legs: [
        [
          [95, 57],
          [99, 76],
        ],
        [
          [97, 58],
          [102, 77],
        ],
      ],
    },
  },
};

/** Runs in the studio's page. Answers the stream's files. */
async function film({ name, title, seconds, colours, from, to: moved }: ClassFilm & { name: string }) {
  const to = { ...from, ...moved };
  const stage = { width: 160, height: 90 };
  const BREATH_SECONDS = 6;

  function draw(pen: OffscreenCanvasRenderingContext2D, time: number) {
    const share = (1 - Math.cos((2 * Math.PI * time) / BREATH_SECONDS)) / 2;
    const between = (a: Point, b: Point): Point => [a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share];
    const line = (width: number, colour: string, ...points: Point[]) => {
      Object.assign(pen, { lineWidth: width, strokeStyle: colour, lineCap: 'round', lineJoin: 'round' });
      pen.beginPath();
      for (const point of points) pen.lineTo(...point);
      pen.stroke();
    };

    pen.fillStyle = colours.ground;
    pen.fillRect(0, 0, stage.width, stage.height);
    pen.fillStyle = colours.mat;
    pen.beginPath();
    pen.roundRect(24, 78, 112, 4, 2);
    pen.fill();

    const [neck, hip] = [between(from.neck, to.neck), between(from.hip, to.hip)];
    const limbs = (side: number, colour: string) => {
      for (const [part, joint, width] of [
        ['legs', hip, 6],
        ['arms', neck, 4],
      ] as const) {
        const [start, end] = [from[part][side]!, to[part][side]!];
        line(width, colour, joint, between(start[0], end[0]), between(start[1], end[1]));
      }
    };
    limbs(0, colours.far);
    line(9, colours.figure, neck, hip);
    limbs(1, colours.figure);
    pen.fillStyle = colours.figure;
    pen.beginPath();
    pen.arc(...between(from.head, to.head), 5, 0, 2 * Math.PI);
    pen.fill();

    pen.fillStyle = '#ffffff';
    pen.font = '600 6px sans-serif';
    pen.fillText(title, 8, 12);
    pen.font = '4px sans-serif';
    pen.fillText(time % BREATH_SECONDS < BREATH_SECONDS / 2 ? 'Breathe in' : 'Breathe out', 8, 18);
  }

  const { BufferTarget, CanvasSource, HlsOutputFormat, MpegTsOutputFormat, Output, PathedTarget } = Mediabunny;
  const files: Record<string, InstanceType<typeof BufferTarget>> = {};
  const output = new Output({
    format: new HlsOutputFormat({
      segmentFormat: new MpegTsOutputFormat(),
      targetDuration: 6,
      getPlaylistPath: ({ n }) => `${name}-${n}.m3u8`,
      getSegmentPath: ({ n, playlist }) => `${name}-${playlist.n}-${n}.ts`,
    }),
    target: new PathedTarget(`${name}.m3u8`, ({ path }) => (files[path] = new BufferTarget())),
  });

  const frameRate = 12;
  const sizes = [
    { width: 640, codec: 'avc1.42e01e', bitrate: 60_000 },
    { width: 320, codec: 'avc1.42e00d', bitrate: 30_000 },
  ].map(({ width, codec, bitrate }) => {
    const canvas = new OffscreenCanvas(width, (width * stage.height) / stage.width);
    const pen = canvas.getContext('2d')!;
    pen.scale(width / stage.width, width / stage.width);
    // The baseline profile, which every phone decodes.
    const frames = new CanvasSource(canvas, { codec: 'avc', fullCodecString: codec, bitrate, keyFrameInterval: 6 });
    output.addVideoTrack(frames, { frameRate });
    return { pen, frames };
  });
  await output.start();
  for (let frame = 0; frame < seconds * frameRate; frame++) {
    for (const { pen, frames } of sizes) {
      draw(pen, frame / frameRate);
      await frames.add(frame / frameRate, 1 / frameRate);
    }
  }
  await output.finalize();
  return Object.entries(files).map(([path, { buffer }]) => ({ path, bytes: [...new Uint8Array(buffer!)] }));
}

rmSync(FOLDER, { recursive: true, force: true });
mkdirSync(FOLDER, { recursive: true });
await inFilmStudio(async (page) => {
  for (const [name, details] of Object.entries(films)) {
    const files = await page.evaluate(film, { name, ...details });
    for (const { path, bytes } of files) writeFileSync(join(FOLDER, path), Buffer.from(bytes));
  }
});
