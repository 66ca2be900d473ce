// Everything it takes to see the app: the sandbox, the development server, and the browser.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { root } from './tools.mjs';

/**
 * Listens for a moment to find out. The answer waits until the probe has closed, or the server
 * that is started next would find the port taken by it.
 */
const isFree = (port) =>
  new Promise((done) => {
    const probe = createServer();
    probe.once('error', () => done(false));
    probe.listen(port, () => probe.close(() => done(true)));
  });

/**
 * Goes up one by one: if 4010 and 4011 are taken, it gives 4012.
 */
const firstFree = async (port) => ((await isFree(port)) ? port : firstFree(port + 1));

const backendPort = await firstFree(4010);
const appPort = await firstFree(8081);

const children = [
  spawn(
    'node',
    ['--watch', '--watch-preserve-output', 'scripts/backend.mjs', String(backendPort)],
    {
      cwd: root,
      stdio: ['ignore', 'ignore', 'inherit'],
    },
  ),
  // The page has to be opened with the sandbox's port: not by the development server.
  spawn('expo', ['start', '--web', '--port', String(appPort)], {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, BROWSER: 'none' },
  }),
];
const stop = () => {
  for (const child of children) child.kill();
  process.exit();
};
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
// When the development server ends by itself, the sandbox has to be stopped too, since `--watch`
// would keep it running.
children[1].on('exit', stop);

const query = backendPort === 4010 ? '' : `?port=${backendPort}`;
const address = `http://localhost:${appPort}/${query}`;

/**
 * Gives the page's text, or false while the server refuses connections or answers with an error;
 * the loop below then asks again after 300 ms.
 */
const loadPage = () =>
  fetch(address)
    .then((answer) => answer.ok && answer.text())
    .catch(() => false);
let page = await loadPage();
while (!page) {
  await new Promise((done) => setTimeout(done, 300));
  page = await loadPage();
}

// Until its script is built, the page stays white.
console.log('\nBuilding the app. This takes a minute or two the first time.\n');
/**
 * Asking for the page's script makes the development server build it, so the browser is opened
 * only after that.
 */
const [, script = ''] = /<script src="([^"]+)"/.exec(page) ?? [];
await fetch(new URL(script, address)).catch(() => {});

console.log(
  `\nThe app: ${address}\nThe parts of its interface: http://localhost:${appPort}/?gallery\n`,
);
const openers = { darwin: 'open', win32: 'explorer' };
const opener = openers[process.platform] ?? (process.env.DISPLAY && 'xdg-open');
// Without this listener, a system that lacks the opener would end the whole script with an
// unhandled error.
if (opener) spawn(opener, [address], { stdio: 'ignore', detached: true }).on('error', () => {});
