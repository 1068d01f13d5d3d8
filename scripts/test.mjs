/** Runs every check and ends with the number of tests that passed and failed. */
import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';

import { findChromium, requireNode } from './environment.mjs';

const RESULTS = 'test-results';
const UNIT = `${RESULTS}/unit.json`;
const JOURNEYS = `${RESULTS}/journeys.json`;

requireNode();
const chromium = findChromium();
rmSync(RESULTS, { recursive: true, force: true });
mkdirSync(RESULTS);

const failures = [];

/** Runs a command and shows its output only if it fails. */
async function step(name, command, env = {}) {
  const start = Date.now();
  const child = spawn(`npx ${command}`, {
    shell: true,
    env: { ...process.env, CI: '1', FORCE_COLOR: '0', ...env },
  });
  let output = '';
  child.stdout.on('data', (data) => (output += data));
  child.stderr.on('data', (data) => (output += data));
  const code = await new Promise((resolve) => child.on('close', resolve));
  const seconds = ((Date.now() - start) / 1000).toFixed(0);
  console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
  if (code !== 0) {
    failures.push(name);
    console.log(output);
  }
  return code === 0;
}

/** The journeys run through the production build of the web app. */
async function journeys() {
  const built = await step('web build', 'expo export -p web --output-dir dist', {
    EXPO_PUBLIC_APP_ENV: 'test',
    EXPO_PUBLIC_WITHOUT_ATTRIBUTION: 'true',
  });
  if (built) {
    await step('browser journeys', 'playwright test', {
      CHROMIUM_PATH: chromium,
      PLAYWRIGHT_JSON_OUTPUT_NAME: JOURNEYS,
    });
  }
}

await Promise.all([
  step('types', 'tsc --noEmit'),
  step('lint', 'eslint . --max-warnings 0'),
  step('format', 'prettier --check --log-level warn .'),
  step('imports', 'depcruise src sandbox --config .dependency-cruiser.cjs --no-progress'),
  journeys(),
]);
await step('unit and screen tests', `jest --json --outputFile=${UNIT}`);

const read = (file) => {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return undefined;
  }
};
const unit = read(UNIT);
const browser = read(JOURNEYS)?.stats;
const passed = (unit?.numPassedTests ?? 0) + (browser?.expected ?? 0) + (browser?.flaky ?? 0);
// A test file that cannot even be loaded counts as one failure.
const broken =
  (unit?.numFailedTests ?? 0) + (unit?.numRuntimeErrorTestSuites ?? 0) + (browser?.unexpected ?? 0);

if (browser?.flaky) console.log(`\nJourneys that passed at the second try alone: ${browser.flaky}`);
if (failures.length) console.log(`\nFailed: ${failures.join(', ')}`);
console.log(`\ntests: ${passed} passed, ${broken} failed`);
process.exitCode = failures.length || broken || !unit || !browser ? 1 : 0;
