import { appendFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { type ConfigPlugin, withDangerousMod, withProjectBuildGradle } from 'expo/config-plugins';

import { insertAfter } from './insert.ts';

const REFUSAL =
  'This project was generated for the local backend. For a store, leave LOCAL_BACKEND and every localhost out of config/production.json, and generate it anew: KELVO_CONFIG=production npx expo prebuild';

/** Libraries look for it in the root project, the app in its own. */
const ANDROID_NODE = `
def node = ['node', '-r', "$rootDir/environment.js".toString()]
ext.react = [nodeExecutableAndArgs: node]
subprojects { project ->
  project.plugins.withId('com.facebook.react') { project.extensions.getByName('react').nodeExecutableAndArgs.set(node) }
}
`;

const ANDROID_REFUSAL = `
gradle.taskGraph.whenReady { graph ->
  if (graph.hasTask(':app:bundleRelease')) throw new GradleException('${REFUSAL}')
}
`;

/** Xcode calls an archive "install". */
const IOS_REFUSAL = `
if [[ "$ACTION" == install ]]; then
  echo "error: ${REFUSAL}" >&2
  exit 1
fi
`;

const quoted = (value: string) => `'${value.replaceAll("'", `'\\''`)}'`;

/**
 * Each build of a generated project reads app.config.ts again, in whatever environment it is started. So the project keeps
 * what the environment said when it was generated: else the app would talk to another backend than it was made for. The
 * keys that sign or upload a build are none of these values.
 */
const withOwnValues: ConfigPlugin<{ environment: string }> = (config, { environment }) => {
  const values = config.extra!.buildConfig as Record<string, string>;
  const given = Object.entries(values).filter(([name]) => process.env[name] !== undefined);
  const kept = { KELVO_CONFIG: environment, ...Object.fromEntries(given) };
  const isLocal = !!values.LOCAL_BACKEND || Object.values(values).some((value) => value.includes('//localhost'));

  const withNode = withProjectBuildGradle(config, (mod) => {
    const code = ANDROID_NODE + (isLocal ? ANDROID_REFUSAL : '');
    mod.modResults.contents = insertAfter(mod.modResults.contents, 'apply plugin: "expo-root-project"', code);
    return mod;
  });
  const withAndroidValues = withDangerousMod(withNode, [
    'android',
    (mod) => {
      const path = join(mod.modRequest.platformProjectRoot, 'environment.js');
      writeFileSync(path, `Object.assign(process.env, ${JSON.stringify(kept, null, 2)});\n`);
      return mod;
    },
  ]);
  return withDangerousMod(withAndroidValues, [
    'ios',
    (mod) => {
      const lines = Object.entries(kept).map(([name, value]) => `export ${name}=${quoted(value)}\n`);
      const path = join(mod.modRequest.platformProjectRoot, '.xcode.env');
      appendFileSync(path, `\n${lines.join('')}${isLocal ? IOS_REFUSAL : ''}`);
      return mod;
    },
  ]);
};

export default withOwnValues;
