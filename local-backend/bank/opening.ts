import type * as api from '@/api/accountOpening';
import { isBankPassword, isBankUsername } from '@/features/accountOpening/bankUser/bankUserRules';
import { JOB_TITLES } from '@/features/accountOpening/jobTitles';
import { newAccountDeposit as offered } from '@/features/accountOpening/newAccountDeposit';
import { findPromotion } from '@/local-backend/campaigns';
import { whoSigned, type IdentityPerson } from '@/local-backend/identity';
import { citiesOfProvince, provinces } from '@/local-backend/places';
import { now, SECOND } from '@/local-backend/server/clock';
import { redeemOrderCode, sendOrderCode } from '@/local-backend/server/codes';
import { forgetGuesses } from '@/local-backend/server/guesses';
import {
  asSent,
  filled,
  ignored,
  number,
  optional,
  orRefuse,
  read,
  record,
  text,
  type Sent,
} from '@/local-backend/server/input';
import { checkProof } from '@/local-backend/server/proof';
import { collection, newId, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { atBank, get, type Answers, type Call } from '@/local-backend/server/router';
import { backendSettings } from '@/local-backend/server/settings';
import { hashPassword, type User } from '@/local-backend/server/users';
import { matchesSearch } from '@/ui/text/matchesSearch';
import { bankBranches } from './branches';
import { bankCards, cardProcesses, checkCard } from './cards';
import { bankCustomers, findBankCustomer } from './customers';
import { bankDeposits, BANKS_OWN_DEPOSIT, moveMoney } from './ledger';
import { endSessionsOf } from './sessions';

const { post } = atBank;

/** Rials, for those who pay the opening with a card. Without one it costs nothing. */
export const OPENING_COMMISSION = 1_250_000;

/** An order to make somebody a customer. */
interface Definition {
  /** The national code. */
  _id: string;
  /** When the bank has finished the order. */
  runsUntil: number;
}

export const definitions = collection<Definition>('bankDefinitions');
/** National codes of people for whom the bank opens no account. */
export const bankRefusals = collection<{ _id: string }>('bankRefusals');

/** 25 of them, so that the last page is half full. */
const cities = provinces.slice(0, 25).map(({ name }, index) => ({ code: 1001 + index, name }));
const issueLocations = provinces
  .flatMap(({ code }) => citiesOfProvince.get(code)!)
  .map(({ code, name }) => ({ issueLocationCode: Number(code), issueLocationName: name }));
const religions = ['اسلام', 'مسیحیت', 'یهودیت', 'زرتشتی', 'سایر'].map((religionName, index) => ({
  religionId: index + 1,
  religionName,
}));

/** The part of a list that a request asks for, of all or of what it searches for. */
function partOf<Row>(rows: Row[], { query }: Call, nameOf: (row: Row) => string, term = '') {
  const found = rows.filter((row) => matchesSearch(nameOf(row), term));
  const start = Number(query.offset) || 0;
  return { rows: found.slice(start, start + (Number(query.length) || 10)), totalRecords: found.length };
}

const listCities = get('/neobank/general/cities', (call) => {
  const { rows, totalRecords } = partOf(cities, call, ({ name }) => name, call.query.cityName);
  return { data: { result: { cities: rows, totalRecords } } };
});

const listIssueLocations = get('/neobank/general/issueLocations', (call) => {
  const nameOf = (place: api.BankIssueLocation) => place.issueLocationName;
  const { rows, totalRecords } = partOf(issueLocations, call, nameOf, call.query.issueLocationName);
  return { data: { result: { issueLocations: rows, totalRecords } } };
});

/** How far a person is on the way to being a customer. */
function stateOf({ _id: nationalCode }: Kept<IdentityPerson>): api.BankCustomerState {
  const customer = findBankCustomer(nationalCode);
  if (bankRefusals.get(nationalCode)) return { state: 'UNKNOWN_STATE' };
  if ((definitions.get(nationalCode)?.runsUntil ?? 0) > now()) return { state: 'DEFINE_IN_PROGRESS' };
  if (!customer) return { state: 'CREATE_CUSTOMER' };
  if (!bankDeposits.some(({ cif }) => cif === customer._id)) return { state: 'INAUGURATE_DEPOSIT' };
  if (!customer.username) return { state: 'SIGN_UP' };
  return { state: 'RESET_PASSWORD', username: customer.username };
}

type SignedInCall<Body> = Call<string, Body> & { user: Kept<User> };

const isProof = orRefuse(record, 'SERVER_IDENTITY_NOT_PROVEN');

/** The order of a first deposit: its branch and its day of interest, or a refusal. */
function readDeposit(sent: Sent<api.FirstDeposit>) {
  const deposit = read(sent, {
    currency: filled,
    depositBranchCode: filled,
    depositType: number,
    investmentDepositDto: record,
  });
  const { interestSettlementDay: day } = read(deposit.investmentDepositDto, { interestSettlementDay: number });
  const { depositBranchCode, depositType, currency } = deposit;
  if (depositType !== offered.depositType || currency !== offered.currency) refuse('SERVER_DEPOSIT_NOT_OFFERED');
  if (!bankBranches.some(({ code }) => String(code) === depositBranchCode)) refuse('SERVER_BRANCH_UNKNOWN');
  if (!Number.isInteger(day) || day < 1 || day > 30) refuse('SERVER_INPUT_WRONG');
  return { depositBranchCode, depositType };
}

const isPostalCode = (value: unknown): value is string => text(value) && /^\d{10}$/.test(value);

const pinFor = (pan: string, amount: number) => JSON.stringify(['opening', pan, amount]);

/** Takes the commission from a card of this bank, whose holder has been sent a PIN for just that. */
function takeCommission(sent: Sent<NonNullable<api.DefineCustomerRequest['processPaymentCardInfo']>>) {
  const { pan, cvv2, expireDate, pin } = read(sent, { pan: filled, cvv2: filled, expireDate: filled, pin: filled });
  const card = bankCards.get(pan);
  if (card?.status !== 'OK') refuse('SERVER_CARD_NOT_USABLE');
  checkCard(card, { cvv2, expDate: expireDate }, 'anybody');
  redeemOrderCode(pinFor(pan, OPENING_COMMISSION), pin);
  moveMoney({
    from: card.depositNumber,
    to: BANKS_OWN_DEPOSIT,
    amount: OPENING_COMMISSION,
    description: 'کارمزد افتتاح حساب',
  });
}

/** Makes a customer with a first deposit and the order of a card: all of it, or nothing. */
function defineCustomer({ body, user }: SignedInCall<api.DefineCustomerRequest>) {
  const sent = read(body, {
    authenticationInfo: isProof,
    createCustomerInfo: record,
    inaugurateDepositInfo: record,
    registerCardInfo: record,
    processPaymentCardInfo: optional(record),
    trackingCode: filled,
    activateContactInfo: ignored,
  });
  const person = whoSigned(sent.authenticationInfo, user);
  const { state } = stateOf(person);
  if (state === 'DEFINE_IN_PROGRESS') refuse('YOUR_REQUEST_IS_IN_PROGRESS');
  if (state === 'UNKNOWN_STATE') refuse('WE_CANNOT_OPEN_ACCOUNT_FOR_YOU_RIGHT_NOW');
  if (state !== 'CREATE_CUSTOMER' && state !== 'INAUGURATE_DEPOSIT')
    refuse('YOU_ALREADY_HAVE_AN_ACCOUNT_IN_ORSANA_TAVEL');

  const about = read(sent.createCustomerInfo, {
    birthLocationCode: number,
    issueLocationCode: number,
    jobCode: filled,
    religionCode: number,
  });
  const { address, postalCode } = read(sent.registerCardInfo, {
    address: filled,
    postalCode: isPostalCode,
    // The postal code tells them.
    city: ignored,
    province: ignored,
    activate: ignored,
  });
  const { depositBranchCode, depositType } = readDeposit(sent.inaugurateDepositInfo);
  const birthPlace = cities.find(({ code }) => code === about.birthLocationCode);
  const isKnown =
    issueLocations.some(({ issueLocationCode }) => issueLocationCode === about.issueLocationCode) &&
    JOB_TITLES.some(({ jobTitleId }) => jobTitleId === about.jobCode) &&
    religions.some(({ religionId }) => religionId === about.religionCode);
  if (!birthPlace || !isKnown) refuse('SERVER_BANK_CHOICE_UNKNOWN');

  // Taken before anything is created: a refused PIN doesn't undo earlier changes.
  if (sent.processPaymentCardInfo) takeCommission(sent.processPaymentCardInfo);
  const { _id: nationalCode, firstName, lastName, fatherName, birthDate, mobile } = person;
  const { _id: cif } =
    findBankCustomer(nationalCode) ??
    bankCustomers.put({
      _id: String(1_100_001 + bankCustomers.length),
      nationalCode,
      firstName,
      lastName,
      fatherName,
      birthDate,
      birthLocation: birthPlace.name,
      ssn: nationalCode.slice(-5),
      mobile,
      passwordHash: '',
      addresses: [{ postalAddress: address, phoneNumber: '', postalCode }],
    });
  const { _id: depositNumber } = bankDeposits.put({
    _id: `${depositBranchCode}-${depositType}-${cif}-1`,
    cif,
    title: 'سپرده کوتاه‌مدت پلورا',
    status: 'OPEN',
    openedAt: now(),
  });
  cardProcesses.put({
    _id: newId(),
    requestId: newId(),
    cif,
    depositNumber,
    address,
    postalCode,
    status: 'IN_PROGRESS',
  });
  definitions.put({ _id: nationalCode, runsUntil: now() + backendSettings().definitionSeconds * SECOND });
}

/**
 * The customer who signs, with the user name and password in the request. Refuses if their application isn't at this
 * state.
 */
function readCredentials({ body, user }: SignedInCall<api.BankSignUpRequest>, state: 'SIGN_UP' | 'RESET_PASSWORD') {
  const { authenticationInfo, username, password, campaignCode } = read(body, {
    authenticationInfo: isProof,
    username: text,
    password: text,
    trackingCode: filled,
    campaignCode: optional(text),
    channelList: ignored,
  });
  const person = whoSigned(authenticationInfo, user);
  const reached = stateOf(person).state;
  if (reached !== state) {
    refuse(reached === 'RESET_PASSWORD' ? 'YOU_ALREADY_HAVE_AN_ACCOUNT_IN_ORSANA_TAVEL' : 'NOT_REGISTERED_IN_BANK');
  }
  if (!isBankPassword(password)) refuse('INTERNET_BANK_PASSWORD_PATTERN_TEXT');
  return { customer: findBankCustomer(person._id)!, username, passwordHash: hashPassword(password), campaignCode };
}

export const accountOpeningRoutes: Answers<
  typeof api,
  | 'searchCities'
  | 'searchIssueLocations'
  | 'checkDefineStatus'
  | 'getDepositCurrencies'
  | 'getCanOpenDeposits'
  | 'getAvailableDeposits'
> = {
  getCities: listCities,
  getIssueLocations: listIssueLocations,
  getReligions: get('/neobank/general/religions', () => ({ data: { result: { religions } } })),
  getCustomerStatus: post('/neobank/general/card/define/customer/state/inquiry/detail/v2', ({ body, user }) => {
    const sent = asSent<{ authenticationInfoBean: api.AuthenticationInfo }>(body);
    const { authenticationInfoBean } = read(sent, { authenticationInfoBean: isProof });
    return { data: stateOf(whoSigned(authenticationInfoBean, user)) };
  }),
  getDepositOpenCommission: post('/neobank/general/card/define/customer/commission/preview', ({ body }) => {
    const { inaugurateDepositBean } = read(body, {
      inaugurateDepositBean: record,
      activateContactBean: ignored,
      customerState: ignored,
      registerCardBean: ignored,
    });
    readDeposit(inaugurateDepositBean);
    return { data: { result: { commissions: { TOTAL: { value: OPENING_COMMISSION } } } } };
  }),
  getHarimOtp: post('/neobank/general/harim/otp', ({ body }) => {
    const { cardInfo, amount } = read(body, {
      cardInfo: record,
      amount: filled,
      paymentDetail: ignored,
      paymentType: ignored,
    });
    const { pan, ...proof } = read(cardInfo, { pan: filled, cvv2: filled, expDate: filled });
    const card = bankCards.get(pan);
    if (card?.status !== 'OK') refuse('SERVER_CARD_NOT_USABLE');
    checkCard(card, proof, 'anybody');
    sendOrderCode(pinFor(pan, Number(amount)), bankCustomers.get(card.cif)!.mobile);
  }),
  registerDefineCustomer: post('/neobank/general/register/define/customer/v2', defineCustomer),
  signupBankUser: post('/neobank/general/customer/signup', (call) => {
    const { customer, username, passwordHash, campaignCode } = readCredentials(call, 'SIGN_UP');
    if (!isBankUsername(username)) refuse('INTERNET_BANK_USERNAME_PATTERN_TEXT');
    if (bankCustomers.some((other) => other.username === username)) refuse('SERVER_BANK_USERNAME_TAKEN');
    bankCustomers.put(customer, { username, passwordHash });
    const campaignExecutionMessage = findPromotion(campaignCode ?? '')
      ? 'CAMPAIGN_CODE_SUCCESS'
      : 'CAMPAIGN_CODE_REFUSED';
    return { data: { result: campaignCode ? { campaignExecutionMessage } : {} } };
  }),
  resetInternetBankPassword: post('/neobank/general/customer/reset/password', (call) => {
    const { customer, username, passwordHash } = readCredentials(call, 'RESET_PASSWORD');
    if (username !== customer.username) refuse('SERVER_IDENTITY_NOT_PROVEN', 403);
    // What the identity module signs shows who was here once, not who holds the device now.
    checkProof(call);
    bankCustomers.put(customer, { passwordHash });
    forgetGuesses('bank', customer._id);
    endSessionsOf(customer);
  }),
};
