import type { ModalProps } from 'react-native';

let fading: (() => void)[] | undefined;

export const fadeOut = {
  /** Modals that close go on fading until the returned function is called. */
  hold() {
    const held: (() => void)[] = (fading = []);
    return () => {
      fading = undefined;
      held.forEach((dismiss) => dismiss());
    };
  },
};

// iOS tells when a modal has gone, and the next one waits for that. The preset's stand-in never does.
jest.doMock('react-native/Libraries/Modal/Modal', () => {
  const Silent = jest.requireActual('@react-native/jest-preset/jest/mocks/Modal').default;
  class Modal extends Silent {
    componentDidUpdate(before: ModalProps) {
      const { visible, onDismiss }: ModalProps = this.props;
      if (process.env.EXPO_OS !== 'ios' || !before.visible || visible || !onDismiss) return;
      if (fading) fading.push(onDismiss);
      else onDismiss();
    }
  }
  return { __esModule: true, default: Modal };
});
