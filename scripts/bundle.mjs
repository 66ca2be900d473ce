// The bundles that a host application loads: Hermes bytecode, and the pictures in each platform's
// own folders.
//   dist/android/index.android.bundle, dist/android/res/
//   dist/ios/main.jsbundle, dist/ios/assets/
import { mkdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { root, run } from './tools.mjs';

const PLATFORMS = {
  android: { file: 'index.android.bundle', assets: 'res' },
  ios: { file: 'main.jsbundle', assets: '' },
};

/** What must not reach a customer's phone. */
const findFaults = async (bundle, map) => {
  const { sources } = JSON.parse(await readFile(map, 'utf8'));
  const strays = sources.filter((source) => /^\/?(sandbox|e2e|scripts)\//.test(source));
  const faults = strays.map((source) => `${source} is in the bundle`);
  if ((await readFile(bundle)).includes(root)) faults.push(`The path ${root} is in the bundle`);
  return faults;
};

const APP = 'index.ts';

export const bundle = async (platform, output, entry = APP) => {
  const { file, assets } = PLATFORMS[platform];
  const directory = join(output, platform);
  await rm(directory, { recursive: true, force: true });
  await mkdir(join(directory, assets), { recursive: true });
  const path = join(directory, file);
  const map = join(output, `${platform}.map`);
  const made = await run(
    'expo',
    [
      ['export:embed', '--platform', platform, '--entry-file', entry],
      ['--bundle-output', path, '--sourcemap-output', map],
      ['--assets-dest', join(directory, assets)],
      ['--dev', 'false', '--minify', 'true', '--bytecode', 'true'],
    ].flat(),
    { CI: '1' },
  );
  if (!made.ok) return { ...made, path };
  const faults = entry === APP ? await findFaults(path, map) : [];
  return { ...made, path, ok: faults.length === 0, output: faults.join('\n') };
};

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  const output = join(root, 'dist');
  for (const platform of Object.keys(PLATFORMS)) {
    const { ok, path, output: said, seconds } = await bundle(platform, output);
    console.log(ok ? `${path.slice(root.length)} (${seconds.toFixed(0)} s)` : said);
    if (!ok) process.exitCode = 1;
  }
}
