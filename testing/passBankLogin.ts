import { getOauthUrl, oauthGetToken } from '@/api/bankSignIn';
import { samplePassword } from '@/local-backend/sample/seed';

/** Signs in on the bank's own page, as a browser does, and gives the address that leads back to the app. */
export async function passBankLogin(address: string, password = samplePassword): Promise<string | undefined> {
  const response = await fetch(address, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: `password=${encodeURIComponent(password)}`,
    redirect: 'manual',
  });
  return response.headers.get('location') ?? undefined;
}

/** Begins a bank session of a sample customer, the coffee shop's owner without another one. */
export async function signInAtBank(nationalCode = '0012345679', password?: string) {
  const address = await passBankLogin((await getOauthUrl(nationalCode))!.itemInfo!, password);
  return oauthGetToken(new URL(address!).searchParams.get('code')!, 1);
}
