import { expoModule } from '../support/nativeHalf';

/** The pictures that were copied into the phone's library. */
export const library: string[] = [];

class Asset {
  static async create(path: string) {
    library.push(path);
    return new Asset();
  }
}

class Unused {}

expoModule('ExpoMediaLibraryNext', { Asset, Album: Unused, Query: Unused });
