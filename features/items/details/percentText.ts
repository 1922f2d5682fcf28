import { figureText } from '@/ui/fields/typedAmount';

/** A rate with its sign, which some are stored with. */
export const percentText = (rate: number | string | undefined): string =>
  `${figureText(String(rate).replace('%', '').trim())}%`;
