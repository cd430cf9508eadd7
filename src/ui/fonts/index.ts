/** Phones carry the faces in the app's own bundle (see the expo-font plugin of app.config.ts). */
export function loadFonts(): void {}
