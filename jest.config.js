// Nobody answers there: the app that `npm start` runs would lend its feature flags to tests without a backend.
process.env.EXPO_PUBLIC_API_HOST = 'http://localhost:1';

/** What the tests of both platforms share. */
const common = (preset) => ({
  preset,
  testPathIgnorePatterns: ['/node_modules/', '/e2e/', '/dist/'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/$1' },
  // Packages that come as modules only.
  transformIgnorePatterns: require(`${preset}/jest-preset`).transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!', '(?!@noble/|mobx|'),
  ),
});

/** Screens run in the tests as in the browser; the whole app runs once as on Android. */
module.exports = {
  // Long enough for the first run on a machine, in which a test also waits until the whole app is compiled.
  testTimeout: 90_000,
  projects: [
    {
      ...common('jest-expo/web'),
      testEnvironment: '<rootDir>/testing/jestEnvironment.js',
      testMatch: ['**/*.test.ts', '**/*.test.tsx', '!**/*.android.test.tsx'],
      setupFilesAfterEnv: ['<rootDir>/testing/jestTexts.ts', '<rootDir>/testing/jestSetup.ts'],
    },
    {
      ...common('jest-expo/android'),
      testEnvironment: '<rootDir>/testing/jestAndroidEnvironment.js',
      testMatch: ['**/*.android.test.tsx'],
      setupFilesAfterEnv: ['<rootDir>/testing/jestTexts.ts', '<rootDir>/testing/jestAndroidSetup.tsx'],
    },
  ],
};
