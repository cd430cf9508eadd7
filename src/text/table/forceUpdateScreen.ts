export const forceUpdateScreen = {
  title: 'Time to update…',
  subTitle:
    'We’re always working hard to make improvements. To start using the latest features please update Kelvo now.',
  updateBtn: 'Update now',
};
