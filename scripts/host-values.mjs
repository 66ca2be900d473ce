// What a native host has to give for a customer of the sandbox, in its platform's form:
//   node scripts/host-values.mjs android|ios [the sandbox's address]
import './typescript.mjs';

const [, , platform = 'android', backend] = process.argv;
const { createHost } = await import('../sandbox/host/host.ts');
const { launchValues, modules } = createHost({ platform, backend });

const values = { launchValues: launchValues() };
for (const call of ['getUserInfo', 'getAllSettings', 'getCachedServiceType', 'getCachedGeocode']) {
  values[call] = await new Promise((answer) => modules.HostBridge[call](answer));
}
console.log(JSON.stringify(values, null, 2));
