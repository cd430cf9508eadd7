export interface AdvertisedPurchase {
  amount: number;
  currency: string;
  items: number;
  contentType: string;
  description: string;
}

/** Tells the advertising network what came of its advertisements. */
export interface Advertising {
  /** Answers whether tracking is on now. */
  allowTracking(allowed: boolean): Promise<boolean>;
  start(): void;
  /** Null after a sign-out. */
  setUser(id: string | null): void;
  logRegistration(method: string): void;
  logPurchase(purchase: AdvertisedPurchase): void;
}
