import type { Estimate } from '@/api/estimates';
import { businessStore } from '@/core/stores/business';
import type { DocumentForm } from '@/features/documents/editor/documentForm';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** The estimates' part of the documents' stack. */
export type EstimateRoutes = {
  /** `estimate` is one as the server gave it, or a draft; `isDuplicate` begins a new one like it. */
  AddEstimateScreen:
    | {
        estimate?: Estimate | DocumentForm;
        isDuplicate?: boolean;
        invoiceType?: 'ESTIMATE';
        shouldNavigateToItems?: boolean;
      }
    | undefined;
  EstimateDetailsScreen: { estimateDetails: Estimate; showShareModal?: boolean };
  EstimatesScreen: undefined;
};

export const estimateScreens: Screens<EstimateRoutes> = {
  AddEstimateScreen: guardedScreen(
    () => businessStore.hasAuthority('CREATE_ESTIMATE'),
    lazyScreen(() => import('./editor/AddEstimateScreen')),
  ),
  EstimateDetailsScreen: lazyScreen(() => import('./details/EstimateDetailsScreen')),
  EstimatesScreen: lazyScreen(() => import('./list/EstimatesScreen'), 'ESTIMATES'),
};
