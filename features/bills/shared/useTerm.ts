import { useState } from 'react';
import { defaultTerm } from './basket';
import type { BillInquiryResult, BillTerm } from './billInquiry';

/** Which term of a phone bill is to be paid. Another result begins with its own first one. */
export function useTerm(result: BillInquiryResult | undefined) {
  const [choice, setChoice] = useState<{ of: BillInquiryResult; term: BillTerm }>();
  const term = choice && choice.of === result ? choice.term : result && defaultTerm(result);
  const choose = (chosen: BillTerm) => {
    if (result) setChoice({ of: result, term: chosen });
  };
  return [term, choose] as const;
}
