import { Fragment, useEffect, useId, type ReactNode } from 'react';
import { makeAutoObservable, observableShallow } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { holdKeys } from '@/core/platform/window/heldKeys';
import { PressShield, useNotedPresses } from './heldPresses';

/** The open windows, the topmost last, and what is drawn above everything. */
class Overlay {
  windows: string[] = [];
  /** The windows that stay as they are for now, each as often as it is held. */
  held: string[] = [];
  contents = new Map<string, ReactNode>();

  constructor() {
    makeAutoObservable(this, { windows: observableShallow, held: observableShallow, contents: observableShallow });
  }
  open(window: string) {
    this.windows.push(window);
  }
  close(window: string) {
    this.windows = this.windows.filter((other) => other !== window);
  }
  get front() {
    return this.windows.at(-1);
  }
  get isFrontHeld() {
    return this.front !== undefined && this.held.includes(this.front);
  }
  hold(window: string) {
    this.held.push(window);
  }
  release(window: string) {
    this.held.splice(this.held.indexOf(window), 1);
  }
  draw(id: string, content: ReactNode) {
    this.contents.set(id, content);
  }
  remove(id: string) {
    this.contents.delete(id);
  }
}

const overlay = new Overlay();

/**
 * Holds the window in front until the result is called: it can't be closed, and takes nothing that would get lost. The
 * screen below all windows goes on as before.
 */
export function holdWindow(): () => void {
  const { front } = overlay;
  if (front === undefined) return () => undefined;
  overlay.hold(front);
  return () => overlay.release(front);
}

export const isWindowHeld = () => overlay.isFrontHeld;

interface PortalHostProps {
  /** A modal's and not the root's. */
  isModal?: boolean;
  children: ReactNode;
}

/** Holds a window's content: the root's, or that of a modal, which the system lays above all ordinary views. */
export const PortalHost = observer(function PortalHost({ isModal = false, children }: PortalHostProps) {
  const id = useId();
  const notedPresses = useNotedPresses();
  useEffect(() => {
    overlay.open(id);
    return () => overlay.close(id);
  }, [id]);
  const isFront = overlay.front === id;
  const isHeld = isModal && isFront && overlay.isFrontHeld;
  useEffect(() => (isHeld ? holdKeys() : undefined), [isHeld]);
  return (
    <View {...notedPresses} style={{ flex: 1 }}>
      {children}
      {isHeld ? <View aria-hidden style={StyleSheet.absoluteFill} /> : null}
      {isFront && [...overlay.contents].map(([key, content]) => <Fragment key={key}>{content}</Fragment>)}
      <PressShield />
    </View>
  );
});

/** Draws its children above everything else, in whichever window lies on top. */
export function Portal({ children }: { children: ReactNode }) {
  const id = useId();
  useEffect(() => overlay.draw(id, children), [id, children]);
  useEffect(() => () => overlay.remove(id), [id]);
  return null;
}
