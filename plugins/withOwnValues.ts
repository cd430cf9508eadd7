import { appendFileSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { type ConfigPlugin, withDangerousMod, withProjectBuildGradle } from 'expo/config-plugins';

import { insertAfter } from './insert.ts';

/** How config/development.json and its Firebase files mark what they make up. */
const MADE_UP = /localhost|\.example\b|placeholder|^local(-[-a-z]+)?$|^0\d*$/;

/** Names all that a release must have of its own; says nothing once it has. */
function refusalOf(values: Record<string, string>, root: string, firebaseFile: string): string {
  const texts = { ...values, [firebaseFile]: readFileSync(join(root, firebaseFile), 'utf8') };
  const names = Object.entries(texts)
    .filter(([name, text]) => (name === 'LOCAL_BACKEND' ? text : MADE_UP.test(text)))
    .map(([name]) => name);
  if (names.length === 0) return '';
  return `This project was generated with placeholders: ${names.join(', ')}. For a store, leave LOCAL_BACKEND out of config/production.json, give the others your own values, and generate it anew: KELVO_CONFIG=production npx expo prebuild`;
}

/** Libraries look for it in the root project, the app in its own. */
const ANDROID_NODE = `
def node = ['node', '-r', "$rootDir/environment.js".toString()]
ext.react = [nodeExecutableAndArgs: node]
subprojects { project ->
  project.plugins.withId('com.facebook.react') { project.extensions.getByName('react').nodeExecutableAndArgs.set(node) }
}
`;

const refuseOnAndroid = (refusal: string) => `
gradle.taskGraph.whenReady { graph ->
  if (graph.hasTask(':app:bundleRelease')) throw new GradleException('${refusal}')
}
`;

/** Xcode calls an archive "install". */
const refuseOnIOS = (refusal: string) => `
if [[ "$ACTION" == install ]]; then
  echo "error: ${refusal}" >&2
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

  const withNode = withProjectBuildGradle(config, (mod) => {
    const refusal = refusalOf(values, mod.modRequest.projectRoot, config.android!.googleServicesFile!);
    const code = ANDROID_NODE + (refusal && refuseOnAndroid(refusal));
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
      const refusal = refusalOf(values, mod.modRequest.projectRoot, config.ios!.googleServicesFile!);
      appendFileSync(path, `\n${lines.join('')}${refusal && refuseOnIOS(refusal)}`);
      return mod;
    },
  ]);
};

export default withOwnValues;
