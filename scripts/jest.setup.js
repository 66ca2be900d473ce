// Runs before every test file. What a phone's native side does is replaced here, once.
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  getUIRuntimeHolder: () => ({}),
}));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
// Without a service it would try again and again, beyond the end of the tests.
jest.mock('@openpanel/sdk', () => ({
  OpenPanel: class {
    track = async () => {};
  },
}));
// Restoring gives up after five seconds: a timer that would outlive the tests.
jest.mock('redux-persist', () => {
  const actual = jest.requireActual('redux-persist');
  return {
    __esModule: true,
    ...actual,
    persistReducer: (config, reducer) => actual.persistReducer({ timeout: 0, ...config }, reducer),
  };
});
// The preset's image loader still expects callbacks, and throws from a timer without them.
jest.mock('react-native/Libraries/Image/NativeImageLoaderIOS', () => ({
  __esModule: true,
  default: { getSize: async () => [320, 240] },
}));
// The pager takes commands only on a phone.
jest.mock('react-native-pager-view', () => {
  const { Component, createElement } = require('react');
  const { View } = require('react-native');
  class Pager extends Component {
    setPage() {}
    setPageWithoutAnimation() {}
    render() {
      return createElement(View, this.props);
    }
  }
  return { __esModule: true, default: Pager };
});
// Draws what lies on the map as plain elements. A test watches the camera by spying on its methods.
jest.mock('react-native-maps', () => {
  const { Component, createElement } = require('react');
  const drawnAs = (name) =>
    class extends Component {
      setNativeProps() {}
      redraw() {}
      render() {
        return createElement(name, this.props);
      }
    };
  class MapView extends drawnAs('MapView') {
    getCamera = async () => ({ center: { latitude: 0, longitude: 0 }, zoom: 2 });
    async pointForCoordinate() {
      return { x: 0, y: 0 };
    }
    setCamera() {}
    animateCamera() {}
    fitToCoordinates() {}
  }
  return {
    __esModule: true,
    default: MapView,
    PROVIDER_GOOGLE: 'google',
    MapMarker: drawnAs('MapMarker'),
    MapPolyline: drawnAs('MapPolyline'),
    MapCircle: drawnAs('MapCircle'),
  };
});
// Every download succeeds. A test reads from `config` where it went.
jest.mock('react-native-blob-util', () => ({
  __esModule: true,
  default: {
    config: jest.fn(() => ({ fetch: async () => ({ info: () => ({ status: 200 }) }) })),
    fs: { dirs: { DocumentDir: '/documents', LegacyDownloadDir: '/downloads' }, unlink: jest.fn() },
  },
}));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('react-native-network-logger', () => ({ __esModule: true, default: () => null }));
require('@shopify/flash-list/jestSetup');

// The realtime client keeps the class it finds when it loads; the sandbox opens what it asks for.
global.WebSocket = function WebSocket(url) {
  return global.openSocket(url);
};

// Modules take their addresses from the environment when they load. A registry of its own keeps
// what is loaded here out of the way of the tests' own doubles.
let record;
jest.isolateModules(() => {
  record = require('../app/environment/records').environmentRecord('test');
});
require('../common_module/src/env').selectEnvironment(record);
jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);

// A picked file holds its own address.
jest.mock('@common/platform/files', () => ({ fileBody: async (uri) => new Blob([uri]) }));
