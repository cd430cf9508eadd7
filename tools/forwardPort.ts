import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';

const PERIOD_MS = 2000;

/** Android Studio doesn't put its tools on the path. */
function findAdb(): string {
  const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
  const kits = [ANDROID_HOME, ANDROID_SDK_ROOT, join(homedir(), 'Library/Android/sdk'), join(homedir(), 'Android/Sdk')];
  return kits.flatMap((kit) => (kit ? join(kit, 'platform-tools/adb') : [])).find(existsSync) ?? 'adb';
}

/**
 * Makes this port of every Android emulator and connected phone lead to this machine. It keeps looking: an emulator
 * starts only with the build, and a phone forgets the port when its cable is pulled.
 */
export function forwardPort(port: number): void {
  const path = findAdb();
  const adb = async (...args: string[]) => (await promisify(execFile)(path, args, { timeout: 10_000 })).stdout;
  let forwarded: string[] = [];
  let lastFailure = '';

  async function look() {
    try {
      const phones = (await adb('devices')).match(/^\S+(?=\s+device\s*$)/gm) ?? [];
      for (const phone of phones) {
        if (!forwarded.includes(phone)) await adb('-s', phone, 'reverse', `tcp:${port}`, `tcp:${port}`);
      }
      forwarded = phones;
    } catch (error) {
      const { message } = error as Error;
      if (message !== lastFailure) console.error(`Android can't reach the local backend yet: ${message}`);
      lastFailure = message;
    }
    setTimeout(look, PERIOD_MS).unref();
  }

  void look();
}
