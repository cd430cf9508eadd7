/** `npm start`, `npm run android` and `npm run ios`: the local backend and the app, ended together. */
import { type ChildProcess, spawn, type StdioOptions } from 'node:child_process';
import { resolve } from 'node:path';

import { forwardPort } from './forwardPort.ts';
import { claimPorts, PORT_RANGE } from './freePort.ts';

const APP_PORT = 8081;
const BACKEND_PORT = 4100;
/** The same whatever port is free today: one's own accounts are in there. */
const DATA = resolve(import.meta.dirname, '../server/.data', String(BACKEND_PORT));
/** Whoever holds a port may never answer. */
const PATIENCE_MS = 1500;

/** The app's package declares no module type, which Node would mention at every start. */
const QUIET = ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON'];

const words = process.argv.slice(2);
const system = words[0] === 'android' || words[0] === 'ios' ? words.shift() : undefined;

const ask = (address: string) => fetch(address, { signal: AbortSignal.timeout(PATIENCE_MS) }).catch(() => null);
const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));

const children: ChildProcess[] = [];
const endAll = () => children.forEach((child) => child.kill());

function start(command: string, args: string[], settings: object = {}, stdio: StdioOptions = 'inherit') {
  const child = spawn(command, args, { stdio, env: { ...process.env, ...settings } });
  children.push(child);
  child.on('exit', (code) => {
    process.exitCode ||= code ?? 0;
    endAll();
  });
  return child;
}

/** The backend that serves this checkout already, and where its app is. Another checkout's has its own data. */
async function findRunning() {
  const ports = Array.from({ length: PORT_RANGE }, (_, index) => BACKEND_PORT + index);
  const found = await Promise.all(
    ports.map(async (port) => {
      const answer = await ask(`http://localhost:${port}/dev/worlds`);
      const { folder, app } = answer?.ok ? await answer.json().catch(() => ({})) : {};
      return folder === DATA ? [{ port, app: String(app) }] : [];
    }),
  );
  return found.flat()[0];
}

/**
 * Starts the backend on free ports and waits until it answers. It tells by itself why it can't; later on it starts again
 * with the next change.
 */
async function startBackend() {
  const { ports, release } = await claimPorts(APP_PORT, BACKEND_PORT);
  const [appPort, port] = ports;
  const app = `http://localhost:${appPort}`;
  const options = ['--port', String(port), '--data', DATA, '--app', app];
  const watch = ['--watch', '--watch-preserve-output'];
  const backend = start('node', [...QUIET, ...watch, 'server/main.ts', ...options], {}, [0, 1, 2, 'ipc']);
  const word = await new Promise((done) => {
    backend.on('message', (message) => (message === 'ready' || message === 'failed') && done(message));
    backend.on('exit', done);
  });
  if (word !== 'ready') {
    if (word === 'failed') process.exitCode = 1;
    endAll();
    process.exit();
  }
  await release();
  return { port, app };
}

// A signal to npm ends the shell between it and us, which doesn't pass it on.
const parent = process.ppid;
setInterval(() => process.ppid === parent || endAll(), 1000).unref();

const running = await findRunning();
if (running && !system) {
  console.log(`\nKelvo runs already at ${running.app}\n`);
  process.exit();
}
// A phone may join the browser, or another phone.
if (running)
  console.log('The local backend runs already. A real phone reaches it only if it was given KELVO_HOST too.');

// Not sooner: without children, a signal ends us by itself.
process.on('SIGINT', endAll);
process.on('SIGTERM', endAll);

const { port: backendPort, app } = running ?? (await startBackend());
const appPort = new URL(app).port;

const host = process.env.KELVO_HOST;
const settings = { KELVO_PORT: String(backendPort) };
if (system) {
  const port = words.includes('--no-bundler') ? [] : ['--port', appPort];
  start('expo', [`run:${system}`, ...port, ...words], {
    ...settings,
    ...(host && { REACT_NATIVE_PACKAGER_HOSTNAME: host }),
  });
  if (system === 'android') forwardPort(backendPort);
} else {
  // Whoever reaches the bundler reads this folder, so only a real phone that may join opens it to the network.
  start('expo', ['start', '--web', '--port', appPort, ...(host ? [] : ['--localhost'])], {
    ...settings,
    // An Android emulator may join as well. It calls this machine 10.0.2.2, which "--localhost" refuses without this.
    REACT_NATIVE_PACKAGER_HOSTNAME: 'localhost',
    // The panel beside the phone steers the backend, which allows that at "localhost" only.
    KELVO_HOST: '',
    // Newer packages are for whoever maintains them, not for whoever tries the app.
    EXPO_NO_DEPENDENCY_VALIDATION: '1',
  });
  // The bundler's own lines push the address out of sight, so it comes last.
  while (process.exitCode === undefined && !(await ask(app))?.ok) await wait(500);
  if (process.exitCode === undefined)
    console.log(`\nKelvo runs at ${app}. Press a name in the panel beside the phone to sign in.\n`);
}
