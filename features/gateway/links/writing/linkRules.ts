import type {
  PaymentLink,
  PaymentLinkBody,
  PaymentLinkProperty,
  PaymentLinkType,
  TerminalSettings,
} from '@/api/gateway';
import type { EveryField } from '@/core/everyField';
import { layChanges } from '@/core/request/layChanges';
import { t } from '@/core/translations/LanguageProvider';
import type { LinkDetailsData, PayerFormRow, SoldData } from '@/features/gateway/links/linkRoutes';
import { rialText } from '@/ui/amounts/RialAmountText';
import { checkErrors } from '@/ui/amounts/checks';
import { mediaIdFromAddress } from '@/ui/files/storedFiles';
import { askedOf, payerFormRows } from './payerForm';

const SMALLEST_PRICE = 100_000;

/** Why an amount can't be a link's price; nothing when it can, or when payers are to name the amount. */
export function linkAmountProblem(text: string, limits: TerminalSettings = {}) {
  if (text === '') return undefined;
  const { sharedIPGMinAmount: least, sharedIPGDailyPaymentAmount: most } = limits;
  const amount = Number(text);
  if (checkErrors(text) || !Number.isInteger(amount) || amount < SMALLEST_PRICE) return 'INVALID_PAYMENT_AMOUNT';
  if (least && amount < least) return 'AMOUNT_BELOW_MINIMUM';
  return most && amount > most ? 'AMOUNT_ABOVE_MAXIMUM' : undefined;
}

/** The same in words. */
export function linkAmountError(text: string, limits: TerminalSettings = {}): string {
  const problem = linkAmountProblem(text, limits);
  if (!problem) return '';
  const ownWords = {
    INVALID_PAYMENT_AMOUNT: '',
    AMOUNT_BELOW_MINIMUM: `Amount must be at least ${rialText(limits.sharedIPGMinAmount ?? 0)}`,
    AMOUNT_ABOVE_MAXIMUM: `Amount must not exceed ${rialText(limits.sharedIPGDailyPaymentAmount ?? 0)}`,
  };
  return t(problem) || ownWords[problem];
}

/** Whether a text says how many can pay. */
export const isPaymentCount = (text: string) =>
  /^\d+$/.test(text) && Number(text) > 0 && Number.isSafeInteger(Number(text));

/** What a form of a link begins with. */
export const detailsOf = (link?: PaymentLink, proposedPrice = 0): EveryField<LinkDetailsData> => ({
  title: link?.title ?? '',
  description: link?.description ?? '',
  price: String(Number(link?.price) || proposedPrice || ''),
  count: String(link?.count ?? ''),
  showCount: typeof link?.count === 'number',
  expirationDate: link?.expirationDate ?? null,
  headerMediaImageId: mediaIdFromAddress(link?.headerImageUrl ?? ''),
});

export interface LinkForm extends SoldData, LinkDetailsData {
  type: PaymentLinkType;
  requiredData: readonly PayerFormRow[];
  properties: readonly PaymentLinkProperty[];
  /** Left out by the wizards, which always save active links. */
  enabled?: boolean;
  redirectLink?: string;
}

/** The body for a new link. Empty fields are left out, which also removes them from an existing link. */
export function linkBody(form: LinkForm): EveryField<Omit<PaymentLinkBody, 'removeHeader'>> {
  const { type, count, showCount, itemsDetail = [], eventDetail } = form;
  return {
    type,
    title: form.title,
    description: form.description,
    enabled: form.enabled ?? true,
    requiredData: askedOf(form.requiredData),
    price: Number(form.price) > 0 ? Number(form.price) : undefined,
    count: showCount && count !== '' ? Number(count) : undefined,
    expirationDate: form.expirationDate || undefined,
    redirectLink: form.redirectLink || undefined,
    headerMediaImageId: form.headerMediaImageId || undefined,
    eventDetail: type === 'EVENT' ? eventDetail : undefined,
    properties: form.properties.length ? [...form.properties] : undefined,
    itemsDetail: itemsDetail.length ? itemsDetail : undefined,
  };
}

/** Makes the form's questions from those of a link. */
export type RowsOf = typeof payerFormRows;

const bodyOf = (link: PaymentLink, rowsOf: RowsOf) =>
  linkBody({
    ...link,
    ...detailsOf(link),
    requiredData: rowsOf(link.requiredData),
    properties: link.properties ?? [],
  });

/**
 * A link that was there, as the server has it now, with what the form has changed since it was `opened`: places that were
 * sold meanwhile aren't on offer again.
 */
export function changedLinkBody(
  form: LinkForm,
  opened: PaymentLink,
  newest: PaymentLink,
  rowsOf: RowsOf = payerFormRows,
): PaymentLinkBody {
  const body = layChanges(bodyOf(newest, rowsOf), bodyOf(opened, rowsOf), linkBody(form));
  return {
    ...body,
    enabled: form.enabled === undefined ? true : body.enabled,
    ...(!body.headerMediaImageId && { removeHeader: true as const }),
  };
}
