import type * as api from '@/api/gatewayRequests';
import { citiesOfProvince, provinces } from '@/local-backend/places';
import { rowsOf } from '@/local-backend/server/businesses';
import { filePath, storedFiles, storeText } from '@/local-backend/server/files';
import { flag, optional, read, record } from '@/local-backend/server/input';
import { pdfOf } from '@/local-backend/server/pdf';
import { checkProof, hasNew, plainNumber } from '@/local-backend/server/proof';
import { newId } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, get, post, put, type Answers, type SignedInCall } from '@/local-backend/server/router';
import { guildCategories, guildsOf } from './guilds';
import { ipgRequests, isIdentity, isTaken } from './terminals';

/** The papers without which nobody gets a gateway. */
const papers: Record<api.IpgRequestType, string[]> = {
  INDIVIDUAL: ['birthCertificate', 'nationalCard', 'nationalCardBack', 'property', 'workPermit', 'enamad', 'signature'],
  BUSINESS: [
    'firstBirthCertificate',
    'firstNationalCard',
    'firstNationalCardBack',
    'property',
    'officialPaper',
    'statutes',
    'workPermit',
    'enamad',
    'firstSignature',
    'seal',
  ],
};

/** Where the gateway's money goes. */
const accountsOf = ({ bankInfo }: Pick<api.IpgRegistrationRequest, 'bankInfo'>) =>
  [bankInfo.accountNumber, bankInfo.ibanNumber].map(plainNumber);

/** Keeps an application in place of the one before. A contract for it is drawn up at once. */
function submit(call: SignedInCall<':companyId', api.IpgRegistrationRequest>, kind?: api.IpgRequestType) {
  const { business, user, body, origin } = call;
  const request = read(body, {
    terminalInfo: record,
    storeInfo: record,
    contactPersonInfo: record,
    ipgInfo: record,
    taxInfo: record,
    bankInfo: record,
    personalInfo: optional(record),
    businessInfo: optional(record),
    documents: record,
    hasRequestedBefore: flag,
  }) as unknown as api.IpgRegistrationRequest;
  const before = rowsOf(business, ipgRequests).at(0);
  if (hasNew(accountsOf(request), before && accountsOf(before))) checkProof(call);
  const customerType = kind ?? (request.businessInfo ? 'BUSINESS' : 'INDIVIDUAL');
  const { personalInfo, businessInfo, documents, terminalInfo } = request;
  if (!(customerType === 'BUSINESS' ? businessInfo : personalInfo)) refuse('SERVER_INPUT_WRONG');
  if (!isIdentity(terminalInfo.identity)) refuse('NOT_VALID_PAY_URL');
  if (isTaken(user, terminalInfo.identity)) refuse('THIS_URL_IS_ALREADY_TAKEN');
  const sent = Object.values(documents).filter(Boolean);
  const isComplete = papers[customerType].every((name) => documents[`${name}ImageMediaId`]);
  if (!isComplete || !sent.every((id) => storedFiles.get(id))) refuse('SERVER_PAPERS_MISSING');

  const _id = before?._id ?? newId();
  const contract = pdfOf('Contract for a payment gateway', '', `Request ${_id}`, `Address: ${terminalInfo.identity}`);
  const { _id: contractId } = storeText('contract.pdf', 'application/pdf', contract);
  const path = filePath(contractId);
  ipgRequests.put({ ...request, _id, companyId: business._id, customerType, contract: path });
  return { data: { id: _id, documents: { contractUrl: origin + path } } };
}

/** One application for each business: a further one takes its place. Only managers see it, as it holds a home address. */
export const gatewayRequestRoutes: Answers<typeof api> = {
  getStateList: get('/ipg-registration/state-list', () => ({ data: provinces })),
  getCityList: get('/ipg-registration/city-list', ({ query }) => ({
    data: citiesOfProvince.get(query.stateCode ?? '') ?? [],
  })),
  getGuildCategories: get('/ipg-registration/guild-categories', () => ({ data: guildCategories })),
  getSupplementaryCode: get('/ipg-registration/guild-categories/:code/guilds', ({ params }) => ({
    data: guildsOf(params.code),
  })),
  getCompanyLatestRequest: allowed(
    'UPDATE_COMPANY',
    get('/ipg-registration/:companyId', ({ business, origin }) => {
      const request = rowsOf(business, ipgRequests).at(0);
      if (!request) return { data: {} };
      const { customerType, storeInfo, contactPersonInfo, ipgInfo, taxInfo, bankInfo, personalInfo, businessInfo } =
        request;
      return {
        data: {
          customerType,
          storeInfo,
          contactPersonInformation: contactPersonInfo,
          ipgInformation: ipgInfo,
          taxInformation: taxInfo,
          bankInformation: bankInfo,
          personalInfo,
          businessInfo,
          documents: { contractUrl: request.contract && origin + request.contract },
          isConfirmed: Boolean(request.isConfirmed),
        },
      };
    }),
  ),
  requestIPG: allowed(
    'UPDATE_COMPANY',
    post('/ipg-registration/:companyId/:kind', (call) => {
      if (rowsOf(call.business, ipgRequests).length) refuse('SERVER_GATEWAY_REQUESTED');
      return submit(call, call.params.kind === 'individual' ? 'INDIVIDUAL' : 'BUSINESS');
    }),
  ),
  updateIpgRequest: allowed(
    'UPDATE_COMPANY',
    put('/ipg-registration/:companyId', (call) => {
      if (!rowsOf(call.business, ipgRequests).length) refuse('SERVER_GATEWAY_NOT_REQUESTED');
      return submit(call);
    }),
  ),
  submitContractDraft: allowed(
    'UPDATE_COMPANY',
    put('/ipg-registration/:companyId/confirm', ({ business }) => {
      const request = rowsOf(business, ipgRequests).at(0) ?? refuse('SERVER_GATEWAY_NOT_REQUESTED');
      ipgRequests.put(request, { isConfirmed: true });
    }),
  ),
};
