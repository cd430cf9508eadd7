import { Image } from 'expo-image';

/** Forgets all pictures that were loaded from the network, and the map of wherever the runner has been. */
export async function clearPictureCache(): Promise<void> {
  // The map is heavy to load, and few starts of the app end in a sign-out.
  const { OfflineManager } = await import('@maplibre/maplibre-react-native');
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache(), OfflineManager.clearAmbientCache()]);
}
