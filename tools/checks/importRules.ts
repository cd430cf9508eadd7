import { isTestCode } from './files.ts';
import { findCircles, findImporters, type Import, importsOf, pathOf, PLATFORMS, resolve } from './importGraph.ts';

/** From the bottom up; none imports one above it. Every folder of `src` that isn't named is a feature. */
const LAYERS = ['platform', 'services', 'api', 'text', 'ui', 'running', 'a feature', 'app'];

/**
 * The same within `running`, from what is planned to what shows it all. Its other folders hold single subjects, such as
 * shoes or coaches: they lie below these, and none imports another.
 */
const WITHIN_RUNNING = ['plan', 'recording', 'saving', 'activity', 'workout'];

/**
 * All that one feature may import of another: providers, and a few cards that only their own feature can fill. Keep it
 * short: what two features need belongs in `running`, or in `ui` if it knows nothing of running.
 */
export const SHARED_BY_FEATURES = [
  'src/activities/ManualActivityProvider.tsx',
  'src/community/NotificationsProvider.tsx',
  'src/community/usePushNotificationHandler.ts',
  'src/connections/AppleWatchProvider.tsx',
  'src/record/PendingActivityProvider.tsx',
  'src/record/RecordActivityProvider.tsx',
  'src/record/RecordTreadmillActivityProvider.tsx',
  'src/train/plan/offers/AdaptabilityUpdateOfferStatusView.tsx',
  'src/train/plan/sheets/AdditionalWorkoutBottomSheet.tsx',
  'src/train/plan/sheets/PlanUpgradeBottomSheet.tsx',
];

/** These say what routes and stored keys hold, so they may take types from anywhere. */
const TABLES_OF_TYPES = ['src/services/routes/screens.ts', 'src/services/store/forms.ts'];

/** Only these layers may use any library, and all of React Native. */
const NEAR_THE_DEVICE = ['platform', 'ui', 'app'];

/** The libraries of all other layers: they draw or compute, alike on phones and in the browser. */
const PORTABLE_LIBRARIES = [
  '@apollo/client',
  '@gorhom/bottom-sheet',
  '@react-navigation',
  '@shopify/flash-list',
  'expo-linear-gradient',
  'fflate',
  'graphql',
  'react',
  'react-native',
  'react-native-gesture-handler',
  'react-native-reanimated',
  'react-native-safe-area-context',
  'react-native-svg',
  'react-native-worklets',
  'rxjs',
  'tlds',
];

/** What to take in place of React Native's own controls and of its ways to the device. */
const INSTEAD: [names: RegExp, substitute: string][] = [
  [/^Text$/, 'AppText'],
  [/^(Pressable|Touchable\w+)$/, 'AppTouchable'],
  [/^Button$/, 'AppButton'],
  [/^TextInput$/, 'AppTextInput'],
  [/^Image(Background)?$/, 'AppImage'],
  [/^Switch$/, 'AppSwitch'],
  [/^Modal$/, 'AppModal'],
  [/^Alert$/, 'AppAlertModalV2'],
  [/^(\*|default)$/, 'single names'],
  [/^(Linking|AppState|BackHandler|Share|Clipboard|Vibration|Settings)$/, 'an adapter of src/platform'],
  [/(Android|IOS)$|^(NativeModules|NativeEventEmitter|TurboModuleRegistry)$/, 'an adapter of src/platform'],
];

