// Checks everything: types, lint, unit tests, journeys in a browser, and the phones' bundles, which
// also have to start.
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser } from './browser.mjs';
import { bundle } from './bundle.mjs';
import { walkFreshBuild } from './journeys.mjs';
import { startPhone } from './phone.mjs';
import { run } from './tools.mjs';

const output = await mkdtemp(join(tmpdir(), 'check-'));
const single = ({ ok, output }) => ({ passed: ok ? 1 : 0, failed: ok ? 0 : 1, output });

const unitTests = async () => {
  const file = join(output, 'jest.json');
  const ran = await run('jest', ['--json', `--outputFile=${file}`, '--silent'], { CI: '1' });
  const report = await readFile(file, 'utf8').then(JSON.parse, () => undefined);
  if (!report) return single({ ok: false, output: ran.output });
  const { numPassedTests: passed, numFailedTests, numRuntimeErrorTestSuites: broken } = report;
  const failed = numFailedTests + broken;
  const faults = report.testResults.map(({ message }) => message).join('\n');
  return { passed, failed: failed || (ran.ok ? 0 : 1), output: faults || ran.output };
};

const STEPS = {
  Types: async () => single(await run('tsc', ['--noEmit'])),
  Lint: async () => single(await run('biome', ['check', '.'])),
  'Unit tests': unitTests,
  Journeys: () => walkFreshBuild(),
  'Android bundle': async () => single(await bundle('android', output)),
  'iOS bundle': async () => single(await bundle('ios', output)),
  'Android start': async () => single(await startPhone('android')),
  'iOS start': async () => single(await startPhone('ios')),
};

const total = { passed: 0, failed: 0 };

const take = async (name) => {
  const started = Date.now();
  const { passed, failed, output } = await STEPS[name]().catch((error) =>
    single({ ok: false, output: error.stack }),
  );
  total.passed += passed;
  total.failed += failed;
  const seconds = ((Date.now() - started) / 1000).toFixed(0);
  if (failed) console.log(`\n${output.trim()}\n`);
  console.log(`${failed ? '✗' : '✓'} ${name}: ${passed} passed, ${failed} failed (${seconds} s)`);
};

/** Side by side, but no two steps of the same kind: each of them fills the machine by itself. */
const inTurn = async (...names) => {
  for (const name of names) await take(name);
};

try {
  findBrowser();
  await Promise.all([
    inTurn('Types', 'Lint', 'Unit tests'),
    inTurn('Journeys'),
    inTurn('Android bundle', 'Android start', 'iOS bundle', 'iOS start'),
  ]);
} finally {
  await rm(output, { recursive: true, force: true });
}
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);
