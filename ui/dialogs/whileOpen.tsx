import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';

interface Flag {
  /** For callers that keep the window's flag instead of mounting it only while it is open. */
  isModalVisible?: boolean;
}

/** An `observer` that is a window: it is mounted while it is open, and so begins anew each time. */
export function whileOpen<Props extends object>(
  window: (props: Props) => ReactNode,
): (props: Props & Flag) => ReactNode {
  const Window = observer(window);
  return function WhileOpen(props: Props & Flag) {
    return props.isModalVisible === false ? null : <Window {...props} />;
  };
}
