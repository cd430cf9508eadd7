export interface PhotoOptions {
  /** The runner picks a square part of the picture; "round" shows it as the circle that it will be seen in. */
  crop?: 'square' | 'round';
  /** In pixels. Larger pictures are scaled down to it. */
  longestSide: number;
  /** How much of the picture's detail is kept, from 0 to 1. All of it, unless set. */
  quality?: number;
}

/** A JPEG file of the app's own. `files` reads, uploads and deletes it. */
export interface Photo {
  /** Can be shown as a picture. */
  path: string;
  width: number;
  height: number;
  mime: 'image/jpeg';
  /** What the library calls it, where it tells. */
  fileName?: string;
}

/** The phone's photo library and its camera. Asking for the permission is left to the caller. */
export interface Photos {
  /** In the order in which the runner picked them; none if the picker was closed. Several can't be cropped. */
  pick(options: PhotoOptions & { severalAtOnce?: boolean }): Promise<Photo[]>;
  /** Null if the camera was closed. */
  take(options: PhotoOptions & { withFrontCamera?: boolean }): Promise<Photo | null>;
  /** In pixels. Rejects what is no picture. */
  sizeOf(path: string): Promise<{ width: number; height: number }>;
  /** Copies a picture file of the app's into the library. */
  save(path: string): Promise<void>;
}
