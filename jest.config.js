const { existsSync } = require('node:fs');
const { join } = require('node:path');

process.env.TZ = 'UTC';

const cacheDirectory = join(__dirname, 'node_modules/.cache/jest');

module.exports = {
  preset: 'jest-expo',
  testEnvironment: './scripts/jest.environment.js',
  cacheDirectory,
  // A test also loads what it is the first to use, and on a fresh machine compiles it.
  testTimeout: existsSync(cacheDirectory) ? 60_000 : 180_000,
  resolver: 'react-native-reanimated/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup', './scripts/jest.setup.js'],
  moduleNameMapper: {
    // The phones' form of the realtime client, which speaks over the platform's WebSocket.
    '^@firebase/database$': '<rootDir>/node_modules/@firebase/database/dist/index.cjs.js',
    '^deployment-settings$': '<rootDir>/deployment/sandbox.json',
    '^common_module$': '<rootDir>/common_module/index.ts',
    '^@app/(.*)$': '<rootDir>/app/$1',
    '^@common/(.*)$': '<rootDir>/common_module/src/$1',
    '^@vehicle/(.*)$': '<rootDir>/whole_vehicle_module/src/$1',
    '^@maritime/(.*)$': '<rootDir>/maritime_module/src/$1',
    '^@general/(.*)$': '<rootDir>/general_module/src/$1',
    '^@portal/(.*)$': '<rootDir>/portal/src/$1',
    '^@profile/(.*)$': '<rootDir>/user_profile/src/$1',
    '^@sandbox/(.*)$': '<rootDir>/sandbox/$1',
  },
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/build/', '/e2e/'],
  transformIgnorePatterns: [
    '/node_modules/(?!(.*react-native.*|@react-native.*|expo.*|@expo.*|@react-navigation|@sentry|firebase|@firebase|immer|.*redux.*|i18next|react-i18next|hono|@openpanel|@shopify|@gorhom|@hono)/)',
  ],
};
