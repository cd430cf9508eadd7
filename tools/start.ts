/** `npm start`, `npm run android` and `npm run ios`: the local backend and the app, ended together. */
import { type ChildProcess, spawn } from 'node:child_process';

import { forwardPort } from './forwardPort.ts';

const APP = 'http://localhost:8081';
const BACKEND_PORT = 4100;

/** The app's package declares no module type, which Node would mention at every start. */
const QUIET = ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON'];

const words = process.argv.slice(2);
const system = words[0] === 'android' || words[0] === 'ios' ? words.shift() : undefined;

const ask = (address: string) => fetch(address).catch(() => null);

const children: ChildProcess[] = [];
const endAll = () => children.forEach((child) => child.kill());

function start(command: string, args: string[], settings: object = {}) {
  const child = spawn(command, args, { stdio: 'inherit', env: { ...process.env, ...settings } });
  children.push(child);
  child.on('exit', (code) => {
    process.exitCode ||= code ?? 0;
    endAll();
  });
}

// A phone may join the browser, or another phone.
const joins = system && (await ask(`http://localhost:${BACKEND_PORT}`));
if (joins) console.log('The local backend runs already. A real phone reaches it only if it was given KELVO_HOST too.');
else start('node', [...QUIET, '--watch', '--watch-preserve-output', 'server/main.ts']);

process.on('SIGINT', endAll);
process.on('SIGTERM', endAll);
// A signal to npm ends the shell between it and us, which doesn't pass it on.
const parent = process.ppid;
setInterval(() => process.ppid === parent || endAll(), 1000).unref();

if (system) {
  const host = process.env.KELVO_HOST;
  start('expo', [`run:${system}`, ...words], host ? { REACT_NATIVE_PACKAGER_HOSTNAME: host } : {});
  if (system === 'android') forwardPort(BACKEND_PORT);
} else {
  // The panel beside the phone steers the backend, which allows that at "localhost" only.
  start('expo', ['start', '--web', '--port', '8081'], { KELVO_HOST: '' });
  // The bundler's own lines push the address out of sight, so it comes last.
  while (!(await ask(APP))?.ok) {
    if (process.exitCode !== undefined) process.exit();
    await new Promise((resolve) => setTimeout(resolve, 500));
  }
  console.log(`\nKelvo runs at ${APP}. Press a name in the panel beside the phone to sign in.\n`);
}
