import { defineConfig } from '@playwright/test';

// The backend runs in this process, and must use the browser's time zone.
process.env.TZ = 'Asia/Tehran';

export default defineConfig({
  testDir: '.',
  globalSetup: './prepare.ts',
  testMatch: '*.journey.ts',
  outputDir: '../.local/journeys',
  fullyParallel: true,
  workers: 4,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  retries: 0,
});
