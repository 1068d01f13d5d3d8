/** The app's own settings, but animations run where the app runs: there is one engine only. */
const config = require('../../../metro.config');

const { resolveRequest } = config.resolver;

const NATIVE_WORKLETS = /(?<=\/react-native-worklets\/.*)\.native(?=\.\w+$)/;

module.exports = {
  ...config,
  resolver: {
    ...config.resolver,
    resolveRequest(...request) {
      const found = resolveRequest(...request);
      return { ...found, filePath: found.filePath?.replace(NATIVE_WORKLETS, '') };
    },
  },
};
