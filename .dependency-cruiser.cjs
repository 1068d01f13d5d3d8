/** The app's layers, lowest first. Each may import itself and what stands before it. */
const LAYERS = ['platform', 'core', 'store', 'components', 'shared', 'features', 'navigation'];

/** Tests, and what only they import. */
const TEST = '\\.test\\.tsx?$|^src/testing/';

const folder = (names) => `^src/(${names.join('|')})/`;

module.exports = {
  forbidden: [
    {
      name: 'no-cycle',
      severity: 'error',
      comment: 'Two modules that need each other are one module, or need a third.',
      from: {},
      to: { circular: true },
    },
    ...LAYERS.slice(0, -1).map((layer, index) => ({
      name: `${layer}-stays-below`,
      severity: 'error',
      comment: `What ${layer} needs from above is handed to it at start-up, or comes as an event.`,
      from: { path: folder([layer]), pathNot: TEST },
      to: { path: [folder(LAYERS.slice(index + 1)), '^src/App'] },
    })),
    {
      name: 'no-sibling-features',
      severity: 'error',
      comment: 'What two features need moves down to shared.',
      from: { path: '^src/features/([^/]+)/' },
      to: { path: '^src/features/', pathNot: '^src/features/$1/' },
    },
    {
      name: 'only-the-route-table-imports-screens',
      severity: 'error',
      comment: 'A screen is loaded when its route first opens.',
      from: { path: '^src/', pathNot: ['^src/navigation/', '^src/features/'] },
      to: { path: '^src/features/.*Screen\\.tsx$' },
    },
    {
      name: 'barrels-are-for-screens',
      severity: 'error',
      comment: 'Below the screens, import the module itself.',
      from: { path: folder(['platform', 'core', 'store', 'components', 'shared']) },
      to: { path: '^src/components/(index|utils|hooks/index)\\.tsx?$' },
    },
    {
      name: 'app-without-sandbox',
      severity: 'error',
      comment: 'The stand-in of the server is never part of the app.',
      from: { path: '^src/', pathNot: TEST },
      to: { path: '^(sandbox|e2e|scripts|src/testing)/' },
    },
    {
      name: 'resolvable',
      severity: 'error',
      from: { path: '^src/' },
      to: { couldNotResolve: true },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '\\.(png|ttf|otf|wav|html|css)$' },
    tsConfig: { fileName: 'tsconfig.imports.json' },
    // Imports of types are erased and bind nothing at run time.
    tsPreCompilationDeps: false,
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'node', 'default', 'types'],
      extensions: ['.ts', '.tsx', '.d.ts', '.js', '.json'],
    },
  },
};
