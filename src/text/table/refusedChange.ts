/** What the server has refused for good, to a runner who is elsewhere by now. */
export const refusedChange = {
  words: (words: string) => `Your words couldn’t be saved. Tap to copy them: “${words}”`,
  setting: 'A setting that you changed couldn’t be saved. Please change it again.',
};
