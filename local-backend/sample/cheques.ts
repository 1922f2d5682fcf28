/*
 * Puts four sample cheques into the central registry, each in a different situation: waiting for
 * acceptance, passed on and accepted, locked with two receivers, and between other people. The ids
 * and purposes stand in an exported list, and addCheques fills in the rest by place in that list.
 */
import { registeredCheques, type RegisteredCheque } from '@/local-backend/bank/cheques';
import { ibanOf } from '@/local-backend/bank/numbers';
import { dayStart } from '@/local-backend/server/clock';

/**
 * The same object serves as receiver in one cheque, while its nationalId names the issuer of
 * another, so a person's id is written once.
 */
const person = (name: string, nationalId: string) => ({ name, personalityType: 'ACTUAL' as const, nationalId });
const maryam = person('مریم احمدی', '0012345679');
const noori = person('حسین نوری', '0034567895');
const mahsa = person('مهسا کاظمی', '0045678901');
const ali = person('علی رضایی', '0067890123');

/** Cheques of the central registry, by their Sayad ids. */
export const sampleCheques = [
  { sayadId: '4021004512873001', purpose: 'from Noori, waits for Maryam' },
  { sayadId: '4021004512873002', purpose: 'from Mahsa over Noori to Maryam, who has accepted it' },
  { sayadId: '4021004512873003', purpose: 'written by Maryam to a company and a foreigner' },
  { sayadId: '4021004512873004', purpose: 'of strangers' },
];

export function addCheques() {
  // The place is an index into sampleCheques, so the order there must match the calls below. The
  // type leaves out _id, so that a cheque can't bring its own.
  const add = (place: number, cheque: Omit<RegisteredCheque, '_id'>) =>
    registeredCheques.put({ _id: sampleCheques[place].sayadId, ...cheque });
  // Copies the person instead of marking the shared object; otherwise maryam would also count as
  // having accepted the first cheque, where she is still to answer.
  const has = (receiver: typeof ali) => ({ ...receiver, hasAccepted: true });
  add(0, {
    issuer: noori.nationalId,
    sourceIban: ibanOf('110-810-1056789-1'),
    amount: 185_000_000,
    description: 'بابت تعمیر تاسیسات',
    dueDate: dayStart(25),
    steps: [[maryam]],
  });
  add(1, {
    issuer: mahsa.nationalId,
    sourceIban: ibanOf('110-455-1067890-1'),
    amount: 320_000_000,
    description: 'بابت عکاسی و طراحی منو',
    dueDate: dayStart(40),
    steps: [[has(noori)], [has(maryam)]],
  });
  add(2, {
    issuer: maryam.nationalId,
    sourceIban: ibanOf('110-810-1034567-1'),
    amount: 540_000_000,
    description: 'بابت خرید قهوه',
    dueDate: dayStart(60),
    isLocked: true,
    steps: [
      [
        { name: 'شرکت قهوه البرز', personalityType: 'LEGAL', nationalId: '10103456789' },
        { name: 'Daniel Weber', personalityType: 'ACTUAL', pervasiveId: '102345678901' },
      ],
    ],
  });
  add(3, {
    issuer: ali.nationalId,
    amount: 75_000_000,
    description: 'بابت اجاره',
    dueDate: dayStart(10),
    steps: [[person('سارا محمدی', '0078901234')]],
  });
}
