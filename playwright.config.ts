import { defineConfig, devices } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results/journeys',
  fullyParallel: true,
  workers: 4,
  timeout: 120_000,
  // A busy machine is no failure. What passed at the second try is reported as flaky.
  retries: 1,
  expect: { timeout: 10_000 },
  // `npm test` names a file for its figures; without one they would fill the terminal.
  reporter: process.env.PLAYWRIGHT_JSON_OUTPUT_NAME ? [['list'], ['json']] : 'list',
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 375, height: 812 },
    locale: 'en-US',
    timezoneId: 'Europe/London',
    // Nobody can press what is still moving: sheets and dialogs come and go at once.
    contextOptions: { reducedMotion: 'reduce' },
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: process.env.CHROMIUM_PATH || '/usr/bin/chromium',
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    },
  },
});
