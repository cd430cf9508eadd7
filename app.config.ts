import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { ExpoConfig } from 'expo/config';

/**
 * Build-time values come from config/<name>.json, chosen by KELVO_CONFIG ("development" unless set).
 * A variable of the environment named like a value replaces it, so that build machines can pass keys in.
 */
function readBuildConfig(): Record<string, string> {
  const name = process.env.KELVO_CONFIG ?? 'development';
  const values = JSON.parse(readFileSync(join(__dirname, 'config', `${name}.json`), 'utf8')) as Record<string, string>;
  return Object.fromEntries(Object.entries(values).map(([key, value]) => [key, process.env[key] ?? value]));
}

const values = readBuildConfig();

const fontWeights = {
  'Inter-Regular': 400,
  'Inter-Medium': 500,
  'Inter-SemiBold': 600,
  'Inter-Bold': 700,
  'Inter-BoldItalic': 700,
  'Manrope-Medium': 500,
  'Manrope-SemiBold': 600,
  'Manrope-Bold': 700,
  'Manrope-ExtraBold': 800,
};
const fontFile = (face: string) => `./assets/fonts/${face}.ttf`;

// Android needs each face's weight: asked for bold, it would look for a second, bolder file and find none.
const fontsPlugin = {
  ios: { fonts: Object.keys(fontWeights).map(fontFile) },
  android: {
    fonts: Object.entries(fontWeights).map(([fontFamily, weight]) => ({
      fontFamily,
      fontDefinitions: [
        { path: fontFile(fontFamily), weight, style: fontFamily.endsWith('Italic') ? 'italic' : 'normal' },
      ],
    })),
  },
};

const config: ExpoConfig = {
  name: 'Kelvo',
  slug: 'kelvo',
  version: '1.0.0',
  scheme: values.APP_ID,
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  ios: { bundleIdentifier: values.APP_ID },
  android: { package: values.APP_ID },
  web: { bundler: 'metro', output: 'single' },
  plugins: [['expo-font', fontsPlugin]],
  experiments: { reactCompiler: true, tsconfigPaths: true },
  extra: { buildConfig: values },
};

export default config;
