// Checks everything: types, lint, unit tests, journeys in a browser, and the phones' bundles, which
// also have to reach their screens.
// With --changed only types, lint, and the unit tests that uncommitted changes can touch; with
// --changed COMMIT also those of the changes since then.
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser } from './browser.mjs';
import { bundle } from './bundle.mjs';
import { walkFreshBuild } from './journeys.mjs';
import { reachScreens } from './phone.mjs';
import { run } from './tools.mjs';

const [mode, since] = process.argv.slice(2);
const isQuick = mode === '--changed';
const output = await mkdtemp(join(tmpdir(), 'check-'));
const single = ({ ok, output }) => ({ passed: ok ? 1 : 0, failed: ok ? 0 : 1, output });

const unitTests = async () => {
  const file = join(output, 'jest.json');
  const args = ['--json', `--outputFile=${file}`, '--silent'];
  if (isQuick) args.push(since ? `--changedSince=${since}` : '--onlyChanged', '--passWithNoTests');
  const ran = await run('jest', args, { CI: '1' });
  const report = await readFile(file, 'utf8').then(JSON.parse, () => undefined);
  if (!report) return single({ ok: false, output: ran.output });
  const { numPassedTests: passed, numFailedTests, numRuntimeErrorTestSuites: broken } = report;
  const failed = numFailedTests + broken;
  const faults = report.testResults.map(({ message }) => message).join('\n');
  return { passed, failed: failed || (ran.ok ? 0 : 1), output: faults || ran.output };
};

/** The script that is started is the one that the shipped bytecode is compiled from. */
const phone = async (platform) => {
  const made = await bundle(platform, output);
  return single(made.ok ? await reachScreens(platform, made.script) : made);
};

const STEPS = {
  Types: async () => single(await run('tsc', ['--noEmit'])),
  Lint: async () => single(await run('biome', ['check', '.'])),
  'Unit tests': unitTests,
  Journeys: () => walkFreshBuild(),
  Android: () => phone('android'),
  iOS: () => phone('ios'),
};

const total = { passed: 0, failed: 0 };

const take = async (name) => {
  const started = Date.now();
  const { passed, failed, output, warning } = await STEPS[name]().catch((error) =>
    single({ ok: false, output: error.stack }),
  );
  total.passed += passed;
  total.failed += failed;
  const seconds = ((Date.now() - started) / 1000).toFixed(0);
  if (failed || warning) console.log(`\n${(failed ? output : warning).trim()}\n`);
  console.log(`${failed ? '✗' : '✓'} ${name}: ${passed} passed, ${failed} failed (${seconds} s)`);
};

/** Side by side, but no two steps of the same kind: each of them fills the machine by itself. */
const inTurn = async (...names) => {
  for (const name of names) await take(name);
};

try {
  if (!isQuick) findBrowser();
  const slow = isQuick ? [] : [inTurn('Journeys'), inTurn('Android', 'iOS')];
  await Promise.all([inTurn('Types', 'Lint', 'Unit tests'), ...slow]);
} finally {
  await rm(output, { recursive: true, force: true });
}
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);
