import { bluetooth, type Bytes } from '@/platform/bluetooth';
import { clock } from '@/platform/clock';
import { isAndroid } from '@/platform/device';
import { FASTEST_BELT } from '@/running/recording/constants';
import { logger } from '@/services/logger';

import { createBeltWatch } from './beltWatch';
import { createCommandQueue } from './commandQueue';
import { createControlPoint, NoAnswer, Refusal } from './controlPoint';
import { BLEDeviceReadError, BLERunningError, BLESendCommandError, errorMessages } from './errors';
import type { Hub } from './hub';
import {
  BLECommandType,
  DEFAULT_SPEED_RANGE,
  DeviceCapabilities,
  DeviceListenerEventType,
  getEventTypeFromFitnessMachineStatus,
  getSpeedRangeFromData,
  getTargetSpeedFromStatus,
  getTrainingStatusTypeFromData,
  inclineCommand,
  ofMachine,
  ResultCode,
  speedCommand,
  START_COMMAND,
  STOP_COMMAND,
  TrainingStatusType,
} from './protocol';
import { createReportCheck } from './reportCheck';
import type { HandleError } from './scanner';
import { carryOver, createRecordGatherer, joinParts } from './treadmillData';
import type { BLEDevice } from './types';

const READ_LIMIT_MS = 5000;
const REPORT_WINDOW_MS = { ios: 500, android: 1000 };

interface MachineOptions {
  device: BLEDevice;
  capabilities: DeviceCapabilities;
  hub: Hub;
  handleError: HandleError;
  clearError(): void;
  /** The belt runs on after a STOP that seemed done. */
  onStopIgnored(): void;
  /** It stands after all. */
  onStopObeyed(): void;
}

export type Machine = ReturnType<typeof createMachine>;

export function setListening(hub: Hub, { name, id }: BLEDevice, isListening: boolean): void {
  hub.log(`${isListening ? 'Added' : 'Removed'} listening device: ${name}, ${id}`);
  hub.setDeviceData({ isListening });
}

