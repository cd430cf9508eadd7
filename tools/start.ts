import { type ChildProcess, spawn } from 'node:child_process';

const APP = 'http://localhost:8081';

/** The app's package declares no module type, which Node would mention at every start. */
const QUIET = ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON'];

/** `npm start`: the local backend and the app in the browser, ended together. */
const children: ChildProcess[] = [
  spawn('node', [...QUIET, '--watch', '--watch-preserve-output', 'server/main.ts'], { stdio: 'inherit' }),
  spawn('expo', ['start', '--web', '--port', '8081'], { stdio: 'inherit' }),
];

const endAll = () => children.forEach((child) => child.kill());
children.forEach((child) => child.on('exit', endAll));
process.on('SIGINT', endAll);
process.on('SIGTERM', endAll);
// A signal to npm ends the shell between it and us, which doesn't pass it on.
const parent = process.ppid;
setInterval(() => process.ppid === parent || endAll(), 1000).unref();

// The bundler's own lines push the address out of sight, so it comes last.
while (!(await fetch(APP).catch(() => null))?.ok) await new Promise((resolve) => setTimeout(resolve, 500));
console.log(`\nKelvo runs at ${APP}. Press a name in the panel beside the phone to sign in.\n`);
