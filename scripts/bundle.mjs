// The bundles that a host application loads: Hermes bytecode, and the pictures in each platform's
// own folders.
//   dist/android/index.android.bundle, dist/android/res/
//   dist/ios/main.jsbundle, dist/ios/assets/
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { buildHermesBundleAsync } from '@expo/metro-config/build/serializer/exportHermes.js';
import settingsFile from '../deployment/file.js';
import { findMistakes } from '../deployment/mistakes.js';
import { root, run } from './tools.mjs';

const PLATFORMS = {
  android: { file: 'index.android.bundle', assets: 'res' },
  ios: { file: 'main.jsbundle', assets: '' },
};

const STRAY = /^\/?(sandbox|e2e|scripts)\/|@sentry(-internal)?\/(replay|feedback)/;
/** Types, Jest and the browser accept these. The phones' engine doesn't have them. */
const NOT_IN_HERMES = /\btoSorted\b|\bArray\.fromAsync\b/;

/** The files in a bundle, each with its text. */
const sourcesOf = (sourceMap) => {
  const whole = JSON.parse(sourceMap);
  return (whole.sections?.map(({ map }) => map) ?? [whole]).flatMap(({ sources, sourcesContent }) =>
    sources.map((source, index) => [source, sourcesContent?.[index] ?? '']),
  );
};

/** What must not reach a customer's phone. */
const findFaults = (bytecode, map) => {
  const faults = sourcesOf(map).flatMap(([source, text]) => {
    if (STRAY.test(source)) return `${source} is in the bundle`;
    const missing = !source.includes('node_modules') && NOT_IN_HERMES.exec(text);
    return missing ? `${source} uses ${missing[0]}, which phones don't have` : [];
  });
  if (bytecode.includes(root)) faults.push(`The path ${root} is in the bundle`);
  return faults;
};

const APP = 'index.ts';

/** Gives the `script` from which the bytecode is compiled, and which Node can start. */
export const bundleScript = async (platform, output, entry = APP) => {
  const assets = join(output, platform, PLATFORMS[platform].assets);
  await rm(join(output, platform), { recursive: true, force: true });
  await mkdir(assets, { recursive: true });
  const script = join(output, `${platform}.js`);
  const made = await run(
    'expo',
    [
      ['export:embed', '--platform', platform, '--entry-file', entry],
      ['--bundle-output', script, '--sourcemap-output', `${script}.map`],
      ['--assets-dest', assets],
      // The bytecode compiler does the minifying.
      ['--dev', 'false', '--minify', 'false', '--bytecode', 'false'],
    ].flat(),
    { CI: '1' },
  );
  return { ...made, script };
};

/** Gives the bytecode's `path`, too. */
export const bundle = async (platform, output, entry = APP) => {
  const { file } = PLATFORMS[platform];
  const path = join(output, platform, file);
  const made = await bundleScript(platform, output, entry);
  if (!made.ok) return { ...made, path };

  const { script } = made;
  const code = await readFile(script, 'utf8');
  const map = await readFile(`${script}.map`, 'utf8');
  const options = { projectRoot: root, filename: file, code, map, minify: true };
  const { hbc, sourcemap } = await buildHermesBundleAsync(options);
  await writeFile(path, hbc);
  await writeFile(join(output, `${platform}.map`), sourcemap);

  const faults = entry === APP ? findFaults(hbc, map) : [];
  return { path, script, ok: faults.length === 0, output: faults.join('\n') };
};

/** Without a value, a build would only fail in the customer's hands. */
const checkSettings = async () => {
  const mistakes = await readFile(settingsFile, 'utf8')
    .then((text) => findMistakes(JSON.parse(text)))
    .catch(({ message }) => [message]);
  if (!mistakes.length) return;
  console.error([`The deployment settings are ${settingsFile}:`, ...mistakes].join('\n  '));
  process.exit(1);
};

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  await checkSettings();
  const output = join(root, 'dist');
  for (const platform of Object.keys(PLATFORMS)) {
    const { ok, path, output: said } = await bundle(platform, output);
    console.log(ok ? path.slice(root.length) : said);
    if (!ok) process.exitCode = 1;
  }
}
