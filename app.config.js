// Adds to app.json what differs by deployment.
const { mapKeys = {} } = require(require('./deployment/file'));

const maps = { androidGoogleMapsApiKey: mapKeys.android, iosGoogleMapsApiKey: mapKeys.ios };

module.exports = ({ config }) => ({
  ...config,
  plugins: [...config.plugins, ['react-native-maps', maps], './scripts/withQueriedSchemes.js'],
});
