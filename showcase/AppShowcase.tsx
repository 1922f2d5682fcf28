import { lazy } from 'react';
import { ShowcaseApp } from './ShowcaseApp';

/** What an area shows beside the kit: pieces that have no place in the app yet. */
const areas = {
  account: lazy(() => import('./areas/AccountSection')),
  business: lazy(() => import('./areas/BusinessSection')),
  home: lazy(() => import('./areas/HomeSection')),
  loans: lazy(() => import('./areas/LoansSection')),
};

export const AppShowcase = () => <ShowcaseApp areas={areas} />;
