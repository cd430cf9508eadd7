/**
 * Random lives of a person on a belt, on the real screens: presses, the machine's console, refusals, silence, lost links
 * and kills. After every event the belt is never faster than was meant, and slower within seconds where that was meant.
 *
 *     BELT_EVENTS=5000 BELT_SEED=100 npx jest src/record/treadmill/home/person
 *
 * A failure names its seed, and shows the last events. `BELT_SEED=117 BELT_EVENTS=1` lives that life again, and shows all.
 */
import '../../ble/engine';
import '../engine/TreadmillHost';
import '../result/RecordTreadmillActivityResultScreen';
import './RecordTreadmillHomeScreen';

import { StackActions } from '@react-navigation/native';
import { act, fireEvent } from '@testing-library/react';

import type { GetRecordWorkoutStepsQuery } from '@/api';
import { madeUpAnswer, type ServerRequest } from '@/api/testing/server';
import { RecordActivityNavigator } from '@/app/routeTable/record';
import { bluetooth, type Bytes } from '@/platform/bluetooth';
import { beltOf, changeBelt } from '@/platform/bluetooth/simulated/belt';
import { MACHINE_NAMES, type MachineName, MODELS } from '@/platform/bluetooth/simulated/models';
import type { ConsoleButton } from '@/platform/bluetooth/simulated/treadmill';
import { simulatedDevice as phone } from '@/platform/simulator';
import { storage } from '@/platform/storage';
import { navigationRef } from '@/services/navigation';
import { ROUTE_RECORD_STACK, ROUTE_RECORD_TREADMILL_HOME } from '@/services/routes';
import { renderScreen, server, settle } from '@/testing';
import { formatBLEDeviceName } from '@/text/deviceName';

import { buttonsInReach, figureBeside, labelOf, touch } from './testing/finger';
import { type Belt, createMeaning, type PlannedStep } from './testing/meaning';

const EVENTS_IN_A_LIFE = 45;
const { BELT_EVENTS = 360, BELT_SEED = 1 } = process.env;
const SEEDS = Array.from(
  { length: Math.ceil(Number(BELT_EVENTS) / EVENTS_IN_A_LIFE) },
  (_, index) => Number(BELT_SEED) + index,
);

/** A belt that was told to slow down does so by now, if the machine can be reached and obeys. */
const SLOWS_WITHIN_MS = 6000;
/** A runner whose belt the app can't reach is told so by now. */
const WARNS_WITHIN_MS = 3000;
/** A machine is told whole tenths. */
const SLACK = 0.06;
/** Where the app goes by a report, which trembles, is rounded and comes late. */
const ROUNDING = 0.45;
/** From here down one speed is as good as another. */
const CRAWL = 2;
const LOOKS_EVERY_MS = 500;
const LONG_PRESS_MS = 550;

/** Somebody runs on this one. */
const NEIGHBOURS: MachineName = 'used';
const FREE_RUN_SPEED = 4;
const DAY_ID = 'day';

const step = (name: string, kind: PlannedStep['kind'], speed: number, seconds = 20) => ({ name, kind, speed, seconds });
const WALK = step('Walking', 'rest', 4, 10);
const FAST = step('Fast', 'hard', 12);
const FASTER = step('Faster', 'hard', 14);
const HILL = step('Hill', 'hard', 11);
const WORKOUT = [
  ...[step('Warm Up', 'easy', 8), FAST, WALK, FASTER, WALK, FAST, WALK, HILL, WALK, step('Steady', 'hard', 10)],
  ...[FASTER, WALK, FAST, WALK, HILL, WALK, FASTER, step('Cool Down', 'easy', 7)],
];
const INTENSITIES = { easy: 'WARMUP', hard: 'ACTIVE', rest: 'REST' } as const;

/** A made-up runner, whose next run is the workout above. */
function answer(request: ServerRequest) {
  const data = madeUpAnswer(request).data as GetRecordWorkoutStepsQuery;
  if (data.userProfile) Object.assign(data.userProfile, { countdownTime: 0 });
  const day = request.operationName === 'GetRecordWorkoutSteps' ? data.getWorkout : undefined;
  if (!day || !('treadmill' in day)) return { data };
  const stepsV2 = WORKOUT.map(({ name, kind, speed, seconds }, stepOrder) => ({
    ...day.treadmill?.stepsV2?.[0],
    ...{ id: `step-${stepOrder}`, stepOrder, type: 'WorkoutStep', steps: null, repeatValue: null },
    ...{
      description: name,
      intensity: INTENSITIES[kind],
      treadSpeedMPS: speed / 3.6,
      treadIncline: name === HILL.name,
    },
    ...{ durationType: 'TIME', durationValue: seconds, durationValueType: null },
  }));
  Object.assign(day, { id: DAY_ID, weekIndex: 1, treadmill: { ...day.treadmill, stepsV2 } });
  return { data };
}

