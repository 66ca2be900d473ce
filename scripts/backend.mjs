// The sandbox's back end by itself: node scripts/backend.mjs [port]
import './typescript.mjs';

const port = Number(process.argv[2] ?? 4010);
const { startBackend } = await import('../sandbox/backend/server.ts');
await startBackend(port);
console.log(`The sandbox answers on http://127.0.0.1:${port}`);
