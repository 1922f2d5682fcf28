const { transformIgnorePatterns } = require('jest-expo/web/jest-preset');

/** Screens run in the tests as in the browser. */
module.exports = {
  preset: 'jest-expo/web',
  testEnvironment: '<rootDir>/scripts/jestEnvironment.js',
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  testPathIgnorePatterns: ['/node_modules/', '/e2e/', '/dist/'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jestSetup.ts'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/$1' },
  // Journeys through whole screens take seconds on a busy machine.
  testTimeout: 20_000,
  // Packages that come as modules only.
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) => pattern.replace('(?!', '(?!@noble/|')),
};
