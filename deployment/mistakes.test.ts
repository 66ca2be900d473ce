/*
 * Alters copies of the sandbox's settings, a case a row, and compares the whole list of mistakes,
 * order included.
 */
import { findMistakes } from './mistakes';
import sandbox from './sandbox.json';

/**
 * Without the shared gateway each environment needs its own. Prod has one in the row that uses
 * this, so test and stg are told.
 */
const { gateway, ...withoutGateway } = sandbox.shared;

// The misspelt `databaseUrl` isn't called unknown, because the firebase record is open to other
// keys; only the missing `databaseURL` gives it away. The empty host and user pass, as an empty
// text is still a text.
test.each([
  ['the sandbox', sandbox, []],
  ['no record', [], ['This is no record']],
  ['a missing group', { ...sandbox, wallet: undefined }, ['wallet is missing']],
  [
    'a value that the live environment alone has, and a misspelt one',
    { ...sandbox, shared: withoutGateway, environments: { prod: { gateway, gatewya: gateway } } },
    ['environments.prod.gatewya is unknown', 'gateway is missing for test, stg'],
  ],
  [
    'a misspelt address of the realtime database, and an account without password',
    {
      ...sandbox,
      shared: { ...sandbox.shared, firebase: { apiKey: '', projectId: '', databaseUrl: '' } },
      helpdesk: { th: { host: '', user: '' } },
    },
    ['helpdesk.th.password is missing', 'shared.firebase.databaseURL is missing'],
  ],
  [
    'values of another kind',
    {
      ...sandbox,
      websites: { karvellon: 'www.example.com', quelvantrope: 'https://www.example.com/' },
      helpdesk: { th: { ...sandbox.helpdesk.nonProduction, groupId: '7' } },
    },
    [
      'websites.karvellon is no web address',
      'websites.quelvantrope ends with a slash',
      'helpdesk.th.groupId is no number',
    ],
  ],
])('the settings of a deployment are checked: %s', (_, settings, mistakes) => {
  expect(findMistakes(settings)).toEqual(mistakes);
});
