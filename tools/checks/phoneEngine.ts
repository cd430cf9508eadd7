/** A lint rule: refuses what browsers and Node have and the phones' engine lacks. e2e/phone takes the same away. */
import type { Rule } from 'eslint';
import type { Node } from 'estree';

const METHODS: Record<string, string> = {
  toSorted: 'Write [...list].sort().',
  formatRange: 'Format both ends.',
  formatRangeToParts: 'Format both ends.',
  formatToParts: 'Only Android has it. Format each part alone.',
};

const MEMBERS: Record<string, string[]> = {
  Array: ['fromAsync'],
  RegExp: ['escape'],
  crypto: ['randomUUID', 'subtle'],
  Intl: [
    'RelativeTimeFormat',
    'PluralRules',
    'ListFormat',
    'DisplayNames',
    'Segmenter',
    'Locale',
    'DurationFormat',
    'supportedValuesOf',
  ],
};

const ISO_DATE = /^\d{4}(-\d\d){0,2}([T ]\d\d:\d\d\S*)?$/;

const nameOf = (node: Node): string =>
  node.type === 'Identifier' ? node.name : node.type === 'MemberExpression' ? nameOf(node.property) : '';
const textOf = (node?: Node) => (node?.type === 'Literal' && typeof node.value === 'string' ? node.value : undefined);

export const phoneEngine: Rule.RuleModule = {
  create(context) {
    const lacks = (node: Node, what: string, hint = '') =>
      context.report({ node, message: `The phones' engine lacks ${what}. ${hint}`.trim() });

    function checkMember(node: Node, owner: Node, name: string) {
      const ownerName = nameOf(owner);
      if (Object.hasOwn(METHODS, name)) lacks(node, name, METHODS[name]);
      if (Object.hasOwn(MEMBERS, ownerName) && MEMBERS[ownerName]!.includes(name)) lacks(node, `${ownerName}.${name}`);
    }

    function checkCall(node: Node & { callee: Node; arguments: Node[] }) {
      const callee = context.sourceCode.getText(node.callee);
      if (callee === 'RegExp' && textOf(node.arguments[1])?.includes('v')) lacks(node, 'the flag v');
      const date = callee === 'Date' || callee === 'Date.parse' ? textOf(node.arguments[0]) : undefined;
      if (date !== undefined && !ISO_DATE.test(date)) lacks(node, 'a reader for dates other than ISO ones');
    }

    return {
      MemberExpression: (node) => checkMember(node, node.object, textOf(node.property) ?? nameOf(node.property)),
      VariableDeclarator({ id, init }) {
        if (id.type !== 'ObjectPattern' || !init) return;
        for (const part of id.properties) if (part.type === 'Property') checkMember(part, init, nameOf(part.key));
      },
      CallExpression: checkCall,
      NewExpression: checkCall,
      Literal(node) {
        if ('regex' in node && node.regex.flags.includes('v')) lacks(node, 'the flag v');
      },
      ObjectExpression(node) {
        const names = node.properties.map((part) => (part.type === 'Property' ? nameOf(part.key) : ''));
        if (names.includes('timeStyle') && names.includes('hourCycle')) {
          context.report({ node, message: 'iOS ignores hourCycle beside timeStyle. Ask for hour and minute.' });
        }
      },
    };
  },
};
