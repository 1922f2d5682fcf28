import { configure } from '@testing-library/react';

// A busy machine draws late. What takes longer than this won't come.
configure({ asyncUtilTimeout: 10_000 });

// jsdom has no ResizeObserver; the web renderer measures views with one.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

// jsdom can't play videos.
HTMLMediaElement.prototype.play = async () => {};
HTMLMediaElement.prototype.pause = () => {};

// jsdom plays no CSS animations, at whose end a modal window opens or closes, so they end at once.
jest.mock('react-native-web/dist/exports/Modal/ModalAnimation', () => {
  const { useEffect } = jest.requireActual<typeof import('react')>('react');
  return function ModalAnimation(props: {
    visible?: boolean;
    onShow?: () => void;
    onDismiss?: () => void;
    children: React.ReactNode;
  }) {
    const { visible, onShow, onDismiss, children } = props;
    useEffect(() => {
      if (!visible) return undefined;
      onShow?.();
      return onDismiss;
      // oxlint-disable-next-line react/exhaustive-deps -- the callbacks change with every drawing
    }, [visible]);
    return visible ? children : null;
  };
});

// Tests press the steps of a wizard as soon as they show.
jest.mock('@/ui/pages/useSettled', () => ({ useSettled: () => true }));
