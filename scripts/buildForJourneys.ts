/** The browser build that the journeys open: the app as users get it, and the kit's showcase beside it. */
import { execSync } from 'node:child_process';
import { BACKEND_PLACEHOLDER, journeyBuild } from '@/testing/journeyBuild';

execSync(`npx expo export --platform web --output-dir ${journeyBuild}`, {
  stdio: 'inherit',
  env: {
    ...process.env,
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_PUBLIC_API_HOST: BACKEND_PLACEHOLDER,
    EXPO_PUBLIC_SHOWCASE: 'true',
  },
});
