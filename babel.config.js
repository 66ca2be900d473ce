const isOursButNoTest = (file = '') => !/node_modules|\.test\.tsx?$|jest\.setup/.test(file);

// The testing library adds its hooks when it loads, which it can't do inside a test.
const lazyImports = (name) => !name.startsWith('@testing-library/');

module.exports = (api) => {
  const presets = ['babel-preset-expo'];
  if (!api.env('test')) return { presets };
  // As in the bundles, a module loads when it is first used: a test pays only for what it touches.
  const lazy = [['babel-preset-expo', { lazyImports }]];
  return { presets, overrides: [{ test: isOursButNoTest, presets: lazy }] };
};
