import { Buffer } from 'node:buffer';

import { expoModule, whenErased } from '../support/nativeHalf';
import { worldAddress } from './expoFetch';

/** The phone's files, by their addresses. */
export const disk = new Map<string, Buffer>();
whenErased(() => disk.clear());

class Place {
  readonly uri: string;
  constructor(uri: string) {
    this.uri = uri;
  }
  validatePath() {}
}

class FileSystemFile extends Place {
  get exists() {
    return disk.has(this.uri);
  }
  async base64() {
    return disk.get(this.uri)!.toString('base64');
  }
  async bytes() {
    return new Uint8Array(disk.get(this.uri)!);
  }
  async move(target: Place) {
    disk.set(target.uri, disk.get(this.uri)!);
    disk.delete(this.uri);
  }
  delete() {
    if (!disk.delete(this.uri)) throw new Error('The file does not exist');
  }
}

class Unused {}

expoModule('FileSystem', {
  documentDirectory: 'file:///documents/',
  cacheDirectory: 'file:///cache/',
  FileSystemFile,
  FileSystemDirectory: Place,
  FileSystemUploadTask: Unused,
  FileSystemDownloadTask: Unused,
  FileSystemWatcher: Unused,
  async downloadFileAsync(url: string, { uri }: Place) {
    const response = await outside.inNoTime(outside.fetch(worldAddress(url)));
    if (!response.ok) throw new Error(`Unable to download a file: ${response.status}`);
    disk.set(uri, Buffer.from(await response.arrayBuffer()));
    return uri;
  },
});
