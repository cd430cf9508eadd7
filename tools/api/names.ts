const capitalise = (word: string) => word[0]!.toUpperCase() + word.slice(1).toLowerCase();

/** `GetPlanOverviewPDF` is exported as `GetPlanOverviewPdf…`, `getFullDayDetail` as `GetFullDayDetail…`. */
export const exportName = (operation: string) =>
  operation
    .match(/[A-Z]+(?![a-z])\d*|[A-Z]?[a-z]+\d*/g)!
    .map(capitalise)
    .join('');

/** `NEW_TO_RUNNING` is the member `NewToRunning`, `POWER_3S` is `Power_3S`; a value that is a word already names itself. */
export const memberName = (value: string) =>
  /[a-z]/.test(value)
    ? value
    : value
        .split('_')
        .map((word, index) => (/^\d/.test(word) ? `${index ? '_' : ''}${word}` : capitalise(word)))
        .join('');
