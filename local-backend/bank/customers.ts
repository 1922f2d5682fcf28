import { collection } from '@/local-backend/server/records';

/** Somebody whom the partner bank knows. */
export interface BankCustomer {
  /** The customer's number. */
  _id: string;
  nationalCode: string;
  firstName: string;
  lastName: string;
  fatherName: string;
  birthDate: number;
  birthLocation: string;
  /** Of the birth certificate. */
  ssn: string;
  certificateSeries?: string;
  certificateSerial?: string;
  mobile: string;
  /** At the internet bank, once there is one. */
  username?: string;
  /** What the login page asks for. Empty until it was chosen. */
  passwordHash: string;
  addresses: { postalAddress: string; phoneNumber: string; postalCode: string }[];
  /** Whether each transaction is told by a message. */
  hasNotices?: boolean;
}

export const bankCustomers = collection<BankCustomer>('bankCustomers');

export const findBankCustomer = (nationalCode: string) =>
  bankCustomers.find((customer) => customer.nationalCode === nationalCode);
