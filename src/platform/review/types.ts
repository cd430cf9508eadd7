/** The store's own question for a rating, shown over the app. */
export interface Review {
  isAvailable(): Promise<boolean>;
  /** The system doesn't tell whether it has shown the question, nor what the runner answered. */
  ask(): Promise<void>;
}
