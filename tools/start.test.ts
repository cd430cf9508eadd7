import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { chmodSync, copyFileSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, type Server } from 'node:net';
import { tmpdir } from 'node:os';
import { delimiter, join, resolve } from 'node:path';

const folder = mkdtempSync(join(tmpdir(), 'checkouts-'));
const running: ChildProcess[] = [];
const holders: Server[] = [];

/** Stands in for the bundler: serves something, and tells whose backend the app would talk to. */
const BUNDLER = `#!/usr/bin/env node
const port = process.argv[process.argv.indexOf('--port') + 1];
require('node:http').createServer((_, answer) => answer.end('app')).listen(port);
fetch('http://localhost:' + process.env.KELVO_PORT + '/dev/worlds')
  .then((answer) => answer.text())
  .then((text) => console.log('backend ' + text));
`;

/** As much of a checkout as its start needs. */
function makeCheckout(name: string): string {
  const checkout = join(folder, name);
  for (const part of ['tools', 'server', 'bin']) mkdirSync(join(checkout, part), { recursive: true });
  for (const tool of ['start', 'freePort', 'forwardPort'])
    copyFileSync(join('tools', `${tool}.ts`), join(checkout, 'tools', `${tool}.ts`));
  writeFileSync(join(checkout, 'package.json'), '{ "type": "module" }');
  writeFileSync(join(checkout, 'server/main.ts'), `import ${JSON.stringify(resolve('server/main.ts'))};`);
  writeFileSync(join(checkout, 'bin/package.json'), '{ "type": "commonjs" }');
  writeFileSync(join(checkout, 'bin/expo'), BUNDLER);
  chmodSync(join(checkout, 'bin/expo'), 0o755);
  return checkout;
}

function launch(checkout: string) {
  const PATH = [join(checkout, 'bin'), process.env.PATH].join(delimiter);
  const child = spawn('node', ['tools/start.ts'], { cwd: checkout, env: { ...process.env, PATH } });
  running.push(child);
  return child;
}

/** What a start says until it ends or the app runs. */
async function start(checkout: string) {
  const child = launch(checkout);
  let said = '';
  const hasEnded = once(child, 'close');
  const runs = new Promise((done) => {
    const hear = (text: Buffer) => {
      said += text;
      if (/Kelvo runs at/.test(said) && /backend {/.test(said)) done(undefined);
    };
    child.stdout.on('data', hear);
    child.stderr.on('data', hear);
  });
  await Promise.race([hasEnded, runs]);
  return { said, code: child.exitCode, app: /Kelvo runs.* at (http:\/\/localhost:\d+)/.exec(said)?.[1] };
}

afterAll(async () => {
  holders.forEach((holder) => holder.close());
  const ends = running.map((child) => child.exitCode ?? child.signalCode ?? once(child, 'close'));
  running.forEach((child) => child.kill());
  await Promise.all(ends);
  rmSync(folder, { recursive: true, force: true });
});

test('checkouts start side by side past taken ports, each with its own backend; one whose data is damaged says so', async () => {
  // One of each kind of address, and neither ever answers. Where others hold the port already, that does as well.
  for (const [port, host] of [
    [8081, '::1'],
    [4101, '127.0.0.1'],
  ] as const)
    holders.push(
      createServer()
        .on('error', () => {})
        .listen(port, host),
    );

  const checkouts = ['one', 'other', 'damaged'].map(makeCheckout);
  const data = checkouts.map((checkout) => join(checkout, 'server/.data/4100'));
  mkdirSync(data[2]!, { recursive: true });
  writeFileSync(join(data[2]!, 'keys.json'), '{"publicKey":"-----BEG');

  const [one, other, damaged] = await Promise.all(checkouts.map(start));
  expect(JSON.parse(/backend (.*)/.exec(one!.said)![1]!)).toEqual({ folder: data[0], app: one!.app });
  expect(JSON.parse(/backend (.*)/.exec(other!.said)![1]!)).toEqual({ folder: data[1], app: other!.app });
  expect(one!.app).not.toBe(other!.app);
  expect(damaged!.said.trim()).toBe(`${data[2]}/keys.json is damaged: delete it, start again, and sign in anew.`);
  expect(damaged!.code).toBe(1);

  const again = await start(checkouts[0]!);
  expect(again.said.trim()).toBe(`Kelvo runs already at ${one!.app}`);
});

test('Ctrl-C ends a start whose backend doesn’t answer yet', async () => {
  const checkout = makeCheckout('slow');
  writeFileSync(join(checkout, 'server/main.ts'), 'console.log("Starting"); setInterval(() => {}, 1000);');
  const child = launch(checkout);
  await once(child.stdout, 'data');
  child.kill('SIGINT');
  await once(child, 'close');
});
