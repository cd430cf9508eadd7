export const experimentModal = {
  title: "What's New!",
};
