/** Compiles the Kotlin that we write or mend, against stand-ins for Android's classes and those of the libraries. */
import { globSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';

const COMPILER = 'node_modules/kotlin-compiler';

/** The build makes this class from the project's pictures and fonts, and another from its settings. */
function appClasses(activity: string): string {
  const fonts = globSync('android/app/src/main/res/font/*.xml').map((file) => basename(file, '.xml'));
  return `${/^package .*/m.exec(activity)![0]}
object BuildConfig { const val IS_NEW_ARCHITECTURE_ENABLED = true; const val REACT_NATIVE_RELEASE_LEVEL = "" }
object R { object font { ${fonts.map((font) => `const val ${font} = 0`).join('; ')} } }`;
}

function writeStandIns(folder: string, classes: string[]) {
  classes.forEach((text, place) => {
    const [, name, semicolon] = /^package ([\w.]+)(;?)/.exec(text)!;
    // Java's classes are found by the names of their files.
    const file = semicolon ? `${/(?:class|interface) (\w+)/.exec(text)![1]}.java` : `${place}.kt`;
    const path = join(folder, ...name!.split('.'), file);
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, text);
  });
}

/** The command that compiles it all. */
export function prepareKotlin(scratch: string): string {
  const own = globSync('android/app/src/main/java/**/*.kt');
  const mended = globSync('patches/*.patch')
    .flatMap((patch) => [...readFileSync(patch, 'utf8').matchAll(/^\+\+\+ b\/(.*\.kt)$/gm)])
    .map(([, file]) => file!);
  const standIns = readFileSync(join(import.meta.dirname, 'standIns.txt'), 'utf8').split(/^(?=package )/m);
  const activity = readFileSync(
    own.find((file) => file.endsWith('MainActivity.kt'))!,
    'utf8',
  );
  writeStandIns(join(scratch, 'standIns'), [...standIns.slice(1), appClasses(activity)]);
  return [
    `java -XX:TieredStopAtLevel=1 -cp "${COMPILER}/lib/*" org.jetbrains.kotlin.cli.jvm.K2JVMCompiler -nowarn`,
    `-kotlin-home ${COMPILER} -cp ${COMPILER}/lib/kotlinx-coroutines-core-jvm.jar -d ${scratch}/classes`,
    join(scratch, 'standIns'),
    ...own,
    ...mended,
  ].join(' ');
}
