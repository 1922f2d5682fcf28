/*
 * Tests the rules of the additional form as plain functions, without drawing a screen. They cover
 * completeness, the cleaning of typed text, the moment an error shows and the age limit.
 */
import {
  emptyForm,
  isComplete,
  isWrong,
  rules,
  validateAge,
  type AdditionalForm,
  type TextField,
} from './additionalForm';

/**
 * Passes every check, so each test can spoil a single value and be sure that this value caused the
 * refusal.
 */
const whole: AdditionalForm = {
  info: {
    birthDate: '1370-05-09',
    phoneNumber: '02188776655',
    firstNameEn: 'Ali',
    lastNameEn: 'Karimi Nejad',
    fatherNameEn: 'Reza',
    maritalStatus: 'SINGLE',
    email: 'ali@pelora.example',
    province: 'تهران',
    city: 'تهران',
    address: 'خیابان آزادی',
    postalCode: '1234567890',
  },
  hasAcceptedVerification: true,
};

test('nothing may be missing or wrong', () => {
  expect([isComplete(whole), isComplete({ ...whole, hasAcceptedVerification: false })]).toEqual([true, false]);
  const without = (field: string) => isComplete({ ...whole, info: { ...whole.info, [field]: '' } });
  // Lists the fields whose absence goes unnoticed, so a failure names them.
  expect(Object.keys(emptyForm.info).filter(without)).toEqual([]);
  // A thirteenth month, a 30th of Esfand outside a leap year, month zero, missing zeros and a year
  // too far back.
  for (const birthDate of ['1370-13-01', '1371-12-30', '1370-00-10', '1370-5-9', '1200-01-01']) {
    expect(isComplete({ ...whole, info: { ...whole.info, birthDate } })).toBe(false);
  }
});

test.each<[TextField, string, string | undefined]>([
  ['phoneNumber', '021-8877 6655', '02188776655'],
  ['phoneNumber', '9', undefined],
  ['phoneNumber', '021887766551', undefined],
  ['postalCode', '12345-67890', '1234567890'],
  ['postalCode', '12345678901', undefined],
  ['firstNameEn', 'Alı 2علی', 'Al '],
])('of %s typed as %s stays %s', (field, typed, kept) => {
  // The rule's read is optional, hence the exclamation mark; only fields that have one may be
  // listed above.
  expect(rules[field].read!(typed)).toBe(kept);
});

test('a number is wrong only once it is left unfinished, an address as soon as it is', () => {
  // Three digits of eleven are excused during typing only. Email has no length, so it gets no such
  // excuse.
  expect([isWrong('phoneNumber', '021', true), isWrong('phoneNumber', '021')]).toEqual([false, true]);
  expect([isWrong('email', 'ali@', true), isWrong('email', 'ali@a.ir', true), isWrong('email', '')]).toEqual([
    true,
    false,
    false,
  ]);
});

describe('18 years are over', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test.each([
    // 20 March 2009 and the day after.
    ['1387-12-30', true],
    ['1388-01-01', false],
  ])('for somebody born on %s: %s, an hour after midnight', (date, isOfAge) => {
    // Months count from 0, so this is 20 March 2027, local time. Well ahead of UTC it is still the
    // 19th there, so counting by the UTC day would fail the first row. That birthday falls on this
    // very day and already counts.
    jest.setSystemTime(new Date(2027, 2, 20, 1));
    expect(validateAge(date).error === undefined).toBe(isOfAge);
  });
});
