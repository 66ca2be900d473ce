// Walks the journeys of e2e/ in a browser without a window, several at once.
//   node scripts/journeys.mjs [--dev] [part of a file's name]...
// With --dev against the running development server, else against a fresh web build.
import { globSync } from 'node:fs';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { run as runTests } from 'node:test';
import { pathToFileURL } from 'node:url';
import './typescript.mjs';
import { chromium } from 'playwright-core';
import { browserOptions } from './browser.mjs';
import { exportWeb, root, serveFiles } from './tools.mjs';

const isDev = process.argv.includes('--dev');

const filesOf = (names = []) =>
  globSync('e2e/*.journey.ts', { cwd: root })
    .filter((file) => !names.length || names.some((name) => file.includes(name)))
    .map((file) => join(root, file));

/** Gives the journeys that passed, those that failed, and what went wrong. */
const walk = async (address, files, options) => {
  const browser = await chromium.launchServer(browserOptions());
  const result = { passed: [], failed: [], output: '' };
  try {
    const tests = runTests({
      files,
      cwd: root,
      concurrency: 4,
      execArgv: ['--import', pathToFileURL(join(root, 'scripts/typescript.mjs')).href],
      env: {
        ...process.env,
        BROWSER_ADDRESS: browser.wsEndpoint(),
        APP_ADDRESS: address,
        IS_DEV: isDev ? '1' : '',
      },
      ...options,
    });
    for await (const { type, data } of tests) {
      if (type === 'test:pass') result.passed.push(data);
      if (type === 'test:stderr') result.output += data.message;
      if (type === 'test:fail') {
        result.failed.push(data);
        const { error } = data.details;
        const end = error.signal ?? error.exitCode;
        const reason = end === undefined ? error : `The file's process has ended with ${end}`;
        result.output += `✗ ${data.name}\n  ${error.cause?.stack ?? reason}\n`;
      }
      // An error outside any journey fails the file, and is told nowhere else.
      if (type === 'test:diagnostic' && data.message.startsWith('Error')) {
        result.output += `${data.message}\n`;
      }
    }
  } finally {
    await browser.close();
  }
  return result;
};

/**
 * What failed beside others is walked once more by itself: a machine that does everything at once
 * can outlast any patience. A journey that needed this is named, with its first failure. One in
 * which the app crashed, or asked for what nobody knows, has failed.
 */
const walkTwice = async (address, files) => {
  const { APP_AT_FAULT } = await import('../e2e/waiting.ts');
  const first = await walk(address, files);
  const names = first.failed
    .filter(({ name, details }) => {
      // Of a file that ended early, a second try would walk none of its journeys.
      return !files.includes(name) && !String(details.error.cause?.stack).includes(APP_AT_FAULT);
    })
    .map(({ name }) => name);
  if (!names.length) return first;
  const again = await walk(address, files, {
    testNamePatterns: names.map((name) => new RegExp(`^${RegExp.escape(name)}$`)),
    concurrency: 1,
  });
  const rescued = again.passed.filter(({ name }) => names.includes(name));
  return {
    passed: [...first.passed, ...rescued],
    failed: first.failed.filter(({ name }) => !rescued.some((journey) => journey.name === name)),
    output: `${first.output}\nThe second try:\n${again.output}`,
    warning: rescued.length && `Passed only at the second try:\n${first.output}`,
  };
};

/** With a back end of its own: the developer's starts afresh whenever one of its files is saved. */
const walkAt = async (address, names, walker) => {
  const { startBackend } = await import('../sandbox/backend/server.ts');
  const backend = await startBackend(0);
  try {
    const { passed, failed, ...rest } = await walker(
      `${address}/?port=${backend.address().port}`,
      filesOf(names),
    );
    return { passed: passed.length, failed: failed.length, ...rest };
  } finally {
    backend.close();
    backend.closeAllConnections();
  }
};

/** Builds the app for the browser, and walks. */
export const walkFreshBuild = async (names) => {
  const directory = await mkdtemp(join(tmpdir(), 'web-'));
  const files = await serveFiles(directory);
  try {
    const built = await exportWeb(directory);
    if (!built.ok) return { passed: 0, failed: 1, output: built.output };
    return await walkAt(files.address, names, walkTwice);
  } finally {
    files.close();
    await rm(directory, { recursive: true, force: true });
  }
};

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  const names = process.argv.slice(2).filter((name) => name !== '--dev');
  const { passed, failed, output } = isDev
    ? await walkAt(process.env.APP_ADDRESS ?? 'http://127.0.0.1:8081', names, walk)
    : await walkFreshBuild(names);
  console.log(`${output}${passed} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}
