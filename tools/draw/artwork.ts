import { backdrops, HEIGHT, WIDTH } from './backdrops.ts';
import { badge } from './badge.ts';
import { sampleMembers } from './faces.ts';
import { landmarks } from './landmarks.ts';
import { palettes } from './palettes.ts';
import { hairs, runners } from './people.ts';
import type { Picture } from './picture.ts';
import { portrait } from './portrait.ts';
import { type Look, poses } from './runner.ts';
import { bathe, between, finish, glow, wash } from './scenery.ts';
import { text } from './screens.ts';
import { box, place } from './shapes.ts';
import { stillLife } from './stillLife.ts';
import { stand } from './welcome.ts';

type Place = keyof typeof backdrops;
type Light = keyof typeof palettes;
type Landmark = keyof typeof landmarks;
type Person = readonly [pose: keyof typeof poses, who: keyof typeof runners | Look];

const lookOf = (who: Person[1]) => (typeof who === 'string' ? runners[who] : who);

/** The middle stays free: a badge or an icon covers it. */
function wide(where: Place, light: Light, seed: number, x: number, right: Person, left: Person | Landmark): string {
  const beside = (at: number, [pose, who]: Person) => stand(poses[pose], lookOf(who), at, 704, 0.66);
  return (
    backdrops[where](palettes[light], seed) +
    bathe(
      (typeof left === 'string' ? place(landmarks[left](), 290, 676) : beside(270, left)) + beside(x, right),
      palettes[light].tint,
    ) +
    finish(WIDTH, HEIGHT)
  );
}

const ICON = 400;

function icon(light: Light, sign: string, ground = true): string {
  const { sky, far, near, light: shine } = palettes[light];
  return (
    wash(box(0, 0, ICON, ICON), sky.slice(1)) +
    glow([200, 190], 230, shine, 0.6) +
    (ground ? wash('M0 336Q200 306 400 336V400H0Z', [between(far, near, 0.45), between(far, near, 0.8)]) : '') +
    sign
  );
}

const onGround = (landmark: Landmark, x = 200, size = 0.72) => place(landmarks[landmark](), x, 350, size);

const file = (name: string) => `../../server/sample/artwork/${name}.webp`;
const [FULL, LISTED] = [780, 480];
/** Where the heads are. */
const STRIP = { top: 90, height: 500 };

/** In full, with the runner beside the buttons in the corner; and as the strip behind the words of a list. */
const scenes = (name: string, draw: (x: number) => string): Picture[] => [
  {
    file: file(name),
    width: FULL,
    height: (FULL * HEIGHT) / WIDTH,
    quality: 68,
    draw: () => place(draw(815), 0, 0, FULL / WIDTH),
  },
  {
    file: file(`${name}-small`),
    width: LISTED,
    height: (LISTED * STRIP.height) / WIDTH,
    quality: 68,
    draw: () => place(draw(920), 0, (-LISTED * STRIP.top) / WIDTH, LISTED / WIDTH),
  },
];
const iconOf = (name: string, draw: () => string): Picture => ({
  file: file(`${name}-icon`),
  width: 264,
  height: 264,
  quality: 74,
  draw: () => place(draw(), 0, 0, 264 / ICON),
});

const race = (key: string, where: Place, light: Light, seed: number, runner: Person, landmark: Landmark) =>
  scenes(`race-${key}`, (x) => wide(where, light, seed, x, runner, landmark));

const FIELD = ['amara', 'jonas', 'mei', 'kofi', 'rosa', 'tariq', 'ines', 'samuel'] as const;
/** A race that many towns have. Towns that are listed together mostly show another day and runner. */
const series = (key: string, where: Place, lights: readonly Light[], landmark: Landmark): Picture[] =>
  lights.flatMap((light, i) => {
    const who = FIELD[(key.length + 3 * i) % FIELD.length]!;
    return race(`${key}-${i + 1}`, where, light, 21 + i, [(['stride', 'flight', 'climb'] as const)[i]!, who], landmark);
  });

/** A race that has a space too. */
const bigRace = (...[key, where, light, seed, runner, landmark]: Parameters<typeof race>): Picture[] => [
  ...race(key, where, light, seed, runner, landmark),
  iconOf(`race-${key}`, () =>
    icon(
      light,
      bathe(
        onGround(landmark, 150, 0.6) + stand(poses[runner[0]], lookOf(runner[1]), 282, 362, 0.36),
        palettes[light].tint,
      ),
    ),
  ),
];

const town = (key: string, where: Place, light: Light, seed: number, runner: Person, landmark: Landmark): Picture[] => [
  ...scenes(`space-${key}`, (x) => wide(where, light, seed, x, runner, landmark)),
  iconOf(`space-${key}`, () => icon(light, onGround(landmark))),
];

const topic = (
  key: string,
  where: Place,
  light: Light,
  seed: number,
  sign: string,
  left: Person,
  right: Person,
): Picture[] => [
  ...scenes(`space-${key}`, (x) => wide(where, light, seed, x, right, left)),
  iconOf(`space-${key}`, () => icon(light, sign, false)),
];

