export interface RunNotification {
  title: string;
  text: string;
}

interface LiveFigures {
  /** From 0, in decimal. */
  currentStepIndex: string;
  distance: string;
  movingTime: string;
  avgPace: string;
  lapDistance: string;
  lapMovingTime: string;
  lapPace: string;
  /**
   * While the run's moving time counts: when it would have read zero. A live activity is redrawn every 5 to 15 seconds at
   * best, so the system counts on by itself.
   */
  countsFrom?: number;
  /** The same for the lap's. */
  lapCountsFrom?: number;
  /** Both stop there, should the app have died meanwhile. */
  countsUntil?: number;
}

export interface LiveActivityStart extends LiveFigures {
  title: string;
  /** JSON text of a list of `LiveStep`. */
  steps: string;
}

export interface LiveActivityUpdate extends LiveFigures {
  /** Whole percent. */
  currentStepProgress: string;
  /** The repetition that the step belongs to, or the empty text. */
  lapSet: string;
  autoPaused: boolean;
}

export interface LiveStep {
  color: string;
  description: string;
}

/** The words around the figures: a live activity is drawn outside the app, which has no text table. */
export interface LiveLabels {
  distance: string;
  time: string;
  average: string;
  lap: string;
  autoPaused: string;
}

/** Android: a notification whose service keeps the app alive, and its fixes coming. */
export interface ForegroundService {
  /** Only works while the app is in front. A service that runs already keeps its texts. Colour as "#405269". */
  start(notification: RunNotification, colour: string): Promise<void>;
  /** Does nothing without a service. */
  update(notification: RunNotification): Promise<void>;
  stop(): Promise<void>;
}

/** iOS: cards on the lock screen. They outlive the app. */
export interface LiveActivities {
  /** Answers the new one's id. */
  start(texts: LiveActivityStart, labels: LiveLabels): Promise<string>;
  update(id: string, texts: LiveActivityUpdate): Promise<void>;
  end(id: string): Promise<void>;
  list(): Promise<{ id: string }[]>;
}

/** How a run shows outside the app. Each system has one of the two. */
export interface RunStatus {
  readonly service: ForegroundService | null;
  readonly liveActivities: LiveActivities | null;
}
