// Starts the project's commands: node scripts/run.mjs start|check|journeys|phone|bundle|bench
// This file alone runs before anything is installed, and on older versions of Node.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const tools = join(root, 'node_modules', '.bin');
const node = join(tools, process.platform === 'win32' ? 'node.cmd' : 'node');

const readPackages = (file) => {
  // A file that is missing or broken counts as an empty list, so before the first installation the
  // check fails instead of throwing.
  try {
    return JSON.parse(readFileSync(join(root, file), 'utf8')).packages;
  } catch {
    return {};
  }
};

const isComplete = () => {
  if (!existsSync(node)) return false;
  const installed = readPackages('node_modules/.package-lock.json');
  // The project's own entry has an empty path and is passed over. Optional packages may be absent,
  // as some are for other systems; the rest need exactly the locked version.
  return Object.entries(readPackages('package-lock.json')).every(
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  );
};

/**
 * The caller's environment comes after the Expo settings and can override them, but `PATH` comes
 * last, so the project's own tools are found first. A command that was killed or didn't start has
 * no status and counts as 1.
 */
const run = (command, args) =>
  spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
    env: {
      EXPO_NO_TELEMETRY: '1',
      EXPO_OFFLINE: '1',
      ...process.env,
      PATH: `${tools}${delimiter}${process.env.PATH}`,
    },
  }).status ?? 1;

if (!isComplete()) {
  console.log('Installing what is missing. This takes a few minutes the first time.');
  const status = run('npm', [
    existsSync(node) ? 'install' : 'ci',
    '--no-audit',
    '--loglevel=error',
  ]);
  if (status) process.exit(status);
}
const [command, ...rest] = process.argv.slice(2);
process.exit(run(node, [join('scripts', `${command}.mjs`), ...rest]));
