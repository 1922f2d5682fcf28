import { Fragment, useEffect, useId, type ReactNode } from 'react';
import { makeAutoObservable, observableShallow } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

/** How long a window takes to close. */
const SETTLING_MS = 250;

/** The open windows, the topmost last, and what is drawn above everything. */
class Overlay {
  windows: string[] = [];
  contents = new Map<string, ReactNode>();
  isSettling = false;
  private settling: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    makeAutoObservable(this, { windows: observableShallow, contents: observableShallow });
  }
  open(window: string) {
    this.windows.push(window);
  }
  close(window: string) {
    this.windows = this.windows.filter((other) => other !== window);
  }
  settle() {
    this.isSettling = true;
    clearTimeout(this.settling);
    this.settling = setTimeout(() => this.endSettling(), SETTLING_MS);
  }
  endSettling() {
    this.isSettling = false;
  }
  draw(id: string, content: ReactNode) {
    this.contents.set(id, content);
  }
  remove(id: string) {
    this.contents.delete(id);
  }
}

const overlay = new Overlay();

/** Holds a window's content: the root's, or that of a modal, which the system lays above all ordinary views. */
export const PortalHost = observer(function PortalHost({ children }: { children: ReactNode }) {
  const id = useId();
  useEffect(() => {
    overlay.open(id);
    return () => overlay.close(id);
  }, [id]);
  return (
    <>
      {children}
      {overlay.windows.at(-1) === id &&
        [...overlay.contents].map(([key, content]) => <Fragment key={key}>{content}</Fragment>)}
      {overlay.isSettling ? <View aria-hidden style={StyleSheet.absoluteFill} /> : null}
    </>
  );
});

/** After a double press that closes a window, keeps the second press from reaching what lies below. */
export function useSettling(isOpen: boolean): void {
  useEffect(() => (isOpen ? () => overlay.settle() : undefined), [isOpen]);
}

/** Draws its children above everything else, in whichever window lies on top. */
export function Portal({ children }: { children: ReactNode }) {
  const id = useId();
  useEffect(() => overlay.draw(id, children), [id, children]);
  useEffect(() => () => overlay.remove(id), [id]);
  return null;
}
