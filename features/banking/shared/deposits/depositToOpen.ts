/** A kind of deposit that the bank opens. */
export interface DepositToOpen {
  currency: string;
  depositGroup: string;
  depositType: number;
  depositTypeName: string;
  interestDay: number | null;
  lifeCycleMonth: number;
  /** Rials. */
  minimumApplicableAmount: number;
  stampPrice: number;
}

/** The one that the app offers. The name is written as the bank writes it, Arabic letters included. */
export const selectedDepositToOpen: DepositToOpen = {
  currency: 'IRR',
  depositGroup: 'SHORT_ACCOUNT',
  depositType: 455,
  depositTypeName: 'سپرده سرمایه\u200Cگذاری کوتاه مدت -اشخاص حق\u064Aق\u064A',
  interestDay: null,
  lifeCycleMonth: -1,
  minimumApplicableAmount: 500_000,
  stampPrice: 0,
};

export const selectedCurrency = { id: 1, name: 'ریال', symbol: 'IRR' };
