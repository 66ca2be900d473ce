const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The deployment's addresses, keys and identifiers are read here, when bundling.
const settingsFile = path.resolve(
  __dirname,
  process.env.DEPLOYMENT_SETTINGS || 'deployment/sandbox.json',
);
config.watchFolders = [...(config.watchFolders ?? []), path.dirname(settingsFile)];

const resolve = config.resolver.resolveRequest;
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === 'deployment-settings') return { type: 'sourceFile', filePath: settingsFile };
  // The benchmark mounts a blank app in this one's place.
  if (name === '@app/main' && process.env.APP_MAIN) {
    return { type: 'sourceFile', filePath: path.resolve(__dirname, process.env.APP_MAIN) };
  }
  return (resolve ?? context.resolveRequest)(context, name, platform);
};

// Modules are evaluated when first used, so that start-up does not grow with the app.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

module.exports = config;
