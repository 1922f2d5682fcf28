import { bt, t } from './LanguageProvider';

test('a key without a text shows as its words; what somebody has typed stays as it is', () => {
  expect(t<string>('PAYMENT_ON_HOLD')).toBe('Payment on hold');
  expect(bt('CARD_STATUS_LOST_2')).toBe('Card status lost 2');
  for (const typed of ['VIP_1', 'IMG_2034', 'BMW', 'بانک_ملی', 'SALES DEPT', 'constructor', '__proto__', ''])
    expect([t<string>(typed), bt(typed)]).toEqual([typed, typed]);
});
