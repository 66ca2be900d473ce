/*
 * Runs commands, serves a built site and takes medians for the project's scripts. A command runs
 * in the project's folder, and its promise resolves on failure as well, so callers have to look at
 * `ok`. The server reads from the given directory until its `close` is called.
 */
import { spawn } from 'node:child_process';
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Runs a command to its end and keeps what it says. */
export const run = (command, args, env = {}) =>
  new Promise((done) => {
    const child = spawn(command, args, { cwd: root, env: { ...process.env, ...env } });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (data) => {
        output += data;
      });
    }
    child.on('error', (error) => done({ ok: false, output: String(error) }));
    // 'close' comes after both streams have ended, whereas at 'exit' some output could still be on
    // its way.
    child.on('close', (code) => done({ ok: code === 0, output }));
  });

export const exportWeb = (directory, env = {}) =>
  run('expo', ['export', '--platform', 'web', '--output-dir', directory], { CI: '1', ...env });

const TYPES = {
  '.html': 'text/html',
  '.css': 'text/css',
  '.js': 'text/javascript',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ttf': 'font/ttf',
  '.json': 'application/json',
};

/** Serves an exported web build on a free port, and gives its address. */
export const serveFiles = (directory) =>
  new Promise((ready) => {
    const server = createServer((request, response) => {
      const path = decodeURIComponent(new URL(request.url, 'http://x').pathname);
      const wanted = join(directory, path);
      const isFile =
        wanted.startsWith(directory) && existsSync(wanted) && statSync(wanted).isFile();
      // A folder or an unknown path gets the start page with status 200, not a 404.
      const file = isFile ? wanted : join(directory, 'index.html');
      response.setHeader('content-type', TYPES[extname(file)] ?? 'application/octet-stream');
      createReadStream(file).pipe(response);
    });
    // Port 0 lets the system choose, so the address is known only once the server listens.
    server.listen(0, '127.0.0.1', () =>
      ready({ address: `http://127.0.0.1:${server.address().port}`, close: () => server.close() }),
    );
  });

/**
 * Sorts a copy. Of an even count it takes the upper middle, so 4, 1, 3, 2 gives 3; an empty list
 * gives undefined.
 */
export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
