const path = require('node:path');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');
const settingsFile = require('./deployment/file');

// Expo's defaults, without the crash reporter's parts for browsers and servers.
const config = getSentryExpoConfig(__dirname, {
  includeWebReplay: false,
  includeWebFeedback: false,
  injectReleaseForWeb: false,
  enableSourceContextInDevelopment: false,
  optionsFile: false,
});

// The deployment's addresses, keys and identifiers are read here, when bundling.
config.watchFolders = [...(config.watchFolders ?? []), path.dirname(settingsFile)];

const BESIDE_THE_PHONE = ['@sandbox/gallery/Gallery', '@sandbox/browser/Panel'];

// A browser would take a picture at its smallest scale, so it gets the drawing behind it.
const PICTURE = /^(\.\.\/assets\/(?:img|images)\/)(\w+)\.png$/;

const compilerRuntime = path.resolve(__dirname, 'common_module/src/platform/compilerRuntime.ts');

const resolve = config.resolver.resolveRequest;
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === 'deployment-settings') return { type: 'sourceFile', filePath: settingsFile };
  // The benchmark builds the phone alone, around this app or a blank one.
  const main = process.env.APP_MAIN;
  if (main && name === '@app/main') {
    return { type: 'sourceFile', filePath: path.resolve(__dirname, main) };
  }
  if (main && BESIDE_THE_PHONE.includes(name)) return { type: 'empty' };
  // Compiled views keep their texts: through this file another language makes them forget.
  if (name === 'react/compiler-runtime' && context.originModulePath !== compilerRuntime) {
    return { type: 'sourceFile', filePath: compilerRuntime };
  }
  const file = platform === 'web' ? name.replace(PICTURE, '$1svg/$2.svg') : name;
  return (resolve ?? context.resolveRequest)(context, file, platform);
};

// They would look their imports up at every use, thousands of times before the first screen.
const BUSY_FILES = ['node_modules/react-native-worklets/src/memory/serializable.native.ts'];

// Modules are evaluated when first used, so that start-up does not grow with the app.
config.transformer.getTransformOptions = async () => ({
  transform: {
    experimentalImportSupport: false,
    inlineRequires: {
      blockList: Object.fromEntries(
        BUSY_FILES.map((file) => [path.resolve(__dirname, file), true]),
      ),
    },
  },
});

module.exports = config;
