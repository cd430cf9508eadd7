export interface AppAnalyticsPurchase {
  value: number;
  currency: string;
  items: { item_id: string; item_name: string; price: number }[];
}

/** The app stores' own analytics, which advertisements are measured by. */
export interface AppAnalytics {
  /** One answer for storing analytics, storing advertisements, and using the user's data for either. */
  setConsent(granted: boolean): Promise<void>;
  /** Null after a sign-out. */
  setUserId(id: string | null): Promise<void>;
  logEvent(name: string, parameters: Record<string, string>): Promise<void>;
  logPurchase(purchase: AppAnalyticsPurchase): Promise<void>;
}