/** The same for what an import doesn't show. `Platform.select({ web: … })` may give browsers a style of their own. */
const RAW_USES: [use: RegExp, advice: string][] = [
  [/<Animated\.Text\b/, "take AppText's animatedStyle or AppAnimatedText instead of Animated.Text"],
  [
    /\bPlatform\.(OS|Version|select(?!\(\{\s*web:))\b/,
    'ask @/platform/device instead of Platform, so that the simulated phone counts',
  ],
];

export interface Problem {
  /** The files that have a part in it. */
  files: string[];
  text: string;
}

const folderOf = (path: string) => path.split('/')[1]!;
const layerOf = (path: string) => (LAYERS.includes(folderOf(path)) ? folderOf(path) : 'a feature');
const isWithin = (path: string, folder: string) => path === folder || path.startsWith(`${folder}/`);

function faultOfLibrary(file: string, { specifier, loads, names }: Import): string | undefined {
  if (loads === 'never' || NEAR_THE_DEVICE.includes(layerOf(file))) return undefined;
  if (specifier.startsWith('react-native/') || !PORTABLE_LIBRARIES.some((library) => isWithin(specifier, library))) {
    return 'reach the device through an adapter of src/platform; a library that only draws or computes joins PORTABLE_LIBRARIES';
  }
  if (specifier !== 'react-native' && specifier !== 'react-native-gesture-handler') return undefined;
  const raw = names.flatMap((name) =>
    INSTEAD.filter(([pattern]) => pattern.test(name)).map(([, substitute]) => `take ${substitute} instead of ${name}`),
  );
  return raw.join(', ') || undefined;
}

function faultWithinRunning(file: string, target: string): string | undefined {
  const [from, to] = [file.split('/')[2]!, target.split('/')[2]!];
  if (from === to || WITHIN_RUNNING.indexOf(to) < WITHIN_RUNNING.indexOf(from)) return undefined;
  return `running/${from} doesn't lie above running/${to}, see WITHIN_RUNNING`;
}

function faultOfOwnCode(file: string, target: string, { loads }: Import): string | undefined {
  if (isTestCode(target) || /^(e2e|server|tools)\//.test(target)) return "the app can't hold what is made for tests";
  if (!target.startsWith('src/')) return undefined;
  const [from, to] = [layerOf(file), layerOf(target)];
  const isTypeOnly = loads === 'never';
  if (isTypeOnly && (TABLES_OF_TYPES.includes(file) || (to !== 'a feature' && to !== 'app'))) return undefined;
  if (LAYERS.indexOf(to) > LAYERS.indexOf(from)) return `${from} lies below ${to}`;
  if (from === 'running' && to === from) return faultWithinRunning(file, target);
  if (from === 'a feature' && to === from && folderOf(file) !== folderOf(target)) {
    if (SHARED_BY_FEATURES.includes(target)) return undefined;
    return "it is another feature's own; move it to src/running or src/ui, or see SHARED_BY_FEATURES";
  }
  if (isWithin(target, 'src/platform/simulator') && !NEAR_THE_DEVICE.includes(from)) return 'phones have no simulator';
  return undefined;
}

/** The folder that alone needs a file of `running`, be it through others of its files. `app` may take a feature's. */
function soleUserOf(file: string, importers: ReadonlyMap<string, Set<string>>): string | undefined {
  const users = new Set<string>();
  const reached = new Set([file]);
  for (const each of reached) {
    for (const importer of importers.get(each)!) {
      if (layerOf(importer) === 'running') reached.add(importer);
      else if (!TABLES_OF_TYPES.includes(importer)) users.add(folderOf(importer));
    }
  }
  if (users.size > 1) users.delete('app');
  return users.size === 1 ? [...users][0] : undefined;
}

/** Judges the app's code, given as the text of each file. Tests may import what they like. */
export function findProblems(sources: ReadonlyMap<string, string>): Problem[] {
  const appCode = [...sources].filter(([file]) => !isTestCode(file));
  const imports = new Map(appCode.map(([file, code]) => [file, importsOf(file, code)]));
  const importers = findImporters(imports);
  const problems = findCircles(imports).map((files) => ({ files, text: `imports in a circle: ${files.join(' -> ')}` }));

  for (const [file, code] of appCode) {
    const report = (text: string) => problems.push({ files: [file], text: file + text });
    if (layerOf(file) === 'a feature' && /^src\/[^/]+\/index\./.test(file)) {
      report(': a feature has no index, which would load all of it at once and close circles');
    }
    const soleUser = layerOf(file) === 'running' && soleUserOf(file, importers);
    if (soleUser)
      report(`: running holds what features share, and only ${soleUser} needs it; move it to src/${soleUser}`);
    if (!NEAR_THE_DEVICE.includes(layerOf(file))) {
      for (const [use, advice] of RAW_USES) if (use.test(code)) report(`: ${advice}`);
    }
    for (const taken of imports.get(file)!) {
      const path = pathOf(file, taken.specifier);
      const target = path && (PLATFORMS.map((platform) => resolve(path, platform, sources)).find(Boolean) ?? path);
      const fault = target ? faultOfOwnCode(file, target, taken) : faultOfLibrary(file, taken);
      if (fault) report(`:${taken.line} imports '${taken.specifier}': ${fault}`);
    }
  }
  return problems;
}
