/*
 * Keeps each business's list of accounts and cards to which it sends money, and lets the app
 * search, add, rename and delete them. The paths name no business, so each handler gets it from
 * `businessAtBank`, which needs a customer signed in at the bank. What is added or edited passes
 * through `readDestination`, and a record named by its id is reached through `ownDestination`.
 */
import type * as api from '@/api/bankTransfers';
import type { DestinationAccount, NewDestination } from '@/api/bankTransfers';
import { filled, oneOf, optional, read, text } from '@/local-backend/server/input';
import { collection, newId } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { atBank, type Answers, type Call } from '@/local-backend/server/router';
import { matchesSearch } from '@/ui/text/matchesSearch';
import { businessAtBank } from './connections';
import { nameOf } from './owners';

const { del, patch, post } = atBank;

export const destinations = collection<DestinationAccount & { companyId: string }>('bankDestinations');

/**
 * An IBAN is kept as its 24 digits, without the country's letters. A deposit has four groups of
 * digits, such as 100-800-1000001-1. The anchors matter: without them a longer number that
 * contains a valid one would pass.
 */
const forms = { CARD: /^\d{16}$/, IBAN: /^\d{24}$/, DEPOSIT: /^\d+-\d+-\d+-\d+$/ };
const type = oneOf('CARD', 'DEPOSIT', 'IBAN');

/**
 * Tests the number against the form of its own type, so 16 digits pass as a CARD but are refused
 * as an IBAN.
 */
function readDestination({ body }: Pick<Call<string, NewDestination>, 'body'>) {
  const destination = read(body, {
    type,
    accountNumber: filled,
    ownerName: filled,
    ownerFirstName: optional(text),
    ownerLastName: optional(text),
  });
  if (!forms[destination.type].test(destination.accountNumber)) refuse('SERVER_INPUT_WRONG');
  return destination;
}

/**
 * Another business's record is refused with the same answer as one that doesn't exist, so the
 * answer doesn't tell that the id is in use.
 */
function ownDestination(call: Parameters<typeof businessAtBank>[0], id: string) {
  const destination = destinations.get(id);
  return destination?.companyId === businessAtBank(call) ? destination : refuse('SERVER_RECORD_GONE', 404);
}

export const destinationRoutes: Answers<
  Pick<
    typeof api,
    'getCompanyDestinations' | 'addDestinationToCompany' | 'editCompanyDestination' | 'deleteCompanyDestination'
  >
> = {
  getCompanyDestinations: post('/neobank/destination-accounts/list', (call) => {
    const companyId = businessAtBank(call);
    const wanted = read(call.body, { type, query: text });
    return {
      data: destinations
        .filter((one) => one.companyId === companyId && one.type === wanted.type)
        .filter(({ ownerName, accountNumber }) => matchesSearch(ownerName + accountNumber, wanted.query))
        .map(({ companyId: _companyId, ...destination }) => destination),
    };
  }),
  /** There is one record for each number. */
  addDestinationToCompany: post('/neobank/destination-accounts', (call) => {
    const companyId = businessAtBank(call);
    const added = readDestination(call);
    // The type is part of what makes a record the same, and so is the business: two businesses may
    // each keep the same number under their own title.
    const known = destinations.find(
      (one) => one.companyId === companyId && one.type === added.type && one.accountNumber === added.accountNumber,
    );
    // Names that were left out become empty strings for the comparison below. If a known record is
    // titled "Rent" and the title sent equals what `nameOf` makes of the two names, "Rent" stays;
    // any other title replaces it.
    const { ownerName, ownerFirstName: firstName = '', ownerLastName: lastName = '' } = added;
    if (!known) destinations.put({ _id: newId(), companyId, ...added });
    // A transfer sends the owner's name as the title, which must not replace one that a user has typed.
    else if (ownerName !== nameOf({ firstName, lastName })) destinations.put(known, { ownerName });
    return { message: 'SUCCESSFUL' };
  }),
  editCompanyDestination: patch('/neobank/destination-accounts/:id', (call) => {
    // The whole destination has to be valid, though only the title is stored: type and number
    // can't be changed here.
    const { ownerName } = readDestination(call);
    destinations.put(ownDestination(call, call.params.id), { ownerName });
    return { message: 'SUCCESSFUL' };
  }),
  deleteCompanyDestination: del('/neobank/destination-accounts/:id', (call) => {
    destinations.remove(ownDestination(call, call.params.id));
  }),
};
