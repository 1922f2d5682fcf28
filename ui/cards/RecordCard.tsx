import type { ComponentProps } from 'react';
import { Panel } from './Panel';

/** The card of a record in a list: its picture, what it is, and its buttons side by side. */
export const RecordCard = ({ style, ...panel }: ComponentProps<typeof Panel>) => (
  <Panel {...panel} style={[{ flexDirection: 'row', alignItems: 'center', gap: 12 }, style]} />
);
