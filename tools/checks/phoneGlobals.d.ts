// For tsconfig.phone.json. What the phones' engine and Expo have beyond React Native's own declarations:
declare function atob(text: string): string;
declare function btoa(text: string): string;
declare function structuredClone<T>(value: T): T;

// What code for all platforms may look for:
/* eslint-disable no-var */
declare var location: { href: string; search: string } | undefined;
declare var history: { state: unknown; replaceState(state: unknown, unused: string, url: string): void } | undefined;
