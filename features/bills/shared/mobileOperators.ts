const operators = {
  MCI: {
    slug: 'get-mci-mobile-bill-inquiry',
    prefixes: /^9(?:1\d|9[0-4])/,
  },
  IRANCELL: {
    slug: 'get-mtn-mobile-bill-inquiry',
    prefixes: /^9(?:0[0-5]|3[035-9]|41)/,
  },
  RIGHTEL: {
    slug: 'get-rightel-mobile-bill-inquiry',
    prefixes: /^92[0-2]/,
  },
};

type MobileOperator = keyof typeof operators | 'UNKNOWN';

/** Whose number it is, in whatever form it is written. */
export function getMobileOperator(mobile: string | undefined = ''): MobileOperator {
  const number = mobile.replaceAll(/\D/g, '').replace(/^98/, '').replace(/^0/, '');
  const found = Object.entries(operators).find(([, { prefixes }]) => prefixes.test(number));
  return (found?.[0] as MobileOperator | undefined) ?? 'UNKNOWN';
}

/** The operator to ask for a mobile number's bill. Unknown numbers go to the first one. */
export function getMobileOperatorApiSlug(mobile: string): string {
  const operator = getMobileOperator(mobile);
  return operators[operator === 'UNKNOWN' ? 'MCI' : operator].slug;
}
