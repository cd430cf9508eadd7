import { expoModule, whenErased } from '../support/nativeHalf';

const LARGEST_STATE_BYTES = 4096;

/** Like the system's, they outlive the app, and those that the system has ended show on. */
export const liveActivities: LiveActivity[] = [];
whenErased(() => liveActivities.splice(0));

let lastId = 0;

class LiveActivity {
  id = `activity-${++lastId}`;
  props: Record<string, unknown> = {};
  isEnded = false;
  /** The code that draws it, as a text. */
  layout = '';
  getId() {
    return this.id;
  }
  show(props: string) {
    if (JSON.stringify({ props }).length > LARGEST_STATE_BYTES) throw new Error('The payload is too large');
    this.props = JSON.parse(props);
  }
  async update(props: string) {
    this.show(props);
  }
  async end(dismissal?: string) {
    if (!liveActivities.includes(this)) throw new Error('Live activity not found');
    if (dismissal === 'immediate') liveActivities.splice(liveActivities.indexOf(this), 1);
  }
}

expoModule('ExpoWidgets', {
  LiveActivityFactory: function (_name: string, layout: string) {
    return {
      start(props: string) {
        const activity = Object.assign(new LiveActivity(), { layout });
        activity.show(props);
        liveActivities.push(activity);
        return activity;
      },
      getInstances: () => liveActivities.filter(({ isEnded }) => !isEnded),
    };
  },
});
