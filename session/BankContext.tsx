import { createContext, useMemo, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { bankSession, type BankState } from './bankSession';

/** The one partner bank. */
export const selectedBankProperties = {
  color1: '#6E50B4',
  color2: '#501E78',
  id: 1,
  logo: require('@/assets/images/orsanatavel.svg') as number,
  name: 'اورسانا تاول',
  icon: require('@/assets/images/bankSvg/orsana.svg') as number,
  lightColor: '#C8BEEB',
  /** A deposit number of this bank: four groups of digits. */
  regex: /^\d+-\d+-\d+-\d+$/,
};

type Setter<K extends keyof BankState> = (value: BankState[K] | ((current: BankState[K]) => BankState[K])) => void;
const setterOf =
  <K extends keyof BankState>(field: K): Setter<K> =>
  (value) =>
    bankSession.set(field, value);

const actions = {
  setBankAccounts: setterOf('bankAccounts'),
  setSelectedAccountCards: setterOf('selectedAccountCards'),
  setSelectedAccountDeposits: setterOf('selectedAccountDeposits'),
  setAllDeposits: setterOf('allDeposits'),
  setAllCards: setterOf('allCards'),
  setCardToCardData: setterOf('cardToCardData'),
  setExternalTransferData: setterOf('externalTransferData'),
  setInternalTransferData: setterOf('internalTransferData'),
  resetCardToCardData: () => bankSession.reset('cardToCardData'),
  resetExternalTransferData: () => bankSession.reset('externalTransferData'),
  resetInternalTransferData: () => bankSession.reset('internalTransferData'),
  resetBankContext: () => bankSession.resetBankContext(),
  selectedBankProperties,
};

type BankContextValue = BankState & typeof actions;

export const BankContext = createContext<BankContextValue>({ ...bankSession.state, ...actions });

export const BankContenxtProvider = observer(function BankContenxtProvider({ children }: { children: ReactNode }) {
  const { state } = bankSession;
  const value = useMemo(() => ({ ...state, ...actions }), [state]);
  return <BankContext.Provider value={value}>{children}</BankContext.Provider>;
});
