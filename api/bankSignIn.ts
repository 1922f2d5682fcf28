import { neoBankApi, renewBankTokens, type BankId, type BankTokens } from '@/core/request/neoBankApi';

/** The address of the bank's own login page for a customer. */
export const getOauthUrl = (nationalCode = '') =>
  neoBankApi<{ itemInfo: string }>('getOauthUrl', {
    bank: 'none',
    path: '/neobank/general/login-oauth-url',
    query: { nationalCode },
    on422: 'repeat',
    timeoutText: 'getOauthUrl fetch aborted',
  });

/** Turns the code that the login page hands back into a bank session, which begins with the reply. */
export const oauthGetToken = (code: string, bankId: BankId) =>
  neoBankApi<{ itemInfo: { result?: BankTokens } }>('oauthGetToken', {
    method: 'POST',
    bank: 'id',
    bankId,
    path: '/neobank/general/login-oauth',
    body: { code },
    on422: 'answer',
    isSignIn: true,
    without: 'accept',
  });

/** Resumes the session whose tokens the vault has kept. */
export const getNewTokens = (token: string, refreshToken: string, bankId: BankId) =>
  renewBankTokens('getNewTokens', { token, refreshToken, bankId });

/** Lets in whoever shows this code in the web application. */
export const verifyQRLogin = (sessionId: string, signature: string) =>
  neoBankApi('verifyQRLogin', {
    method: 'POST',
    bank: 'token',
    path: '/neobank/qr-login/verify',
    body: { sessionId, signature },
  });

export const bankLogin = (username: string, password: string) =>
  neoBankApi<{ itemInfo: { result?: BankTokens } }>('bankLogin', {
    method: 'POST',
    bank: 'none',
    path: '/neobank/general/login-static',
    body: { username, password },
    on422: 'answer',
    isSignIn: true,
    without: 'accept',
  });

export const getAvailableBanks = () =>
  neoBankApi('getAvailableBanks', {
    bank: 'none',
    path: '/neobank/general/available/banks',
    on422: 'repeat',
    timeoutText: 'getAvailableBanks fetch aborted',
  });
