const { existsSync, readFileSync } = require('node:fs');
const { join } = require('node:path');

/**
 * Metro hands browsers every picture in one size, its smallest. This names the finest instead, which
 * phones choose for their screens by themselves.
 */
exports.transform = async function transform(config, projectRoot, filename, data, options) {
  const result = await require(config.nextTransformerPath).transform(
    config,
    projectRoot,
    filename,
    data,
    options,
  );
  if (options.platform !== 'web' || options.type !== 'asset') return result;
  if (!existsSync(join(projectRoot, filename.replace(/\.\w+$/, '@3x$&')))) return result;
  for (const { data } of result.output) data.code = data.code.replace(/\.\w+(?=")/, '@3x$&');
  return result;
};

/** Another version of the transformer behind this one makes other code. */
exports.getCacheKey = ({ nextTransformerPath }) => readFileSync(nextTransformerPath, 'utf8');
