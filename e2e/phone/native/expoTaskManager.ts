import { expoModule } from '../support/nativeHalf';

const TASK_EVENT = 'TaskManager.executeTask';

const running = new Map<string, () => void>();
let lastEvent = 0;

const taskManager = expoModule('ExpoTaskManager', {
  EVENT_NAME: TASK_EVENT,
  notifyTaskFinishedAsync: async (_name, { eventId }) => running.get(eventId)?.(),
});

/** Runs a task that the app has defined to its end, as the system does for a message or a location. */
export const runTask = (taskName: string, data: object, error: object | null = null): Promise<void> =>
  new Promise((resolve) => {
    const eventId = String(++lastEvent);
    running.set(eventId, resolve);
    taskManager.emit(TASK_EVENT, { data, error, executionInfo: { eventId, taskName } });
  });
