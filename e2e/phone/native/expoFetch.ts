import { Buffer } from 'node:buffer';

import { expoModule, SharedObject, whenKilled } from '../support/nativeHalf';

const { LOCAL_BACKEND } = JSON.parse(process.env.PHONE_APP_CONFIG!).extra.buildConfig;
/** The phone is built for the developer's world, and finds the test's there. */
const BUILT_FOR = new RegExp(`^${LOCAL_BACKEND}(/w/main)?`);

export const network = {
  /** The address of the test's world. Nothing but its backend answers. */
  world: '',
  /** Requests that have no answer yet. */
  open: new Set<AbortController>(),
};

export const worldAddress = (url: string): string => url.replace(BUILT_FOR, network.world);

whenKilled(() => {
  network.open.forEach((request) => request.abort('killed'));
  network.open.clear();
});

const LOOK_EVERY_MS = 50;

/** A backend that answers nobody is busy, not slow: time passes only for a request that it holds back on purpose. */
async function excuseBusyBackend(request: AbortController) {
  for (;;) {
    await outside.wait(LOOK_EVERY_MS);
    if (!network.open.has(request)) return;
    const ping = outside.fetch(`${process.env.E2E_ADDRESS}/`, { method: 'OPTIONS', signal: request.signal });
    await outside.inNoTime(ping).catch(() => {});
  }
}

class NativeResponse extends SharedObject {
  answer = new Response();
  bytes = Buffer.alloc(0);
  get _rawHeaders() {
    return [...this.answer.headers];
  }
  get status() {
    return this.answer.status;
  }
  get statusText() {
    return this.answer.statusText;
  }
  get url() {
    return this.answer.url;
  }
  async text() {
    return this.bytes.toString();
  }
  async arrayBuffer() {
    return new Uint8Array(this.bytes).buffer;
  }
  async startStreaming() {
    return new Uint8Array(this.bytes);
  }
  cancelStreaming() {}
}

class NativeRequest {
  private request = new AbortController();
  private response: NativeResponse;
  constructor(response: NativeResponse) {
    this.response = response;
  }
  async start(url: string, { method, headers }: RequestInit, body: Uint8Array | null) {
    const address = worldAddress(url);
    if (!address.startsWith(`${process.env.E2E_ADDRESS}/`)) throw new Error(`No route to ${url}`);
    const { request, response } = this;
    network.open.add(request);
    void excuseBusyBackend(request);
    try {
      const { signal } = request;
      response.answer = await outside.fetch(address, { method, headers, body: body && Buffer.from(body), signal });
      response.bytes = Buffer.from(await response.answer.arrayBuffer());
    } catch (error) {
      // A killed app hears nothing more.
      if (request.signal.reason === 'killed') await new Promise(() => {});
      throw error;
    } finally {
      network.open.delete(request);
    }
  }
  cancel() {
    this.request.abort();
  }
}

// Node's own would make a text of a file that only has the members of one, and the preset leaves out Expo's additions.
const { default: PhoneFormData } = require('react-native/Libraries/Network/FormData');
globalThis.FormData = jest.requireActual('expo/src/winter/FormData').installFormDataPatch(PhoneFormData);

expoModule('ExpoFetchModule', { NativeRequest, NativeResponse });
