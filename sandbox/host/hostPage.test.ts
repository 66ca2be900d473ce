// HOST.md is all that a host's developer reads: what the code asks of a host has to stand there.
import { existsSync, globSync, readFileSync } from 'node:fs';
import { dependencies } from '../../package.json';

const read = (file: string) => readFileSync(file, 'utf8');
const found = (texts: string[], pattern: RegExp) =>
  texts.flatMap((text) => [...text.matchAll(pattern)].map((match) => match[1] ?? ''));

const sources = globSync('{app,portal,user_profile,*_module}/**/*.{ts,tsx}')
  .filter((file) => !file.includes('.test.'))
  .map(read);

const NAMES = {
  // Every word that a wrapper spells out: an operation, or a value that the host has to know.
  call: found(
    sources.filter((text) => /import .*\b(callHost|tellHost)\b/.test(text)),
    /(?<!from |typeof \w+ [!=]== )'([a-z]\w+)'/g,
  ),
  event: [
    ...found([read('app/events/hostEventHandlers.ts')], /^ {2}'?([A-Z][A-Z_/]+)'?:/gm),
    ...found([read('app/state/actionsByText.test.ts')], /\[\s*'([A-Z][A-Z_/]+)'/g),
    ...found(globSync('sandbox/host/{host,news}.ts').map(read), /emit\(\s*'(.+?)'/g),
  ],
  picture: [
    ...found(found(sources, /<HostImage\s+name=(".*?"|\{.*?\})/gs), /['"]([\w.-]+)['"]/g),
    ...found(found(sources, /const DRAWINGS: (.*?)^\};/gms), /^ {2}'?([\w.-]+)'?:/gm),
  ],
  'native library': Object.keys(dependencies).filter(
    (name) => existsSync(`node_modules/${name}/android`) && existsSync(`node_modules/${name}/ios`),
  ),
};

test.each(Object.entries(NAMES))('the page for hosts names every %s', (_, names) => {
  const page = read('HOST.md');
  expect(names.length).toBeGreaterThan(20);
  expect(names.filter((name) => !page.includes(`\`${name}\``))).toEqual([]);
});
