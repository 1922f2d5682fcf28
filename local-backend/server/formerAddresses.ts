import { collection } from './records';

/*
 * Where customers found the businesses that were deleted. Printed codes and saved links still lead there: whoever took such
 * an address over would get these customers, and what they pay.
 */

interface FormerAddress {
  /** With what stood there: "catalog/toranj". */
  _id: string;
  /** May use it for another business. */
  ownerId: string;
}

const formerAddresses = collection<FormerAddress>('formerAddresses');

type Kind = 'catalog' | 'pay';

export const keepAddress = (kind: Kind, name: string, ownerId: string) =>
  formerAddresses.put({ _id: `${kind}/${name}`, ownerId });

/** Whether an address is kept for somebody else. */
export function isKeptFrom(user: { _id: string }, kind: Kind, name: string): boolean {
  const kept = formerAddresses.get(`${kind}/${name}`);
  return kept !== undefined && kept.ownerId !== user._id;
}
