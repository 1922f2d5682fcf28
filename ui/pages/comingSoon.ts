import { lazyScreen } from './lazyScreen';

/** Stands in a route whose screen has not been built. */
export const comingSoon = lazyScreen(() => import('./PlaceholderScreen'));
