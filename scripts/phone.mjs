// Starts the phones' bundles without a phone, with the sandbox's host and services, and goes to each
// screen of phone/screens.mjs. So it shows what no other check can: the order in which a release
// build loads its modules, the files that only phones have, what their engine lacks, and what their
// layout hides: a text or button that is cut, under the phone's bars, or too low for a finger.
//   npm run phone -- android [part of a screen's name]...      PHONE_LOG=1 shows the app's console
//     --draw FOLDER      a picture of all that a customer sees on the way, as phones lay it out
//     --size 320x568     of another phone
//     --letters 1.3      with larger letters, as the phone's settings offer them
//     --language th      in another language
import { mkdir, mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { bundleScript } from './bundle.mjs';
import { run } from './tools.mjs';

const WALK = ['--import', './scripts/typescript.mjs', 'scripts/phone/walk.mjs'];
/** The phones' engine interprets. */
const INTERPRETED = ['--no-opt', '--no-maglev', '--no-sparkplug', '--expose-gc'];

/** A walk mostly waits for its screen to rest, so several go side by side. */
const LANES = 3;

export const reachScreens = async (platform, script, names = [], env = {}) => {
  const walks = await Promise.all(
    Array.from({ length: LANES }, (_, lane) =>
      run('node', [...WALK, platform, script, 'screens', ...names], {
        ...env,
        PHONE_LANE: `${lane}/${LANES}`,
      }),
    ),
  );
  const said = new Set(walks.map(({ output }) => output));
  return { ok: walks.every(({ ok }) => ok), output: [...said].join('') };
};

/** Milliseconds of script for each start, until the texts or test ids that it `shows` are drawn. */
export const scriptTimes = async (platform, script, starts) => {
  const given = starts.map((start) => JSON.stringify(start));
  const args = [...INTERPRETED, ...WALK, platform, script, 'time', ...given];
  const { ok, output } = await run('node', args);
  if (!ok) throw new Error(output);
  return JSON.parse(output.trim().split('\n').at(-1));
};

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  const text = { type: 'string' };
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: { draw: text, size: text, letters: text, language: text },
  });
  const [platform = 'android', ...names] = positionals;
  const { draw, size, letters, language } = values;
  if (draw) await mkdir(draw, { recursive: true });
  const env = {
    ...{ PHONE_PICTURES: draw, PHONE_SIZE: size },
    ...{ PHONE_LETTERS: letters, PHONE_LANGUAGE: language },
  };
  const directory = await mkdtemp(join(tmpdir(), 'phone-'));
  try {
    const made = await bundleScript(platform, directory);
    const { ok, output } = made.ok ? await reachScreens(platform, made.script, names, env) : made;
    console.log(output.trim());
    process.exitCode = ok ? 0 : 1;
  } finally {
    await rm(directory, { recursive: true, force: true });
  }
}
