import type * as api from '@/api/businessBankAccounts';
import type { BusinessUserBankAccount } from '@/core/stores/types';
import { mayIn, memberOf } from '@/local-backend/server/businesses';
import { filled, ignored, listOf, optional, read, record } from '@/local-backend/server/input';
import { checkProof, hasNew } from '@/local-backend/server/proof';
import { collection, newId, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, atBank, get, post, type Answers } from '@/local-backend/server/router';
import type { User } from '@/local-backend/server/users';
import { customerOf, ownDeposit } from './sessions';

/** What the backend keeps of a business's connection to a customer of the bank. */
type BankConnection = Omit<BusinessUserBankAccount, 'isAdmin' | 'accessList'> & {
  companyId: string;
  /** The user who connected it, and alone may change it. Managers of the business may end it. */
  ownerId: string;
  accessList: NonNullable<BusinessUserBankAccount['accessList']>;
};

export const bankConnections = collection<BankConnection>('bankConnections');

/**
 * The business that a request to the bank is made for. Such a path names none: it is the one that is connected to the
 * customer who is signed in, and of several the one that the user has open.
 */
export function businessAtBank(call: Parameters<typeof customerOf>[0]): string {
  const { _id: cif } = customerOf(call);
  const ids = bankConnections
    .filter((connection) => connection.cif === cif && memberOf(connection.companyId, call.user._id))
    .map(({ companyId }) => companyId);
  const open = ids.find((id) => id === call.user.lastActiveBusinessId);
  return open ?? ids[0] ?? refuse('SERVER_BANK_NOT_CONNECTED', 403);
}

/**
 * The deposits that a connection's owner has shared with a user, who sees their balances without the bank's sign-in. The
 * owner has none of them: whoever holds the owner's session alone must not see what the bank keeps behind a password.
 */
export function sharedDeposits(
  { accountDepositNumbers, accessList }: Kept<BankConnection>,
  { _id }: Kept<User>,
): string[] {
  const granted = accessList.find(({ userId }) => userId === _id)?.accessibleDeposits ?? [];
  return accountDepositNumbers.filter((number) => granted.some(({ depositNumber }) => depositNumber === number));
}

/** Who has connected a deposit to the business. Only managers may lead its customers' payments there. */
export function whoConnected(companyId: string, depositNumber: string): 'manager' | 'colleague' | undefined {
  const owners = bankConnections
    .ofBusiness(companyId)
    .flatMap(({ ownerId, accountDepositNumbers }) => (accountDepositNumbers.includes(depositNumber) ? ownerId : []));
  if (!owners.length) return undefined;
  return owners.some((ownerId) => mayIn(companyId, ownerId, 'UPDATE_COMPANY')) ? 'manager' : 'colleague';
}

/** Ends somebody's access to the deposits that were shared with them. Their owner may share them anew. */
export function endSharing(companyId: string, userId: string) {
  for (const connection of bankConnections.filter((one) => one.companyId === companyId)) {
    bankConnections.put(connection, {
      accessList: connection.accessList.filter((access) => access.userId !== userId),
    });
  }
}

/**
 * Ends a former member's access to the business's deposits, so that another invitation doesn't bring it back. Their own
 * connection ends too: it shows their own deposits.
 */
export function partAtBank(companyId: string, userId: string) {
  bankConnections.remove((one) => one.companyId === companyId && one.ownerId === userId);
  endSharing(companyId, userId);
}

function toRead(connection: Kept<BankConnection>, user: Kept<User>): BusinessUserBankAccount {
  const { companyId: _companyId, ownerId, accessList, ...account } = connection;
  const isAdmin = ownerId === user._id;
  return {
    ...account,
    isAdmin,
    accountDepositNumbers: isAdmin ? [...connection.accountDepositNumbers] : sharedDeposits(connection, user),
    accessList: structuredClone(
      accessList.filter(({ userId }) => isAdmin || userId === user._id),
    ) as BankConnection['accessList'],
  };
}

/** The connection that a path names, for members of its business: such a path doesn't name the business. */
export function connectionFor(user: Kept<User>, id: string): Kept<BankConnection> {
  const connection = bankConnections.get(id) ?? refuse('SERVER_RECORD_GONE', 404);
  return memberOf(connection.companyId, user._id) ? connection : refuse('SERVER_NOT_A_MEMBER', 403);
}

function ownConnection(user: Kept<User>, id: string): Kept<BankConnection> {
  const connection = connectionFor(user, id);
  if (connection.ownerId !== user._id) refuse('SERVER_BANK_OWNER_ONLY', 403);
  // Their role may have changed since they made it.
  return mayIn(connection.companyId, user._id, 'UPDATE_COMPANY_SETTINGS')
    ? connection
    : refuse('SERVER_ROLE_MAY_NOT', 403);
}

