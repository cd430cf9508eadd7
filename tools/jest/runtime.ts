import { Script } from 'node:vm';

import JestRuntime from 'jest-runtime';

type Find = (from: string, name: string, options?: object) => string | null;
interface Resolver {
  resolveStubModuleName: Find;
  resolveModule: Find;
}

/** The part of Jest's runtime that we build on. Its package keeps most of it private: look here after an upgrade. */
export declare class Base {
  protected _resolver: Resolver;
  protected _moduleRegistry: Map<string, unknown>;
  protected _sourceMapRegistry: Map<string, string>;
  protected transformFile(file: string, options: unknown): string;
  protected wrapCodeInModuleWrapper(code: string): string;
  protected createScriptFromCode(code: string, file: string): Script;
  protected jestObjectCaches: Map<string, object>;
  protected _createJestObjectFor(file: string): object;
  resetModules(): void;
  teardown(): void;
}
const Runtime = (JestRuntime as unknown as { default: typeof Base }).default;

type Loaded = Map<string, { code: string; sourceMap?: string; script?: Script }>;
/** By the run's resolver, of which there is a new one once files have changed. */
const runs = new WeakMap<Resolver, Loaded>();

/** Jest asks again at each `require`, several times. */
function remember(find: Find): Find {
  const known = new Map<string, Map<string, string | null>>();
  return function (this: Resolver, from, name, options) {
    let names = known.get(from);
    if (!names) known.set(from, (names = new Map()));
    let file = names.get(name);
    if (file === undefined) names.set(name, (file = find.call(this, from, name, options)));
    return file;
  };
}

/** Those that are looked up most, millions of times. In a test's world that takes far longer than to read a variable. */
const GLOBALS = 'Array, Boolean, Error, Map, Math, Object, Set, String, Symbol';

/** A test file loads thousands of others. What one before it has loaded in this process isn't read and compiled again. */
export default class SharingRuntime extends Runtime {
  private get loaded(): Loaded {
    const resolver = this._resolver;
    if (!runs.has(resolver)) {
      runs.set(resolver, new Map());
      resolver.resolveStubModuleName = remember(resolver.resolveStubModuleName);
      resolver.resolveModule = remember(resolver.resolveModule);
    }
    return runs.get(resolver)!;
  }

  protected override transformFile(file: string, options: unknown): string {
    const known = this.loaded.get(file);
    if (known?.sourceMap) this._sourceMapRegistry.set(file, known.sourceMap);
    if (known) return known.code;
    const code = super.transformFile(file, options);
    this.loaded.set(file, { code, sourceMap: this._sourceMapRegistry.get(file) });
    return code;
  }

  /** Jest's own scripts hold on to the test file that has compiled them, with all of its page. */
  protected override createScriptFromCode(code: string, file: string): Script {
    const known = this.loaded.get(file)!;
    if (!known.script) {
      const wrapped = this.wrapCodeInModuleWrapper(code).replace(/;$/, '');
      known.script = new Script(`((${GLOBALS}) => ${wrapped})(${GLOBALS})`, { filename: file });
    }
    return known.script;
  }
}
