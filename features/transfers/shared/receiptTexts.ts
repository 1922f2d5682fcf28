/** A long number with its middle hidden: the first six and the last four characters stay. */
export const maskString = (text: string) =>
  text.length > 10 ? text.slice(0, 6) + '*'.repeat(text.length - 10) + text.slice(-4) : text;

/** How the three ways to another bank name the owner of the destination. */
interface NamedOwner {
  receiverName?: string;
  receiverFamily?: string;
  ownerName?: string;
  destinationIbanOwnerName?: string;
}

/** The owner of the destination as a transfer was sent. A company may have one name only. */
export const getOwnerName = ({
  receiverName = '',
  receiverFamily = '',
  ownerName,
  destinationIbanOwnerName,
}: NamedOwner) => fullName(receiverName, receiverFamily) || ownerName || destinationIbanOwnerName || '';

export const fullName = (firstName = '', lastName = '') => `${firstName} ${lastName}`.trim();
