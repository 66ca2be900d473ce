/*
 * Finds a Chromium for Playwright to drive. When run as root, it first tries to install whatever
 * is missing of the browser and a Thai font. `launchBrowser` builds on `browserOptions`, which
 * calls `findBrowser`, so each launch repeats these checks. A failed install only warns; having no
 * browser at all throws.
 */
import { execFileSync } from 'node:child_process';
import { chromium } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

const find = () => {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of NAMES) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8' }).trim();
    } catch {
      // The next one, then.
    }
  }
};

/** Without one, Thai texts are rows of boxes, and take other room than on a phone. */
const THAI_FONT = 'fonts-tlwg-loma-otf';

/**
 * `fc-list` succeeds with empty output when no font matches, so the text decides; a failing call
 * counts as no font.
 */
const hasThaiFont = () => {
  try {
    return execFileSync('fc-list', [':lang=th'], { encoding: 'utf8' }).trim() !== '';
  } catch {
    return false;
  }
};

const install = (packages) => {
  console.log(`Installing ${packages.join(' and ')}`);
  // `env` replaces the whole environment, so the current one is spread in to keep PATH and proxy
  // settings.
  const options = { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
  try {
    execFileSync('apt-get', ['update'], options);
    execFileSync('apt-get', ['install', '-y', '--no-install-recommends', ...packages], options);
  } catch {
    console.warn(`Could not install ${packages.join(' and ')}`);
  }
};

/** Debian's chromium and a Thai font, installed where they are missing and may be. */
export const findBrowser = () => {
  if (process.getuid?.() === 0) {
    const missing = [!find() && 'chromium', !hasThaiFont() && THAI_FONT].filter(Boolean);
    if (missing.length) install(missing);
  }
  // Searched again, because the install may have added a browser or failed with just a warning.
  const found = find();
  if (!found) throw new Error('Install chromium, or name a browser in CHROMIUM');
  return found;
};

export const browserOptions = () => ({
  executablePath: findBrowser(),
  args: [
    '--disable-gpu',
    '--disable-quic',
    '--disable-background-networking',
    '--disable-component-update',
    '--disable-sync',
  ],
});

export const launchBrowser = (...switches) => {
  // `args` is taken out so that the caller's switches add to the defaults instead of replacing
  // them.
  const { args, ...options } = browserOptions();
  return chromium.launch({ ...options, args: [...args, ...switches] });
};