/** Whether the user may end this connection, or put their own in its place. */
const mayEnd = ({ ownerId, companyId }: Kept<BankConnection>, user: Kept<User>) =>
  ownerId === user._id || mayIn(companyId, user._id, 'UPDATE_COMPANY');

const depositNumbers = listOf(filled);
const someDeposits = (value: unknown): value is string[] => depositNumbers(value) && value.length > 0;
const grantedDeposit = (value: unknown): value is { depositNumber: string } =>
  record(value) && filled(value.depositNumber);

const setAccess: Answers<typeof api>['giveAccessToAccountant'] = atBank.post(
  '/company/bank-accounts/:accountId/users',
  (call) => {
    const { user, params, body } = call;
    const connection = ownConnection(user, params.accountId);
    const { userId, accessibleDeposits } = read(body, { userId: filled, accessibleDeposits: listOf(grantedDeposit) });
    if (userId === user._id || !memberOf(connection.companyId, userId)) refuse('SERVER_MEMBER_GONE');
    const numbers = accessibleDeposits.map(({ depositNumber }) => depositNumber);
    // Shared deposits that were disconnected since may stay in the list: they are hidden until they are connected again.
    const shared = connection.accessList.find((access) => access.userId === userId)?.accessibleDeposits ?? [];
    const granted = shared.map(({ depositNumber }) => depositNumber);
    if (!numbers.length || hasNew(numbers, [...connection.accountDepositNumbers, ...granted])) {
      refuse('SERVER_NO_DEPOSIT_ACCESS');
    }
    if (hasNew(numbers, granted)) checkProof(call);
    const entry = {
      userId,
      accessibleDeposits: numbers.map((depositNumber) => ({ depositNumber, roles: ['ACCOUNTANT'], customAccess: [] })),
    };
    const others = connection.accessList.filter((access) => access.userId !== userId);
    bankConnections.put(connection, { accessList: [...others, entry] as BankConnection['accessList'] });
  },
);

export const bankConnectionRoutes: Answers<typeof api, 'getStaffAccessToBank'> = {
  getBusinessUserBanks: get('/company/:companyId/bank-accounts/v2', ({ business, user }) => ({
    itemInfo: bankConnections
      .filter(({ companyId }) => companyId === business._id)
      .map((connection) => toRead(connection, user)),
  })),
  addBusinessUserBanks: allowed(
    'UPDATE_COMPANY_SETTINGS',
    post('/company/:companyId/bank-accounts/v2', (call) => {
      const { business, user, body } = call;
      const customer = customerOf(call);
      const { accountTitle, accountDepositNumbers } = read(body, {
        accountTitle: filled,
        accountDepositNumbers: someDeposits,
        // The session tells whose deposits these are. The body can't be trusted for that.
        cif: ignored,
        bankId: ignored,
      });
      for (const number of accountDepositNumbers) ownDeposit(customer, number);
      const earlier = bankConnections.filter(({ companyId }) => companyId === business._id);
      if (earlier.some(({ ownerId, cif }) => ownerId === user._id && cif === customer._id)) {
        refuse('SERVER_BANK_ALREADY_CONNECTED');
      }
      if (!earlier.every((connection) => mayEnd(connection, user))) refuse('SERVER_ROLE_MAY_NOT', 403);
      checkProof(call);
      bankConnections.put({
        _id: newId(),
        companyId: business._id,
        ownerId: user._id,
        bankId: '1',
        cif: customer._id,
        accountTitle,
        accountDepositNumbers,
        accessList: [],
      });
    }),
  ),
  // Needs no proof that it is the user: the deposits are still those of the same customer.
  updateBusinessUserBankAccount: atBank.patch('/company/bank-accounts/:accountId/v2', (call) => {
    const connection = ownConnection(call.user, call.params.accountId);
    const customer = customerOf(call);
    const changes = read(call.body, { accountTitle: optional(filled), accountDepositNumbers: someDeposits });
    for (const number of changes.accountDepositNumbers) ownDeposit(customer, number);
    if (customer._id !== connection.cif) refuse('SERVER_NOT_YOUR_DEPOSIT', 403);
    bankConnections.put(connection, changes);
  }),
  // Needs no bank session, so that users who can't sign in at the bank any more can disconnect too.
  disbaleBusinessUserBankAccount: atBank.patch('/company/bank-accounts/:accountId/disable', ({ user, params }) => {
    const connection = connectionFor(user, params.accountId);
    if (!mayEnd(connection, user)) refuse('SERVER_ROLE_MAY_NOT', 403);
    bankConnections.remove(connection);
  }),
  giveAccessToAccountant: setAccess,
  updateAccessToAccountant: setAccess,
  deleteAccountantAccess: atBank.del('/company/bank-accounts/:accountId/users/:userId', ({ user, params }) => {
    const connection = ownConnection(user, params.accountId);
    bankConnections.put(connection, {
      accessList: connection.accessList.filter(({ userId }) => userId !== params.userId),
    });
  }),
};
