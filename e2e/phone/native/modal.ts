import type { ModalProps } from 'react-native';

let rising: (() => void)[] | undefined;
let fading: (() => void)[] | undefined;

export const fadeIn = {
  /** Modals that open go on fading in until the returned function is called. */
  hold() {
    const held: (() => void)[] = (rising = []);
    return () => {
      rising = undefined;
      held.forEach((show) => show());
    };
  },
};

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

let refusals = 0;

/** The next modal that opens is never shown, as iOS does it to one that comes at a bad moment. */
export const refuseModal = (): void => void (refusals = 1);

// iOS tells when a modal has come and when it has gone, and the app waits for both. The preset's stand-in never does.
jest.doMock('react-native/Libraries/Modal/Modal', () => {
  const Silent = jest.requireActual('@react-native/jest-preset/jest/mocks/Modal').default;
  class Modal extends Silent {
    componentDidMount() {
      if (!this.props.visible || refusals-- > 0) return;
      if (rising) rising.push(() => this.props.onShow?.());
      else this.props.onShow?.();
    }

    componentDidUpdate(before: ModalProps) {
      const { visible, onDismiss }: ModalProps = this.props;
      if (!before.visible) this.componentDidMount();
      if (process.env.EXPO_OS !== 'ios' || !before.visible || visible || !onDismiss) return;
      // iOS ignores it, and the modal stays for good.
      if (rising) return;
      if (fading) fading.push(onDismiss);
      else onDismiss();
    }
  }
  return { __esModule: true, default: Modal };
});
