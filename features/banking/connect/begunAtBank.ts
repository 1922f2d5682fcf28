import { whenSessionEnds } from '@/core/request/session';

interface Begun {
  way: 'signIn' | 'resetPassword' | 'openAccount';
  nationalCode: string;
}

/**
 * What a user without a business wanted at the bank. With the business that they then create all tabs begin anew: at the
 * bank's, which goes on with this.
 */
export const begunAtBank: { current?: Begun } = {};
whenSessionEnds(() => delete begunAtBank.current);
