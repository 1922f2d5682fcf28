import { useMemo, useState } from 'react';
import { Animated, PanResponder, Platform } from 'react-native';
import { animate } from '@/ui/look/animate';

const SNAPPING_MS = 250;
/** A swipe turns the page when it is this long, as a share of the page, or this fast, in points a millisecond. */
const MIN_SHARE = 0.25;
const MIN_SPEED = 0.3;

/** After a drag with the mouse, a browser sends a click to whatever lies below. After a touch it doesn't. */
function ignoreClick() {
  if (Platform.OS !== 'web') return;
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, { capture: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
}

/**
 * Pages that are swiped one at a time and never end: the page in front counts on in both directions. `step` is the way
 * to the next page, negative when that lies on the left. `position` follows the finger, in pages.
 */
export function useLoopingPages(step: number, canTurn: boolean, turningMs = SNAPPING_MS) {
  const [page, setPage] = useState(0);
  const [position] = useState(() => new Animated.Value(0));

  return useMemo(() => {
    let from = page;
    let isHeld = false;
    const turnTo = (target: number) => {
      isHeld = false;
      setPage(target);
      animate(position, target, turningMs);
    };
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => canTurn && Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        isHeld = true;
        from = page;
        // The finger may catch a page that is still moving.
        position.stopAnimation((value) => {
          from = value;
        });
      },
      onPanResponderMove: (_, { dx }) => {
        position.setValue(Math.min(Math.max(from - dx / step, page - 1), page + 1));
      },
      onPanResponderRelease: (_, { dx, vx }) => {
        ignoreClick();
        const isTurned = Math.abs(dx / step) > MIN_SHARE || (Math.abs(vx) > MIN_SPEED && vx * dx > 0);
        turnTo(isTurned ? page - Math.sign(dx / step) : page);
      },
      onPanResponderTerminate: () => turnTo(page),
    });
    const turnOn = () => {
      if (!isHeld) turnTo(page + 1);
    };
    return { page, position, panHandlers, turnOn };
  }, [page, position, step, canTurn, turningMs]);
}
