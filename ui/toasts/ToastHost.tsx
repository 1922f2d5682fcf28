/*
 * Draws the toasts of the shared store in a portal and lets each one leave after its time or at a
 * tap. Here a toast is removed from the store when its fade-out has finished, and that removal
 * unmounts it. The start times are kept outside the components, so they outlast a remount.
 */
import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Animated, TouchableOpacity, View } from 'react-native';
import { useLatestCallback } from '@/core/useLatestCallback';
import { passThrough } from '@/ui/look/passThrough';
import { Portal } from '@/ui/look/Portal';
import { fade, ToastCard } from './ToastCard';
import { toastStore, type PostedToast } from './toasts';

const STAY_MS = 5000;

/** When each toast came into view. A modal that opens draws the toasts anew, and they go on from there. */
const shownAt = new WeakMap<PostedToast, number>();

function PassingToast({ toast }: { toast: PostedToast }) {
  const { message, type } = toast;
  // A toast that is drawn anew is already known here, so it starts fully visible instead of fading
  // in twice.
  const isNew = !shownAt.has(toast);
  const level = useState(() => new Animated.Value(isNew ? 0 : 1))[0];

  const leave = () => {
    // An interrupted fade reports `finished` as false, and the toast then stays in the store.
    fade(level, 0).start(({ finished }) => finished && toastStore.removeToast(toast.id));
  };
  const onShow = useLatestCallback(() => {
    const start = shownAt.get(toast) ?? Date.now();
    shownAt.set(toast, start);
    fade(level, 1).start();
    // A redrawn toast gets only the rest of its time: after 3000 ms it has 2000 left.
    return setTimeout(leave, STAY_MS - (Date.now() - start));
  });
  useEffect(() => {
    const timer = onShow();
    return () => clearTimeout(timer);
  }, [onShow]);

  return (
    <TouchableOpacity activeOpacity={0.9} focusable={false} onPress={leave} style={{ width: '70%' }}>
      <ToastCard message={message} type={type} level={level} />
    </TouchableOpacity>
  );
}

const Toasts = observer(function Toasts() {
  if (toastStore.messages.length === 0) return null;
  return (
    <View
      style={[
        { position: 'absolute', top: 25, start: 0, end: 0, zIndex: 100000, alignItems: 'center', gap: 8 },
        passThrough,
      ]}
    >
      {toastStore.messages.map((toast) => (
        <PassingToast key={toast.id} toast={toast} />
      ))}
    </View>
  );
});

const toasts = <Toasts />;

/** Draws the posted toasts above every screen and every modal. */
export function ToastHost() {
  return <Portal>{toasts}</Portal>;
}
