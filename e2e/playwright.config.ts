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
  // Journeys that take over 20 s have the tag "@long", and begin first. The others get three times that, as the machine
  // can be busy.
  projects: [
    { name: 'long', grep: /@long/, timeout: 240_000 },
    { name: 'short', grepInvert: /@long/, timeout: 60_000 },
  ],
  expect: { timeout: 10_000 },
  retries: 0,
});
