module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  // Jest runs everything as CommonJS, which has no import().
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
});
