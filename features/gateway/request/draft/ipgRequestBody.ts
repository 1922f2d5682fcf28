import type { IpgRegistrationRequest } from '@/api/gatewayRequests';
import { withScheme } from '@/core/webAddress';
import { REQUEST_TYPES, type IpgRequestDraft } from './ipgRequestDraft';

/** With its leading 0. What doesn't end in ten digits goes as it is. */
export function formatMobileNumber(text: string): string {
  const digits = text.slice(-10);
  return /^\d{10}$/.test(digits) ? `0${digits}` : text;
}

/** In lower case and with its scheme. A phone's keyboard begins with a capital. */
export function formatWebsiteUrl(text: string): string {
  return text && withScheme(text.toLowerCase());
}

const withMobile = <Part extends { mobileNumber: string }>(part: Part): Part => ({
  ...part,
  mobileNumber: formatMobileNumber(part.mobileNumber || ''),
});

/** What is missing stays so: it would count as 0. */
const toNumber = (code: string | number) => (code ? Number(code) : code);

/** The application as the server takes it. The draft keeps what the steps show. */
export function ipgRequestBody(
  { requestType, personalInfo, businessInfo, ...draft }: IpgRequestDraft,
  documents: Record<string, string>,
): IpgRegistrationRequest {
  const { imageUrl: _, ...terminalInfo } = draft.terminalInfo;
  const { ipgInfo, bankInfo } = draft;
  return {
    ...draft,
    terminalInfo,
    contactPersonInfo: withMobile(draft.contactPersonInfo),
    ipgInfo: {
      ...ipgInfo,
      website: formatWebsiteUrl(ipgInfo.website || ''),
      enamadRateType: toNumber(ipgInfo.enamadRateType),
    },
    bankInfo: { ...bankInfo, branchCode: toNumber(bankInfo.branchCode) },
    ...(requestType === REQUEST_TYPES.INDIVIDUAL ? { personalInfo: withMobile(personalInfo) } : { businessInfo }),
    documents,
  };
}
