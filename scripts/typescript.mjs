// Lets Node run the project's TypeScript: `node --import ./scripts/typescript.mjs FILE.ts`
// Node drops the types by itself; endings, the sandbox and the deployment are found here.
import { existsSync } from 'node:fs';
import { registerHooks } from 'node:module';
import { fileURLToPath, pathToFileURL } from 'node:url';

const SANDBOX = new URL('../sandbox/', import.meta.url);
const DEPLOYMENT = new URL('../deployment/sandbox.json', import.meta.url).href;
const isOurs = (url) => /\.ts$/.test(url) && !url.includes('/node_modules/');

registerHooks({
  resolve(name, context, next) {
    if (name === 'deployment-settings') return next(DEPLOYMENT, context);
    const isSandbox = name.startsWith('@sandbox/');
    if (isSandbox || (name.startsWith('.') && isOurs(context.parentURL ?? ''))) {
      const base = isSandbox
        ? new URL(name.replace('@sandbox/', ''), SANDBOX)
        : new URL(name, context.parentURL);
      const file = `${fileURLToPath(base)}.ts`;
      if (existsSync(file)) return next(pathToFileURL(file).href, context);
    }
    return next(name, context);
  },
  load(url, context, next) {
    if (url === DEPLOYMENT) return next(url, { ...context, importAttributes: { type: 'json' } });
    return next(url, isOurs(url) ? { ...context, format: 'module-typescript' } : context);
  },
});
