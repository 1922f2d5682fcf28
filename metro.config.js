const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A build's settings are written into its scripts, so a script transformed for other settings can't be used again.
config.cacheVersion = JSON.stringify(
  Object.keys(process.env)
    .filter((name) => name.startsWith('EXPO_PUBLIC_'))
    .sort()
    .map((name) => [name, process.env[name]]),
);

// A module runs when it is first used, not when the app starts. The entry alone runs as it is written: its imports set
// things up for all that follow.
config.transformer.getTransformOptions = async () => ({
  transform: { inlineRequires: { blockList: { [path.join(__dirname, 'app/entry.ts')]: true } } },
});

module.exports = config;
