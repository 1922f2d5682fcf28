import type { RequiredData } from '@/api/gateway';
import { isEmail, isMobile, normalizeMobile } from '@/features/account/shared/contact';
import { text } from '@/local-backend/server/input';
import type { Kept } from '@/local-backend/server/records';
import { cleanNumber, readWrittenAmount } from '@/ui/text/writtenAmount';
import { amountProblem, type Link } from './payments';
import { keyOfStored } from './storedTexts';
import type { Terminal } from './terminals';

/* What a payer fills in, and what is wrong with it. The fields are named "amount", "answer0", "answer1"… */

export const questionOf = ({ title }: Kept<RequiredData>) =>
  keyOfStored(title, ['mobile', 'FIRST_LAST_NAME', 'email', 'address', 'NATIONAL_CODE']);

/** A mobile number as the app keeps it; one from abroad needs its country's code. Nothing for what is none. */
function readMobile(typed: string): string | undefined {
  const digits = normalizeMobile(typed);
  if (isMobile(digits)) return `0${digits}`;
  const abroad = cleanNumber(typed).replaceAll(/[\s()-]/g, '');
  return /^(\+|00)(?!98)[1-9]\d{7,14}$/.test(abroad) ? abroad : undefined;
}

type Problem = 'missing' | 'mobile' | 'email' | 'amount' | 'newPrice';
/** By the names of the fields. */
export type Problems = Partial<Record<string, Problem>>;

export function readPayerForm(terminal: Kept<Terminal>, link: Kept<Link> | undefined, sent: Record<string, unknown>) {
  const problems: Problems = {};
  const typedIn = (name: string) => (text(sent[name]) ? sent[name].trim().slice(0, 500) : '');

  const typedAmount = Number(readWrittenAmount(typedIn('amount')));
  const amount = link?.price ?? typedAmount;
  if (link?.price) {
    // The form sends the price that the payer has seen.
    if (typedAmount !== link.price) problems.amount = 'newPrice';
  } else if (amountProblem(terminal, amount)) problems.amount = 'amount';

  const requiredData = (link?.requiredData ?? []).map((question, index) => {
    const name = `answer${index}`;
    const answer = typedIn(name);
    const kind = questionOf(question);
    const value = kind === 'mobile' ? readMobile(answer) : answer;
    if (!answer) {
      if (question.required) problems[name] = 'missing';
    } else if (!value) problems[name] = 'mobile';
    else if (kind === 'email' && !isEmail(value)) problems[name] = 'email';
    return { title: question.title, value: value ?? answer };
  });
  return { amount, requiredData, pan: '603799******7893', problems };
}
