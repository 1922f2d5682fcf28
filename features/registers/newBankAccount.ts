import { createContext } from 'react';
import type { BankAccountBody } from '@/api/registers';

/** What the form for a new bank account begins with, where the page around it knows of one that the books lack. */
export const NewBankAccountContext = createContext<Pick<BankAccountBody, 'bankName' | 'accountNumber'> | undefined>(
  undefined,
);
