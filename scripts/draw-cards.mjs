// Renders the front page's card pictures from common_module/src/assets/images/cards:
//   node scripts/draw-cards.mjs
import { readdirSync, readFileSync } from 'node:fs';
import { launchBrowser } from './browser.mjs';

const images = new URL('../common_module/src/assets/images/', import.meta.url);
const browser = await launchBrowser();
try {
  // At a scale of 2, the 480 by 270 view gives a picture of 960 by 540 pixels.
  const page = await browser.newPage({
    viewport: { width: 480, height: 270 },
    deviceScaleFactor: 2,
  });
  for (const file of readdirSync(new URL('cards/', images))) {
    const svg = readFileSync(new URL(`cards/${file}`, images), 'utf8');
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${svg}`);
    // The result goes one folder above its source: cards/a.svg becomes a.jpg in images/. A picture
    // already there under that name is overwritten.
    const path = new URL(file.replace('.svg', '.jpg'), images).pathname;
    await page.screenshot({ path, type: 'jpeg', quality: 88 });
    console.log(`Drew ${path}`);
  }
} finally {
  await browser.close();
}
