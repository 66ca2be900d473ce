// Renders the drawings of a folder's svg/ into the folder, at one, two and three times their size:
//   node scripts/draw-images.mjs common_module/src/assets/images [name]...
import { readdirSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { launchBrowser } from './browser.mjs';

const [path, ...named] = process.argv.slice(2);
if (!path) throw new Error('Name the folder that holds svg/');
/**
 * The closing slash matters: without it, resolving 'svg/' would replace the folder's own name
 * instead of going inside it.
 */
const folder = pathToFileURL(`${resolve(path)}/`);
/**
 * Names are compared whole and without .svg; when none are given, every drawing is taken.
 */
const names = readdirSync(new URL('svg/', folder))
  .map((file) => file.replace('.svg', ''))
  .filter((name) => !named.length || named.includes(name));

const browser = await launchBrowser();
try {
  for (const scale of [1, 2, 3]) {
    // A page's scale is fixed when it is opened, so each scale gets its own.
    const page = await browser.newPage({ deviceScaleFactor: scale });
    for (const name of names) {
      const svg = readFileSync(new URL(`svg/${name}.svg`, folder), 'utf8');
      await page.setContent(`<style>body{margin:0}svg{display:block}</style>${svg}`);
      const { width, height } = await page.locator('svg').evaluate((root) => ({
        width: root.width.baseVal.value,
        height: root.height.baseVal.value,
      }));
      await page.screenshot({
        path: new URL(`${name}${scale === 1 ? '' : `@${scale}x`}.png`, folder).pathname,
        clip: { x: 0, y: 0, width: Math.round(width), height: Math.round(height) },
        omitBackground: true,
      });
    }
    await page.close();
  }
} finally {
  await browser.close();
}
console.log(`Drew ${names.length} pictures`);