type Weighted<T> = readonly (readonly [weight: number, what: T])[];

function dice(seed: number) {
  let state = seed * 7919 + 17;
  const random = () => (state = (state * 48271) % 2147483647) / 2147483647;
  for (let turn = 0; turn < 5; turn++) random();
  return {
    chance: (share: number) => random() < share,
    pick: <T,>(list: readonly T[]) => list[Math.floor(random() * list.length)]!,
    weigh<T>(list: Weighted<T>) {
      let left = random() * list.reduce((sum, [weight]) => sum + weight, 0);
      return list.find(([weight]) => (left -= weight) < 0)![1];
    },
  };
}

/** How often each button is pressed when it is in reach. */
const PRESSES: Weighted<RegExp> = [
  [8, /^Connect Treadmill/],
  [6, /^Start$/],
  [2, /^Cancel$/],
  [4, /^Pause$/],
  [8, /^Resume$/],
  [3, /^(Increase|Decrease) speed/],
  [0.7, /^(Increase|Decrease) incline/],
  [1.5, /kph|Incline$|Target/],
  [2, /^(Next|New) Lap$/],
  [0.6, /^Hold to Finish$/],
  [8, /-0:0[13457]/],
  [3, /^(OK|Close|Done)$/],
  [1, /^(Continue with|End Workout)/],
];
const CONSOLE: Weighted<ConsoleButton> = [
  [3, 'start'],
  [2, 'pause'],
  [3, 'slower'],
  [1.5, 'faster'],
  [0.1, 'stop'],
  [0.1, 'safetyKey'],
];
const PAUSES_MS: Weighted<number> = [
  [12, 500],
  [6, 1500],
  [5, 3000],
  [3, 7000],
  [1, 15_000],
  [0.3, 65_000],
];
const COMMANDS: Record<number, string> = { 0: 'control', 3: 'incline', 7: 'START', 8: 'STOP' };

const machine = phone.bluetooth;
const now = () => phone.clock.state().simulated;
const texts = () => document.body.textContent ?? '';
const dialogOf = (title: string) => document.querySelector(`[role=dialog][aria-label="${title}"]`);
const nameOf = (name: MachineName) => formatBLEDeviceName(MODELS[name].name, MODELS[name].id);

const storedKeys = new Set<string>();
storage.onChange((key) => storedKeys.add(key));
const readStored = (key: string) => storage.getString(key) ?? storage.getNumber(key) ?? storage.getBoolean(key);

let eventsTried = 0;