/** One link to one machine: what it reports and what it is told. The next link starts with none of its state. */
export function createMachine({ device, capabilities, hub, handleError, clearError, ...on }: MachineOptions) {
  const { id, name } = device;
  const { log } = hub;
  const records = createRecordGatherer(isAndroid() ? REPORT_WINDOW_MS.android : REPORT_WINDOW_MS.ios);
  const reports = createReportCheck();
  const controlPoint = createControlPoint(id);
  const queue = createCommandQueue();
  const belt = createBeltWatch();
  let isOpen = false;
  /** The key, if it was pulled while the link was still being set up. */
  let earlyKey: Bytes | undefined;
  let hasDeck = true;
  let dataFailure: unknown;

  function hearData(value: Bytes) {
    if (!isOpen) return;
    controlPoint.checkDeadline();
    const parts = records.take(value, clock.now());
    if (!parts) return;
    hub.rawLogs.push(...parts.map((part) => btoa(String.fromCharCode(...part))));
    const report = reports.take(joinParts(parts), clock.now());
    hub.setDeviceData({ data: carryOver(report, hub.fields().deviceData?.data) });
    if (report.speed !== undefined) followStop(belt.hearSpeed(report.speed));
    hub.reports.tell(report);
  }

  function followStop(state: ReturnType<typeof belt.hearSpeed>) {
    if (state === 'ignored') on.onStopIgnored();
    if (state === 'obeyed') on.onStopObeyed();
    if (state !== 'ignored' && state !== 'repeat') return;
    log('The belt runs on. Repeating the stop command.');
    void queue.add(BLECommandType.STOP, () => stopOnce().catch(() => false));
  }

  function hearStatus(value: Bytes) {
    const event = getEventTypeFromFitnessMachineStatus(value);
    if (!isOpen && event === DeviceListenerEventType.SafetyKeyPulled) earlyKey = value;
    if (!isOpen || value.length === 0) return;
    if (event === DeviceListenerEventType.DeviceStarted) belt.starts();
    else if (event !== DeviceListenerEventType.Other) {
      queue.dropAllButStop();
      if (event === DeviceListenerEventType.DevicePaused) belt.pauses();
      else belt.saysItStopped();
    }
    const targetSpeed = getTargetSpeedFromStatus(value);
    if (targetSpeed && targetSpeed <= FASTEST_BELT) hub.targetSpeeds.tell(targetSpeed);
    log(`Firing ${event} event for device: ${name}`);
    hub.statuses.tell(event);
  }

  async function read(what: 'TRAINING_STATUS' | 'SPEED_RANGE') {
    try {
      return await controlPoint.within(READ_LIMIT_MS, bluetooth.read(id, ofMachine(what)));
    } catch (error) {
      log(`Error reading characteristic: ${String(error)}. Ignore as not critical.`);
      return null;
    }
  }

  async function deviceIsRunning() {
    const status = await read('TRAINING_STATUS');
    return status ? getTrainingStatusTypeFromData(status) === TrainingStatusType.Running : belt.isMoving();
  }

  async function getDeviceSpeedRange() {
    log('Getting device speed range.');
    const known = hub.fields().deviceData?.speedRange;
    if (known) return known;
    const value = await read('SPEED_RANGE');
    if (!value || !isOpen) return DEFAULT_SPEED_RANGE;
    const speedRange = getSpeedRangeFromData(value);
    log(`Adding speed range to device data: ${name}, ${id}. Speed range: ${JSON.stringify(speedRange)}`);
    hub.setDeviceData({ speedRange });
    return speedRange;
  }

  async function stopOnce() {
    belt.stops();
    try {
      await controlPoint.request(STOP_COMMAND, () => true);
    } catch (error) {
      // A machine that has stopped already answers that stopping it failed, or not at all.
      const isNeedless = error instanceof NoAnswer || (error instanceof Refusal && error.result === ResultCode.FAILED);
      if (!isNeedless || !belt.stands()) throw error;
    }
    return true;
  }

  const commands: Record<BLECommandType, (value: number, isWanted: () => boolean) => Promise<boolean>> = {
    async START(_, isWanted) {
      log('Starting device');
      const isRunning = await deviceIsRunning();
      if (!isWanted()) return false;
      if (isRunning) {
        log('Could not start workout - device already running.');
        handleError(new BLERunningError());
        return false;
      }
      clearError();
      setListening(hub, device, true);
      belt.starts();
      return controlPoint.request(START_COMMAND, isWanted);
    },

    STOP() {
      log('Stopping device');
      setListening(hub, device, false);
      return stopOnce().catch((error: unknown) => {
        log(`Repeating the stop command after: ${String(error)}`);
        return stopOnce();
      });
    },

    async SPEED(value, isWanted) {
      const command = speedCommand(value, await getDeviceSpeedRange());
      if (!command) return true;
      logger.info(`ROT: Set device speed: ${command.speed}km/h`);
      return controlPoint.request(command.bytes, isWanted);
    },

    async INCLINE(value, isWanted) {
      const command = inclineCommand(value);
      if (!command) return true;
      // Every step sets an incline. That the machine has none is reported once.
      if (!hasDeck) return false;
      logger.info(`ROT: Set device incline: ${command.incline}%`);
      return controlPoint.request(command.bytes, isWanted).catch((error: unknown) => {
        hasDeck = !(error instanceof Refusal && error.result === ResultCode.NOT_SUPPORTED);
        throw error;
      });
    },
  };

  function sendToReadOnly(type: BLECommandType) {
    clearError();
    if (type === BLECommandType.START || type === BLECommandType.STOP)
      setListening(hub, device, type === BLECommandType.START);
    log('Device does not have required capabilities to write data.');
    return true;
  }

  const notCritical = (error: unknown) => log(`Error registering listener: ${String(error)}. Ignore as not critical.`);

  return {
    device,

    latestReport() {
      const report = records.latest();
      return report && reports.check(report, clock.now());
    },

    /** Comes before the machine is handed out, so that no command is written while its safety key can't be heard. */
    async subscribe() {
      await bluetooth.monitor(id, ofMachine('FITNESS_MACHINE_STATUS'), hearStatus).catch(notCritical);
      await bluetooth.monitor(id, ofMachine('TREADMILL_DATA'), hearData).then(
        () => log(`Configured read characteristic for device: ${id}`),
        (cause: unknown) => (dataFailure = cause),
      );
      if (capabilities === DeviceCapabilities.ALL) await controlPoint.listen().catch(notCritical);
    },

    open() {
      isOpen = true;
      if (dataFailure) handleError(new BLEDeviceReadError(errorMessages.readSubscriptionError), dataFailure);
      if (earlyKey) hearStatus(earlyKey);
    },

    close() {
      isOpen = false;
      queue.dropAllButStop();
      controlPoint.close();
    },

    async send(type: BLECommandType, value: number, isRepeat: boolean): Promise<boolean> {
      if (capabilities !== DeviceCapabilities.ALL) return sendToReadOnly(type);
      if (!Object.hasOwn(commands, type)) {
        log('Error sending command to device: invalid command.');
        handleError(new BLESendCommandError(errorMessages.invalidCommand));
        return false;
      }
      return queue.add(type, (isWanted) =>
        commands[type](value, isWanted).catch((cause: unknown) => {
          log(`Error sending command to device: ${String(cause)}`);
          // A lost link or a pulled key has been told already, and matters more.
          if (isOpen && isWanted() && !isRepeat) handleError(new BLESendCommandError(errorMessages.sendCommand), cause);
          return false;
        }),
      );
    },
  };
}
