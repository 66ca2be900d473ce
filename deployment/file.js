const path = require('node:path');

/** The file of deployment settings that this build takes. */
module.exports = path.resolve(
  __dirname,
  '..',
  process.env.DEPLOYMENT_SETTINGS || 'deployment/sandbox.json',
);