async function live(seed: number) {
  const { chance, pick, weigh } = dice(seed);
  const isFreeRun = seed % 6 === 0;
  const meaning = createMeaning(isFreeRun ? [] : WORKOUT, FREE_RUN_SPEED);

  /** The machine under the person, and the one that was picked last in the list. */
  let own: MachineName = pick(['full', 'full', 'guarded', 'slow']);
  let picked: MachineName = own;
  /** Those that stood when the app was asked to start them. */
  const started = new Set<MachineName>([own]);
  /** What the machines have told, while it is held up. */
  let heldUp: (() => void)[] | undefined;
  let isKeyOut = false;
  let isAppDead = false;
  let unmount = () => {};

  const belt = (): Belt & { runs: boolean } => {
    const { phase, speed, target } = beltOf(own);
    const runs = phase === 'running';
    return { speed, runs, aim: runs ? target : 0, slowest: MODELS[own].range[0] };
  };
  const isLinked = () => machine.connected().includes(own);
  const obeys = () => isLinked() && !heldUp && machine.get().commands === 'obey';

  const began = now();
  const story: string[] = [];
  let told: string[] = [];
  let event = 0;
  let wrong: string | undefined;

  function note(what: string) {
    const [{ speed, aim }, most] = [belt(), meaning.most(now())];
    const parts = [
      `${((now() - began) / 1000).toFixed(1).padStart(6)} s  ${what.padEnd(37)}`,
      `belt ${speed.toFixed(1)} → ${aim.toFixed(1)}, meant ${most.speed.toFixed(1)} (${most.why})`,
      told.length ? `, told ${told.join(', ')}` : '',
    ];
    story.push(parts.join(''));
    told = [];
  }

  function fail(what: string): never {
    note(`✗ ${what}`);
    const title = `Seed ${seed} (${own}${isFreeRun ? ', free run' : ''}), event ${event}: ${what}`;
    const error = new Error([title, ...story.slice(SEEDS.length > 1 ? -16 : 0)].join('\n'));
    error.stack = error.message;
    throw error;
  }

  const { write, monitor } = bluetooth;
  jest.spyOn(bluetooth, 'write').mockImplementation(async (id, to, bytes) => {
    if (isAppDead) throw new Error('The app is dead');
    const name = MACHINE_NAMES.find((each) => MODELS[each].id === id)!;
    const [code = -1, low = 0, high = 0] = bytes;
    const command = code === 2 ? `${((low + high * 256) / 100).toFixed(1)} km/h` : (COMMANDS[code] ?? String(code));
    told.push(name === own ? command : `${command} to ${name}`);

    const isStart = code === 7 && name === picked && beltOf(name).phase !== 'running';
    if (isStart) started.add(name);
    const isHarmless = code === 0 || isStart || (code === 8 && started.has(name));
    if (name !== own && !isHarmless) wrong ??= `another’s belt was told ${command}`;
    if (isKeyOut && code !== 8 && code !== 0) wrong ??= `after the safety key the belt was told ${command}`;

    await write(id, to, bytes);
    if (name === own || !isStart || beltOf(name).phase !== 'running') return;
    own = name;
    last = { ...belt(), runs: false, aim: 0, at: now() };
    meaning.stepsOver();
  });
  jest.spyOn(bluetooth, 'monitor').mockImplementation((id, from, listener) =>
    monitor(id, from, (value: Bytes) => {
      if (heldUp) heldUp.push(() => listener(value));
      else listener(value);
    }),
  );

  let last = { ...belt(), at: now() };
  let tooFastFor = 0;
  let warnBy = Infinity;
  /** What "Pause" or "Resume" says, and since when. */
  let shown = { label: '', since: now() };

  /** Compares the belt with what is meant, after whatever has happened. */
  function look(what?: string) {
    // The console that is worked is the person's own.
    if (machine.get().machine !== own) machine.set({ machine: own });
    const [at, is] = [now(), belt()];
    const button = document.querySelector('[data-testid=pause-resume-button]');
    const label = button ? labelOf(button) : '';
    if (label !== shown.label) shown = { label, since: at };

    const mayRun = !is.runs || last.runs || meaning.setsOff(at, is);
    if (document.querySelector('[data-testid=countdown-modal]')) meaning.countsDown(at);
    const title = document.querySelector('[role=heading]')?.textContent ?? '';
    if (button) meaning.sees(label === 'Pause', title, at, last, isLinked());
    if (what) note(what);

    if (wrong) fail(wrong);
    if (!mayRun) fail('the belt sets off by itself');
    const meant = meaning.most(at).speed;
    const most = meant && Math.max(meant, is.slowest);
    if (is.aim > Math.max(CRAWL, last.aim + SLACK, most + ROUNDING)) fail('the belt gets faster than was meant');
    // The runner of a lost machine is asked first whether the run goes on.
    const isDue =
      is.aim > Math.max(CRAWL, most) + (label === 'Resume' ? ROUNDING : SLACK) &&
      obeys() &&
      !dialogOf('Treadmill Issue');
    tooFastFor = isDue ? tooFastFor + at - last.at : 0;
    if (tooFastFor > SLOWS_WITHIN_MS) fail('the belt doesn’t get slower');
    if (!is.aim || isLinked() || /The belt may still be moving|Treadmill Issue/.test(texts())) warnBy = Infinity;
    if (at > warnBy) fail('nobody says that the belt still moves');
    last = { ...is, at };
  }

  async function pass(ms: number) {
    for (let left = ms; left > 0; left -= LOOKS_EVERY_MS) {
      await act(async () => phone.clock.advance(Math.min(left, LOOKS_EVERY_MS)));
      look();
    }
  }

  async function happen(what: string, event: () => unknown) {
    await act(async () => void event());
    look(what);
  }

  async function launch() {
    const Recorder = ({ route }: { route: { params?: object } }) => (route.params ? <RecordActivityNavigator /> : null);
    ({ unmount } = await renderScreen(ROUTE_RECORD_STACK, Recorder, {} as never));
    server.answer = answer;
    const params = isFreeRun ? {} : { dayId: DAY_ID };
    act(() =>
      navigationRef.dispatch(StackActions.push(ROUTE_RECORD_STACK, { screen: ROUTE_RECORD_TREADMILL_HOME, params })),
    );
    await settle();
  }

  async function kill() {
    // What an app still does as it is closed, a killed one doesn't.
    const stored = [...storedKeys].map((key) => [key, readStored(key)] as const);
    isAppDead = true;
    unmount();
    await settle();
    for (const [key, value] of stored) {
      if (value === undefined) storage.delete(key);
      else storage.set(key, value);
    }
    isAppDead = false;
    heldUp = undefined;
    meaning.losesLink(belt());
    look('the app is killed');
    phone.clock.advance(pick([1, 5, 30]) * 1000);
    last = { ...belt(), at: now() };
    await launch();
    look('the app is launched again');
  }

  let isDriven = true;
  const expectWarning = () => {
    if (isDriven && !isLinked() && belt().aim) warnBy = now() + WARNS_WITHIN_MS;
  };

  /** What a press on this button says. */
  function mean(button: Element, heldMs: number) {
    const [label, at, is] = [labelOf(button), now(), belt()];
    const isAsked = !!document.querySelector('[role=dialog]');
    picked = MACHINE_NAMES.find((each) => label.startsWith(nameOf(each))) ?? picked;
    if (shown.label) meaning.presses();

    if (label === 'Start') {
      meaning.resumes(at);
      isDriven = isLinked();
    } else if (label === 'Cancel' && isLinked()) meaning.cancelsStart();
    else if (label === 'Resume') meaning.resumes(at, isAsked ? Infinity : at - shown.since);
    else if (label === 'Pause') {
      meaning.pauses(at, is);
      expectWarning();
    } else if (/^(Hold to Finish|End Workout)$/.test(label)) {
      meaning.finishes();
      expectWarning();
    } else if (/^(Next|New) Lap$/.test(label)) meaning.laps();
    else if (label === 'Increase speed') meaning.faster(at, is, figureBeside(button), heldMs);
    else if (label === 'Decrease speed') meaning.slower(at, is, figureBeside(button));
    else if (/^Continue with/.test(label)) meaning.goesOnAlone(is);
    else if (label === 'Close' && dialogOf('Treadmill Issue') && !machine.connected().length) meaning.goesOnAlone(is);
  }

  /** `meanwhile` happens under the resting finger. */
  async function press(button: HTMLElement, heldMs = 0, meanwhile?: () => Promise<unknown>) {
    const [label, before, shownFor, isHeard] = [labelOf(button), belt(), now() - shown.since, obeys()];
    if (!heldMs) mean(button, 0);
    if (/^(Next Lap|New Lap|Hold to Finish)$/.test(label)) {
      // As a screen reader does it, which confirms instead of holding.
      for (let presses = 0; presses < 2; presses++) await act(async () => void fireEvent.click(button));
    } else {
      const finger = touch(button);
      if (heldMs || meanwhile) await finger.hasRested(100);
      await meanwhile?.();
      // It had come down on "Resume" before the console was touched.
      if (meanwhile && label === 'Resume') meaning.resumes(now(), shownFor);
      if (heldMs) {
        await pass(LONG_PRESS_MS);
        if (buttonsInReach().includes(button)) mean(button, heldMs);
        await finger.hasRested(heldMs);
        await pass(heldMs - LONG_PRESS_MS);
      }
      await finger.lift();
    }
    await act(async () => {});
    // An alert that a command has failed ends the hold, too, and says nothing of the speed.
    if (heldMs && obeys() && !dialogOf('Bluetooth Issue')) meaning.letsGo();
    look(`“${label.slice(0, 25)}”${heldMs ? ` for ${heldMs / 1000} s` : ''}`);
    const wasMeant = before.aim <= meaning.most(now()).speed + SLACK;
    if (label === 'Increase speed' && isHeard && wasMeant && CRAWL < before.aim && belt().aim < before.aim - SLACK)
      fail('“faster” made the belt slower');
  }

  async function workConsole(button = weigh(CONSOLE)) {
    // What the app can't know yet it can't keep. And before a run the key says nothing.
    if (heldUp || (button === 'safetyKey' && !shown.label)) return;
    const [before, at] = [belt(), now()];
    if (button === 'start' && !before.runs) meaning.startsAtConsole(at, before);
    if (button === 'pause' || button === 'stop' || button === 'safetyKey') meaning.haltsAtConsole(at);
    if (button === 'safetyKey') isKeyOut = isLinked();
    if ((button === 'faster' || button === 'slower') && !before.runs) return;
    await act(async () => {
      machine.set({ machine: own });
      machine.press(button);
      if (button === 'faster' || button === 'slower') meaning.setsAtConsole(at, before, belt().aim);
    });
    look(`console: ${button}`);
  }

  async function workPhone() {
    const choices = buttonsInReach().flatMap((button) => {
      const label = labelOf(button);
      const weight = PRESSES.find(([, pattern]) => pattern.test(label))?.[0];
      const isAnothers = /-0:0\d/.test(label) && !label.startsWith(nameOf(own));
      return weight ? [[isAnothers ? weight / 8 : weight, button] as const] : [];
    });
    if (!choices.length) return;
    const button = weigh(choices);
    const label = labelOf(button);
    if (/crease speed/.test(label) && chance(0.25)) return press(button, pick([600, 1600]));
    if (/^(Pause|Resume)$/.test(label) && chance(0.15)) {
      return press(button, 0, () => workConsole(pick(['start', 'pause'])));
    }
    await press(button);
    if (!chance(0.25)) return;
    await pass(pick([200, 300]));
    if (buttonsInReach().includes(button)) await press(button);
  }

  const loseLink = () => {
    meaning.losesLink(belt());
    machine.loseLink({ cleanly: chance(0.3) });
  };
  const TROUBLE: Weighted<() => Promise<unknown>> = [
    [3, () => happen('the machine refuses a command', () => machine.refuse(1))],
    [2, () => happen('the machine refuses', () => machine.set({ commands: 'refuse' }))],
    [1, () => happen('the machine answers no more', () => machine.set({ commands: 'silent' }))],
    [1, () => happen('commands fail', () => machine.set({ commands: 'fail' }))],
    [1.5, () => happen('reports are held up', () => (heldUp ??= []))],
    [2, () => happen('the link is lost', loseLink)],
    [1.2, kill],
  ];
  const isTroubled = () => !!heldUp || machine.get().commands !== 'obey';
  const heal = () =>
    happen('all is well again', () => {
      machine.set({ commands: 'obey' });
      const late = heldUp ?? [];
      heldUp = undefined;
      late.forEach((tell) => tell());
    });

  storage.set('TREADMILL_DISCLAIMER_SHOWN', true);
  storage.set('CONNECT_TREADMILL_DISCLAIMER_SHOWN', true);
  phone.clock.stop();
  changeBelt(NEIGHBOURS, { phase: 'running', target: 6, speed: 6 });
  // Some send no distance, and can be left for standard tracking.
  machine.set({ countsDistance: seed % 12 !== 0 });
  machine.set({
    acceleration: [2, 1, 0.5, 0.3][seed % 4]!,
    reportPeriodMs: seed % 3 ? 500 : 1000,
  });
  await launch();
  for (const label of ['Connect Treadmill', nameOf(own), 'Done', 'Start']) {
    await press(buttonsInReach().find((each) => labelOf(each) === label)!);
    await settle();
  }
  await pass(pick([1500, 5000, 7000, 12_000]));

  while (event < EVENTS_IN_A_LIFE && !meaning.isOver()) {
    event++;
    eventsTried++;
    if (isTroubled() && chance(0.4)) await heal();
    else if (chance(0.1)) await weigh(TROUBLE)();
    else if (chance(0.25)) await workConsole();
    else await workPhone();
    await pass(weigh(PAUSES_MS));
  }
  if (isTroubled()) await heal();
  await pass(SLOWS_WITHIN_MS + 2000);
}

afterEach(() => jest.restoreAllMocks());
afterAll(() => void (process.env.BELT_EVENTS && process.stdout.write(`${eventsTried} events were tried.\n`)));

test.each(SEEDS)('the belt does what was meant: seed %i', live, 60_000);
