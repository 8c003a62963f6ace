import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { expoEnvironment, installPackages, root } from './tools.mjs';

installPackages();

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });

async function freePort(from) {
  let port = from;
  while (!(await isFree(port))) port += 1;
  return port;
}

const appPort = await freePort(8081);
const sandboxPort = await freePort(8100);
const children = [];

/** Without `npx` in between, which would keep the signal to end for itself. */
const start = (args, env) => {
  const child = spawn(process.execPath, args, {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  children.push(child);
  child.on('exit', (code) => stop(code ?? 0));
  return child;
};

let isStopping = false;
function stop(code) {
  if (isStopping) return;
  isStopping = true;
  for (const child of children) child.kill('SIGTERM');
  process.exitCode = code;
}
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

const sandbox = start(['--import', 'tsx', 'sandbox/start.ts'], { SANDBOX_PORT: String(sandboxPort) });
const app = start(['node_modules/expo/bin/cli', 'start', '--web', '--port', String(appPort)], {
  ...expoEnvironment,
  BROWSER: 'none',
  KELVO_ENV_TYPE: 'localhost',
  KELVO_IS_DEV: '1',
  // One of the local platform's own accounts, for the developer menu.
  KELVO_DEV_USERNAME: 'anna@example.fr',
  KELVO_DEV_PASSWORD: 'Secret123!',
  KELVO_URL_LOCALHOST: `http://localhost:${sandboxPort}`,
});

// Until both answer, their words wait: the address and the demo accounts shall be the last thing said.
let greeting = '';
const greet = (text) => {
  greeting += text;
};
sandbox.stdout.on('data', greet);
app.stdout.on('data', (text) => {
  if (greeting === null || !String(text).includes(`http://localhost:${appPort}`)) return;
  console.log(`\n${greeting}\nKelvo is at http://localhost:${appPort}\n`);
  greeting = null;
  sandbox.stdout.off('data', greet);
  sandbox.stdout.pipe(process.stdout);
  app.stdout.pipe(process.stdout);
});
