// Checks everything: types, lint, unit tests, journeys in a browser, and the phones' bundles, which
// also have to reach their screens.
// With --changed only types, lint, and the unit tests that uncommitted changes can touch, in the
// changed modules; with --changed COMMIT also those of the changes since then.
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

// All at once, the machine is several times slower.
const ALL_TESTS = ['--testTimeout=180000'];
/** No test names them, and every test goes through them. */
const UNDER_ALL_TESTS = /^(package-lock\.json|(babel|jest)\.config\.js|scripts\/jest\..*)$/;
const MODULE = /^(app|portal|user_profile|(general|maritime|whole_vehicle)_module)\//;

/**
 * Through the sandbox nearly every test can touch nearly every file. A change inside modules is
 * tried by their own tests; what all of them stand on, by every test that it can touch.
 */
const testsOfChanges = async () => {
  const { output: changed } = await run('git', ['diff', '--name-only', since ?? 'HEAD']);
  const { output: added } = await run('git', ['ls-files', '--others', '--exclude-standard']);
  const files = `${changed}${added}`
    .split('\n')
    .filter((file) => /\.([jt]sx?|json)$/.test(file) && !file.startsWith('e2e/'));
  if (files.some((file) => UNDER_ALL_TESTS.test(file))) return ALL_TESTS;
  const modules = [...new Set(files.map((file) => MODULE.exec(file)?.[0]))];
  const args = [since ? `--changedSince=${since}` : '--onlyChanged', '--passWithNoTests'];
  if (!modules.length || modules.includes(undefined)) return args;
  const others = `<rootDir>/(?!${modules.join('|')})`;
  return [...args, '--testPathIgnorePatterns', others, '/node_modules/'];
};

const unitTests = async () => {
  const file = join(output, 'jest.json');
  const args = ['--json', `--outputFile=${file}`, '--silent'];
  args.push(...(isQuick ? await testsOfChanges() : ALL_TESTS));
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
