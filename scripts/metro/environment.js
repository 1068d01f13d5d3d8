/** The settings of a build as the bundler has them: what the shell has set goes over the files. */
export const env = process.env;
