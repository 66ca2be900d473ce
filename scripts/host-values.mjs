// What a native host has to give for a customer of the sandbox, in its platform's form:
//   node scripts/host-values.mjs android|ios [the sandbox's address] [the customer's id]
import './typescript.mjs';

const [, , platform = 'android', backend, id = '1001'] = process.argv;
const { createHost } = await import('../sandbox/host/host.ts');
const { CUSTOMERS, tokenFor } = await import('../sandbox/world/people.ts');

const customer = CUSTOMERS.find((one) => one.id === Number(id));
if (!customer) throw new Error(`The customers are ${CUSTOMERS.map((one) => one.id).join(', ')}`);
const market = customer.country_code;
const { launchValues, modules } = createHost({ platform, backend, customer, market });

const values = { launchValues: launchValues() };
for (const call of ['getUserInfo', 'getAllSettings', 'getCachedServiceType', 'getCachedGeocode']) {
  values[call] = await new Promise((answer) => modules.HostBridge[call](answer));
}
const accounts = [0, ...customer.companies.map((company) => company.id)];
values['COMMON/SWITCH_ACCOUNT'] = accounts.map((company_id) => ({
  company_id,
  token: tokenFor(customer.id, company_id),
}));
console.log(JSON.stringify(values, null, 2));
