const { withAndroidManifest } = require('expo/config-plugins');

const named = (name) => [{ $: { 'android:name': name } }];

/** Android, too, tells whether an address can be opened only for schemes that are declared. */
module.exports = (config) =>
  withAndroidManifest(config, (changed) => {
    const { manifest } = changed.modResults;
    const queries = manifest.queries ?? [];
    const intent = config.ios.infoPlist.LSApplicationQueriesSchemes.map((scheme) => ({
      action: named('android.intent.action.VIEW'),
      data: [{ $: { 'android:scheme': scheme } }],
    })).filter((one) => !JSON.stringify(queries).includes(JSON.stringify(one.data)));
    manifest.queries = intent.length ? [...queries, { intent }] : queries;
    return changed;
  });
