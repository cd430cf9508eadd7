const selectors = require('jsdom/lib/jsdom/living/helpers/selectors');

// Queries by role ask for the style of all that shows. For each, the test's browser tries all rules on the element and,
// for what is inherited, on each of its ancestors. Nearly every rule is for one class, which is quickly told.
const { matchesDontThrow } = selectors;
selectors.matchesDontThrow = (element, selector) =>
  /^\.[\w-]+$/.test(selector) ? element.classList.contains(selector.slice(1)) : matchesDontThrow(element, selector);

const styleRules = require('jsdom/lib/jsdom/living/helpers/style-rules');

// Until the page changes, the same rules match.
const { forEachMatchingSheetRuleOfElement } = styleRules;
const known = new WeakMap();
styleRules.forEachMatchingSheetRuleOfElement = (element, handleRule) => {
  const version = element._ownerDocument._version;
  let found = known.get(element);
  if (found?.version !== version) {
    known.set(element, (found = { version, rules: [] }));
    forEachMatchingSheetRuleOfElement(element, (rule) => found.rules.push(rule));
  }
  found.rules.forEach(handleRule);
};

// Only now, as it takes these functions when it loads.
module.exports = require('jest-environment-jsdom');
