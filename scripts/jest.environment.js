const preset = require('jest-expo/jest-preset');

/**
 * A test file's timers end with it. One that fired later could load no module any more, and would
 * fail whichever file runs then.
 */
module.exports = class Environment extends require(preset.testEnvironment) {
  timers = new Set();

  constructor(...given) {
    super(...given);
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      this.global[name] = (...args) => {
        const timer = start(...args);
        this.timers.add(timer);
        return timer;
      };
    }
  }

  async teardown() {
    this.timers.forEach(clearTimeout);
    await super.teardown();
  }
};
