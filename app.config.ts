import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Pelora',
  slug: 'pelora',
  version: '1.0.0',
  scheme: 'ir.pelora.app',
  platforms: ['android', 'web'],
  orientation: 'portrait',
  icon: './assets/images/icon.png',
  android: {
    package: 'ir.pelora.app',
    versionCode: 1,
    softwareKeyboardLayoutMode: 'resize',
    // The records hold tokens: they must not reach a cloud backup.
    allowBackup: false,
  },
  web: { bundler: 'metro', output: 'single', lang: 'fa', favicon: './assets/images/icon.png' },
  plugins: [
    ['expo-splash-screen', { backgroundColor: '#ffffff', image: './assets/images/icon.png', imageWidth: 160 }],
    'expo-font',
    'expo-localization',
    'expo-secure-store',
    'expo-local-authentication',
    [
      'expo-notifications',
      { icon: './assets/images/notification-icon.png', color: '#6ab13d', defaultChannel: 'important' },
    ],
    'expo-video',
    'expo-image-picker',
    'expo-camera',
  ],
  // The compiler memoises what MobX observers read and freezes them.
  experiments: { reactCompiler: false },
};

export default config;
