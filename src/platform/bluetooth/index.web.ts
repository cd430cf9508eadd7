/*
 * Plays a Bluetooth central against simulated treadmills. The app's calls go through `bluetooth`,
 * while `simulatedDevice.bluetooth` works the same machines from outside: their consoles, the
 * radio and the failures. Both sides meet in `conditions`, `links` and the stored belts; a
 * treadmill object is made for the moment and keeps nothing itself. Data comes back from a timer
 * per link, which turns the belt into packets, and from status messages, and both pass through
 * `notify`. A machine must be connected before it can be monitored, read or written.
 */
import { clock, type TimerId } from '../clock';
import { createListeners } from '../listeners';
import { onReset, recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import { fullUuid, shortUuid } from './common';
import { type Belt, beltOf, changeBelt } from './simulated/belt';
import { CONTROL_POINT, DATA, MACHINE_NAMES, type MachineName, MODELS, SERVICE, STATUS } from './simulated/models';
import { packetsOf, type RecordForm } from './simulated/packets';
import { type ConsoleButton, createTreadmill, type Habits, Result } from './simulated/treadmill';
import type { Bluetooth, BluetoothState, Bytes, Characteristic, Peripheral } from './types';

export type { Bluetooth, BluetoothState, Bytes, Characteristic, Peripheral } from './types';

/**
 * Includes the habits of a machine, so the whole object can be handed to `createTreadmill` as it
 * is.
 */
interface Conditions extends Habits {
  state: BluetoothState;
  /** Out of reach, no machine is found or connected, and a link is lost. */
  inReach: boolean;
  /** The one whose console is worked: the machine connected last. */
  machine: MachineName;
  records: RecordForm;
  /** Without, the distance stays at 0. */
  countsDistance: boolean;
  /** "silent" obeys without answering, "refuse" answers that it failed, "fail" fails the write itself. */
  commands: 'obey' | 'silent' | 'refuse' | 'fail';
  /** Km/h per second. */
  acceleration: number;
  reportPeriodMs: number;
}

interface Treadmills extends SimulatedState<Conditions> {
  /** A machine as a scan reports it. */
  peripheral(machine: MachineName): Peripheral;
  /** Those to which the phone holds a link. */
  connected(): MachineName[];
  isScanning(): boolean;
  belt(): Belt;
  press(button: ConsoleButton): void;
  /** At the console, in km/h. */
  setSpeed(kmh: number): void;
  restartCounters(): void;
  /** With `cleanly` the machine closes it, as one does that is switched off. */
  loseLink(how?: { cleanly?: boolean }): void;
  /** The next commands are answered with "operation failed". */
  refuse(count?: number): void;
  /** Any bytes at all, from a characteristic such as "2acd". */
  notify(characteristic: string, value: Bytes): void;
  /** What the app wrote to a Control Point since its launch, such as "02 1a 04". */
  written(): string[];
}

/**
 * Merges the property into the simulator's own interface, without which the assignment to
 * `simulatedDevice.bluetooth` below would not type-check.
 */
declare module '../simulator' {
  interface SimulatedDevice {
    bluetooth: Treadmills;
  }
}

/**
 * Control belongs to the link and not to the machine, so after a reconnection a guarded machine
 * has to be asked again.
 */
interface Link {
  /**
   * Keyed by the short form, such as "2acd". One listener per characteristic: a later one takes
   * the place of the earlier.
   */
  monitors: Map<string, (value: Bytes) => void>;
  reports: TimerId;
  hasControl: boolean;
}

const conditions = simulateState<Conditions>('bluetooth', {
  state: 'poweredOn',
  inReach: true,
  machine: 'full',
  records: 'whole',
  countsDistance: true,
  commands: 'obey',
  acceleration: 2,
  reportPeriodMs: 500,
  speedStep: 0.01,
  tellsTarget: true,
});

/** Links end with the app; the belts go on. */
const links = new Map<MachineName, Link>();
const states = createListeners<[BluetoothState]>();
const finds = createListeners<[Peripheral]>();
const disconnections = createListeners<[string, Error | null]>();
/**
 * The service in the form the app gave it, or null while no scan runs.
 */
let scannedService: string | null = null;
/**
 * How many of the next permitted commands still fail. It may fall below 0, which counts as none.
 */
let refusals = 0;

/**
 * A value is dropped silently when the machine has no link or nobody monitors that characteristic.
 */
const notify = (machine: MachineName, from: string, value: Bytes) => links.get(machine)?.monitors.get(from)?.(value);
/**
 * Reads the conditions anew at each call, so a changed `speedStep` or `tellsTarget` holds from the
 * next command on.
 */
const treadmill = (machine = conditions.get().machine) =>
  createTreadmill(machine, conditions.get(), (status) => notify(machine, STATUS, status));

const isReachable = () => conditions.get().state === 'poweredOn' && conditions.get().inReach;
const machineOf = (id: string) => MACHINE_NAMES.find((machine) => MODELS[machine].id === id);

function peripheral(machine: MachineName): Peripheral {
  const { id, name, rssi } = MODELS[machine];
  return { id, name, localName: name, rssi };
}

/**
 * Tells of every machine without a link at once, and does so again after each event that may bring
 * one back. Listeners can therefore hear of the same machine repeatedly. A scan for another
 * service runs but finds nothing.
 */
function advertise() {
  if (scannedService !== fullUuid(SERVICE) || !isReachable()) return;
  MACHINE_NAMES.filter((machine) => !links.has(machine)).forEach((machine) => finds.tell(peripheral(machine)));
}

function report(machine: MachineName) {
  const { records, countsDistance } = conditions.get();
  // Only the reported copy loses its distance; the belt itself counts on. Average speed and energy
  // are worked out from the metres, so they are reported as 0 too.
  const belt = { ...beltOf(machine), ...(!countsDistance && { metres: 0 }) };
  packetsOf(belt, records).forEach((packet) => notify(machine, DATA, packet));
}

/**
 * The period is fixed when the timer starts, which is why a change of `reportPeriodMs` has to
 * restart it.
 */
const startReports = (machine: MachineName) =>
  clock.setInterval(() => report(machine), conditions.get().reportPeriodMs);

function endLink(machine: MachineName, error: Error | null) {
  const link = links.get(machine);
  if (!link) return;
  clock.clearInterval(link.reports);
  // Goes before the listeners are told, so that they no longer see the machine as connected and
  // `advertise` can find it again. A second call for the same machine does nothing.
  links.delete(machine);
  disconnections.tell(MODELS[machine].id, error);
  advertise();
}

function loseLink({ cleanly = false } = {}) {
  // Deleting the current key while iterating over a Map is allowed and skips no other.
  for (const machine of links.keys())
    endLink(machine, cleanly ? null : new Error('The connection has timed out unexpectedly.'));
}

/**
 * Throws unless the machine is linked and, where a part is given, offers that characteristic. A
 * read-only machine thus rejects a write to "2ad9" before any command is looked at.
 */
function reach(id: string, part?: Characteristic) {
  const machine = machineOf(id);
  const link = machine && links.get(machine);
  if (!link) throw new Error('Device is not connected');
  if (part && !MODELS[machine].offers.includes(shortUuid(part.characteristic)))
    throw new Error(`Characteristic ${part.characteristic} not found`);
  return { machine, link };
}

function resultOf(command: Bytes, machine: MachineName, link: Link): number {
  if (command[0] === 0x00) link.hasControl = true;
  // Comes before the refusals, so a command without control doesn't use one up.
  if (!link.hasControl) return Result.NOT_PERMITTED;
  if (conditions.get().commands === 'refuse' || refusals-- > 0) return Result.FAILED;
  // The request for control is answered here, because `obey` doesn't know 0x00 and would call it
  // unsupported.
  return command[0] === 0x00 ? Result.SUCCESS : treadmill(machine).obey(command);
}

const hex = (value: Bytes) => value.map((byte) => byte.toString(16).padStart(2, '0')).join(' ');

export const bluetooth: Bluetooth = {
  async state() {
    await recordCall('bluetooth', 'state');
    return conditions.get().state;
  },
  onState: states.add,

  async scan(service) {
    await recordCall('bluetooth', 'scan', service);
    if (conditions.get().state !== 'poweredOn') throw new Error('Bluetooth is not available');
    // Being out of reach is no error: the scan stays on, and machines are found once they are back
    // in reach.
    scannedService = service;
    advertise();
  },
  async stopScan() {
    await recordCall('bluetooth', 'stopScan');
    scannedService = null;
  },
  onFound: finds.add,
  // A simulated scan fails at its start or not at all.
  onScanError: () => () => {},

  async connect(id) {
    await recordCall('bluetooth', 'connect', id);
    const machine = machineOf(id);
    if (!machine || !isReachable()) throw new Error('Connection error');
    const { offers, demandsControl } = MODELS[machine];
    // Connecting again keeps the link with its monitors and control. A new one would leave the old
    // timer running with nothing left to clear it by.
    if (!links.has(machine))
      links.set(machine, { monitors: new Map(), reports: startReports(machine), hasControl: !demandsControl });
    conditions.set({ machine });
    return offers.map((offered) => ({ service: fullUuid(SERVICE), characteristic: fullUuid(offered) }));
  },
  async disconnect(id) {
    await recordCall('bluetooth', 'disconnect', id);
    const machine = machineOf(id);
    if (machine) endLink(machine, null);
  },
  onDisconnect: disconnections.add,

  async read(id, from) {
    await recordCall('bluetooth', 'read', shortUuid(from.characteristic));
    return treadmill(reach(id, from).machine).read(shortUuid(from.characteristic));
  },
  async write(id, to, value) {
    // Recorded before anything can fail, so `written` also shows commands that were rejected.
    await recordCall('bluetooth', 'write', hex(value));
    const { machine, link } = reach(id, to);
    const { commands } = conditions.get();
    if (commands === 'fail' || shortUuid(to.characteristic) !== CONTROL_POINT) throw new Error('Write failed');
    // The belt changes and its status is told in here, so a listener hears that before the answer.
    // Starting a full machine with 07 gives the status 04 first, then 80 07 01. With "silent" only
    // the answer is left out.
    const result = resultOf(value, machine, link);
    if (commands !== 'silent') notify(machine, CONTROL_POINT, [0x80, value[0] ?? 0, result]);
  },
  async monitor(id, from, listener) {
    await recordCall('bluetooth', 'monitor', shortUuid(from.characteristic));
    reach(id, from).link.monitors.set(shortUuid(from.characteristic), listener);
  },
  signal: async (id) => MODELS[reach(id).machine].rssi,
};

/**
 * The conditions as they last were, since a listener is given just the new ones.
 */
let before = conditions.get();
conditions.onChange((now) => {
  const { state, inReach, acceleration, reportPeriodMs } = before;
  // Replaced before anything is told, so that a change made by a listener in turn is compared with
  // the newest conditions.
  before = now;
  if (now.acceleration !== acceleration)
    MACHINE_NAMES.forEach((machine) => changeBelt(machine, { acceleration: now.acceleration }));
  if (now.reportPeriodMs !== reportPeriodMs)
    links.forEach((link, machine) => {
      clock.clearInterval(link.reports);
      link.reports = startReports(machine);
    });
  if (now.state === state && now.inReach === inReach) return;
  // Switching Bluetooth off ends the scan for good, while going out of reach only interrupts it.
  if (now.state !== 'poweredOn') scannedService = null;
  // Links end before the new state is told, so a state listener finds none left.
  if (!isReachable()) loseLink();
  if (now.state !== state) states.tell(now.state);
  advertise();
});

onReset(() => {
  // Must precede the loss of the links, or each ended link would be advertised to the old scan.
  scannedService = null;
  refusals = 0;
  loseLink({ cleanly: true });
});

simulatedDevice.bluetooth = {
  ...conditions,
  peripheral,
  connected: () => [...links.keys()],
  isScanning: () => scannedService !== null,
  belt: () => beltOf(conditions.get().machine),
  press: (button) => treadmill().press(button),
  setSpeed: (kmh) => treadmill().setSpeed(kmh),
  // Phase and speed stay, so a running belt counts on from 0.
  restartCounters: () => changeBelt(conditions.get().machine, { metres: 0, seconds: 0 }),
  loseLink,
  // Sets the number and doesn't add to it: 2 and then 1 leaves one refusal, and 0 takes them back.
  refuse: (count = 1) => void (refusals = count),
  notify: (characteristic, value) => notify(conditions.get().machine, characteristic, value),
  written: () =>
    simulatedDevice.calls
      .filter(({ facility, call }) => facility === 'bluetooth' && call === 'write')
      .map(({ args }) => String(args[0])),
};
