import { lazy } from 'react';
import { ShowcaseApp } from '@/ui/showcase/ShowcaseApp';

/** What an area shows beside the kit: pieces that have no place in the app yet. */
const areas = {
  account: lazy(() => import('@/features/account/showcase/AccountSection')),
  business: lazy(() => import('@/features/business/showcase/BusinessSection')),
  home: lazy(() => import('@/features/home/showcase/HomeSection')),
  loans: lazy(() => import('@/features/home/showcase/LoansSection')),
};

export const AppShowcase = () => <ShowcaseApp areas={areas} />;
