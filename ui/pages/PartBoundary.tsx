import { Component, type ReactNode } from 'react';
import { logCrashLine } from '@/core/telemetry';

interface PartBoundaryProps {
  /** What the part shows. After a failure, new content is drawn again. */
  content: unknown;
  children: ReactNode;
}

interface State {
  hasFailed: boolean;
  content?: unknown;
}

/** Surrounds a part of a screen with content from outside. If that can't be drawn, the rest of the screen stays. */
export class PartBoundary extends Component<PartBoundaryProps, State> {
  override state: State = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  static getDerivedStateFromProps({ content }: PartBoundaryProps, state: State): State | null {
    return content === state.content ? null : { hasFailed: false, content };
  }

  override componentDidCatch(error: Error) {
    logCrashLine(error.message);
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