const thing = (name: keyof typeof stillLife) => place(stillLife[name](), 200, 336, 0.68);
const face = (number: number) => place(portrait(sampleMembers[number - 1]!), 200, 190, 1.94);
const tilda: Look = { ...runners.rosa, hair: hairs.grey, hairStyle: 'short' };
const ines: Look = { ...runners.amara, hairStyle: 'bun' };

const SQUARE = 720;
const tip = (key: string, where: Place, light: Light, seed: number, art: () => string): Picture => ({
  file: file(`tip-${key}`),
  width: SQUARE,
  height: SQUARE,
  quality: 68,
  draw: () =>
    place(backdrops[where](palettes[light], seed), (SQUARE - 0.9 * WIDTH) / 2, 0, 0.9) +
    bathe(art(), palettes[light].tint) +
    finish(SQUARE, SQUARE),
});
/** A board to put things on. */
const table = (things: string) =>
  wash(box(0, 540, SQUARE, 190), ['#E9B98C', '#A8734F']) +
  wash(box(0, 540, SQUARE, 12), ['#FFE0BC', '#FFD0A0']) +
  things;

/** Stands in for what the hosted service shows of its tips, spaces and races: each shows what it is about. */
export const artwork: readonly Picture[] = [
  tip(
    'warm-up',
    'park',
    'meadow',
    14,
    () => stand(poses.lunge, runners.mei, 310, 640, 0.7) + place(stillLife.fiveMinutes(), 560, 290, 0.58),
  ),
  tip('eating', 'fields', 'gold', 5, () =>
    table(place(stillLife.bottle(), 580, 610, 0.95) + place(stillLife.meal(), 290, 640, 1.2)),
  ),
  tip(
    'easy-runs',
    'coast',
    'ocean',
    23,
    () =>
      stand(poses.stance, runners.rosa, 200, 640, 0.56) +
      stand(poses.stride, runners.samuel, 500, 644, 0.56) +
      place(stillLife.story(), 262, 198, 0.8),
  ),
  tip('shoes', 'city', 'berry', 9, () => place(stillLife.shoeRack(), 360, 600, 1.1)),
  tip('repeats', 'stadium', 'sienna', 6, () =>
    [runners.kofi, runners.amara, runners.jonas]
      .map((who, i) => stand(poses.sprint, who, 150 + i * 215, 640, 0.5))
      .join(''),
  ),
  tip('drinking', 'rolling', 'teal', 8, () =>
    table(place(stillLife.bottle(), 250, 620, 1.3) + place(stillLife.bottle(), 500, 620, 0.9)),
  ),
  tip('form', 'coast', 'dawn', 11, () => stand(poses.flight, runners.ines, 350, 640, 0.74)),
  tip('hills', 'mountains', 'frost', 7, () => stand(poses.climb, runners.tariq, 350, 640, 0.74)),
  tip('rest-day', 'park', 'gold', 19, () => table(place(stillLife.mug(), 370, 620, 1.3))),
  tip('sleep', 'valley', 'night', 16, () =>
    [0, 1, 2].map((i) => text('Z', 60 + i * 85, 330 - i * 75, { size: 90 + i * 40, color: '#FFFFFF' })).join(''),
  ),
  tip('strength', 'city', 'teal', 21, () => stand(poses.squat, runners.rosa, 360, 640, 0.9)),
  tip('sore', 'park', 'berry', 27, () => place(stillLife.recovery(), 360, 560, 1.15)),
  tip('illness', 'valley', 'frost', 13, () =>
    table(place(stillLife.mug(), 240, 620, 0.95) + place(stillLife.recovery(), 510, 620, 0.6)),
  ),
  tip(
    'comeback',
    'fields',
    'dawn',
    18,
    () => stand(poses.walk, runners.samuel, 240, 640, 0.7) + stand(poses.walk, runners.mei, 490, 644, 0.66),
  ),
  tip(
    'race-week',
    'coast',
    'gold',
    31,
    () => stand(poses.stand, runners.amara, 210, 640, 0.7) + badge('3·2·1', 500, 370, 300, '#F07561'),
  ),
  tip('race-bag', 'city', 'ocean', 15, () =>
    table(place(stillLife.shoes(), 250, 620, 0.95) + place(stillLife.bottle(), 580, 610, 0.85)),
  ),
  tip(
    'race-start',
    'park',
    'dawn',
    29,
    () => stand(poses.stride, runners.mei, 190, 640, 0.62) + stand(poses.sprint, runners.kofi, 520, 600, 0.42),
  ),
  tip(
    'after-race',
    'coast',
    'teal',
    35,
    () => stand(poses.finish, runners.jonas, 230, 640, 0.7) + place(stillLife.meal(), 520, 640, 0.75),
  ),

  topic('training-talk', 'park', 'teal', 4, thing('talk'), ['stance', 'mei'], ['stride', 'jonas']),
  topic('share-your-run', 'valley', 'dawn', 24, thing('sharedRun'), ['finish', 'rosa'], ['finish', 'kofi']),
  topic('nutrition', 'fields', 'meadow', 12, thing('meal'), ['walk', 'tariq'], ['stride', 'ines']),
  topic('injury-and-recovery', 'coast', 'ocean', 14, thing('recovery'), ['lunge', 'amara'], ['walk', 'samuel']),
  topic('shoes-and-kit', 'stadium', 'sienna', 3, thing('shoes'), ['sprint', 'kofi'], ['flight', 'amara']),
  topic('first-5k', 'park', 'night', 17, thing('fiveK'), ['walk', 'samuel'], ['walk', 'mei']),
  topic('general', 'city', 'gold', 33, thing('mug'), ['stand', 'ines'], ['stand', 'tariq']),

  topic('ines-runs', 'city', 'berry', 17, face(6), ['stand', 'kofi'], ['stride', ines]),
  topic('team-tomas', 'bridge', 'teal', 8, face(7), ['flight', 'jonas'], ['stride', 'samuel']),
  topic('trail-with-tilda', 'mountains', 'sienna', 27, face(15), ['climb', 'tariq'], ['climb', tilda]),
  topic('early-birds', 'rolling', 'dawn', 5, thing('sunrise'), ['stance', 'rosa'], ['stride', 'mei']),

  town('london-runners', 'city', 'frost', 9, ['stride', 'mei'], 'bus'),
  town('manchester-runners', 'park', 'ocean', 4, ['flight', 'kofi'], 'mill'),
  town('edinburgh-runners', 'rolling', 'berry', 21, ['stride', 'ines'], 'castle'),
  town('new-york-runners', 'city', 'gold', 1, ['sprint', 'amara'], 'spire'),
  town('chicago-runners', 'coast', 'teal', 14, ['stride', 'tariq'], 'antennas'),
  town('berlin-runners', 'park', 'dawn', 29, ['stance', 'jonas'], 'needle'),
  town('paris-runners', 'rolling', 'meadow', 5, ['flight', 'rosa'], 'ironTower'),
  town('sydney-runners', 'coast', 'sienna', 3, ['stride', 'samuel'], 'sails'),

  bigRace('riverside-run-london', 'coast', 'frost', 14, ['stride', 'ines'], 'towerBridge'),
  bigRace('capital-marathon-london', 'city', 'dawn', 9, ['flight', 'kofi'], 'clockTower'),
  bigRace('seven-hills-run-sheffield', 'rolling', 'gold', 37, ['climb', 'samuel'], 'hills'),
  bigRace('harbour-run-bristol', 'coast', 'ocean', 23, ['stride', 'rosa'], 'houses'),
  bigRace('castle-marathon-edinburgh', 'rolling', 'teal', 5, ['stance', 'tariq'], 'castle'),
  bigRace('moorland-ultra-leeds', 'valley', 'sienna', 24, ['climb', 'mei'], 'sheep'),
  bigRace('lakeshore-marathon-chicago', 'coast', 'berry', 44, ['flight', 'amara'], 'lighthouse'),
  bigRace('bay-bridge-run-san-francisco', 'coast', 'gold', 3, ['sprint', 'jonas'], 'redBridge'),
  bigRace('five-boroughs-half-new-york', 'city', 'night', 15, ['flight', 'mei'], 'stoneBridge'),
  bigRace('desert-sunrise-run-phoenix', 'desert', 'dawn', 7, ['stance', 'samuel'], 'cactus'),
  bigRace('potomac-ten-washington', 'park', 'meadow', 4, ['stride', 'kofi'], 'dome'),
  bigRace('gateway-marathon-berlin', 'park', 'berry', 17, ['flight', 'ines'], 'gate'),
  bigRace('elbe-run-hamburg', 'coast', 'teal', 14, ['stride', 'jonas'], 'crane'),
  bigRace('boulevard-marathon-paris', 'city', 'sienna', 33, ['flight', 'amara'], 'arch'),
  bigRace('canal-ring-run-amsterdam', 'park', 'frost', 29, ['stride', 'tariq'], 'gables'),
  bigRace('emerald-run-dublin', 'rolling', 'meadow', 21, ['stance', 'rosa'], 'footbridge'),
  bigRace('sunrise-coast-run-sydney', 'coast', 'dawn', 3, ['flight', 'samuel'], 'archBridge'),
  bigRace('two-oceans-run-cape-town', 'coast', 'ocean', 44, ['climb', 'kofi'], 'flatTop'),

  series('old-town-run', 'rolling', ['sienna', 'teal', 'dawn'], 'gables'),
  series('park-dash', 'park', ['gold', 'meadow', 'berry'], 'bandstand'),
  series('waterside-half', 'coast', ['teal', 'sienna', 'frost'], 'sailboats'),
  series('festival-of-running', 'stadium', ['berry', 'ocean', 'gold'], 'finishArch'),
  series('lantern-run', 'city', ['night', 'berry', 'ocean'], 'lanterns'),
  series('orchard-ten', 'fields', ['meadow', 'dawn', 'frost'], 'appleTree'),
  series('skyline-ultra', 'mountains', ['dawn', 'teal', 'night'], 'summit'),
].flat();
