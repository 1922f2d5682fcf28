import type { EventDetail, LinkItem, PaymentLink, RequiredData } from '@/api/gateway';
import type { PayTerminal } from '@/core/stores/types';
import LinkDetailsScreen from './details/LinkDetailsScreen';
import SharePaymentUrlScreen from './details/SharePaymentUrlScreen';
import EditPaymentLinkScreen from './editing/EditPaymentLinkScreen';
import DisabledPaymentLinksScreen from './list/DisabledPaymentLinksScreen';
import type { Screens } from '@/ui/pages/stackOf';
import {
  GeneratePaymentLinkScreen01,
  GeneratePaymentLinkScreen02,
  GeneratePaymentLinkScreen03,
  GeneratePaymentLinkScreen04,
} from './writing/GenerateLinkScreens';
import { PaymentLinkScreen01, PaymentLinkScreen02, PaymentLinkScreen03 } from './writing/PaymentLinkScreens';

/** A question to the payer while the link is being written. Only what is `enabled` is sent. */
export interface PayerFormRow extends RequiredData {
  editable: boolean;
  enabled: boolean;
}

/** What a wizard writes: a new link, or one that was there. */
interface Opened {
  isEditing?: boolean;
  linkData?: PaymentLink;
  /** Passed by the screens that open a wizard, but not used: it writes for the selected terminal. */
  selectedTerminal?: PayTerminal;
}

/** The items of a link that sells some, or the event. */
export interface SoldData {
  itemsDetail?: LinkItem[];
  calculatedTotalPrice?: number;
  eventDetail?: EventDetail;
}

export interface LinkDetailsData {
  title: string;
  description: string;
  /** Digits; empty when payers name the amount. */
  price: string;
  /** Digits; counts while `showCount`. */
  count: string;
  showCount: boolean;
  expirationDate: PaymentLink['expirationDate'];
  headerMediaImageId: string;
}

export interface PayerFormData {
  requiredData: PayerFormRow[];
}

/**
 * Payment links. What is written in a wizard exists only in these parameters: each step hands on what it was given, and
 * its own part.
 */
export type LinkRoutes = {
  GeneratePaymentLinkScreen01: Opened & { type: 'PURCHASE' | 'EVENT' };
  GeneratePaymentLinkScreen02: LinkRoutes['GeneratePaymentLinkScreen01'] & { step01Data: SoldData };
  GeneratePaymentLinkScreen03: LinkRoutes['GeneratePaymentLinkScreen02'] & { step02Data: LinkDetailsData };
  GeneratePaymentLinkScreen04: LinkRoutes['GeneratePaymentLinkScreen03'] & { step03Data: PayerFormData };
  PaymentLinkScreen01: Opened & { type: 'PAYMENT' };
  PaymentLinkScreen02: LinkRoutes['PaymentLinkScreen01'] & { step01Data: LinkDetailsData };
  PaymentLinkScreen03: LinkRoutes['PaymentLinkScreen02'] & { step02Data: PayerFormData };
  EditPaymentLinkScreen: { linkData: PaymentLink };
  /** A payment leads here with the link's id and type alone. */
  LinkDetailsScreen: { linkData: Pick<PaymentLink, 'id' | 'type'> & Partial<PaymentLink> };
  SharePaymentUrlScreen: { linkData: PaymentLink };
  DisabledPaymentLinksScreen: undefined;
};

export const linkScreens: Screens<LinkRoutes> = {
  GeneratePaymentLinkScreen01,
  GeneratePaymentLinkScreen02,
  GeneratePaymentLinkScreen03,
  GeneratePaymentLinkScreen04,
  PaymentLinkScreen01,
  PaymentLinkScreen02,
  PaymentLinkScreen03,
  EditPaymentLinkScreen,
  LinkDetailsScreen,
  SharePaymentUrlScreen,
  DisabledPaymentLinksScreen,
};
