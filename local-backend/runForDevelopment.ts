import { freePort, say } from './development';
import { serveFresh } from './freshCode';
import { sampleBankCustomers } from './sample/bank';
import { sampleBills } from './sample/bills';
import { sampleCheques } from './sample/cheques';
import { samplePeople } from './sample/people';
import { sampleTerminals } from './sample/gateway';
import { samplePayees } from './sample/payees';
import { samplePassword, sampleSignIns } from './sample/seed';

/** Starts the backend for whoever develops, and shows first all sample accounts if wanted. */
export async function runForDevelopment({ showsAccounts }: { showsAccounts: boolean }) {
  // First, as whoever asks for them beside a running app gets no second backend.
  if (showsAccounts) sayAccounts();
  const port = await freePort(Number(process.env.PELORA_BACKEND_PORT) || 4600);
  const backend = await serveFresh(port);
  say(`Local backend at ${backend.url}`);
  return backend;
}

function sayAccounts() {
  say(
    `Sign in with one of these. The password for an address is ${samplePassword}; a number gets a code, which appears here.`,
  );
  for (const { email, mobile, purpose } of sampleSignIns) {
    say(`  ${mobile.padEnd(12)} ${email.padEnd(28)} ${purpose}`);
  }
  say('At the bank, by national code, with the same password. The cards have CVV2 123, PIN 1234 and second PIN 12345.');
  for (const { nationalCode, purpose } of sampleBankCustomers) say(`  ${nationalCode.padEnd(41)} ${purpose}`);
  say(
    'Who opens an account proves to be the first of these. PUT /control/settings {"identityPerson"} takes another one:',
  );
  for (const { nationalCode, purpose } of samplePeople) say(`  ${nationalCode.padEnd(41)} ${purpose}`);
  say('At the panel of the payment service provider, with the same password:');
  for (const { username, purpose } of sampleTerminals) say(`  ${username.padEnd(41)} ${purpose}`);
  say('To send money to:');
  for (const { number, purpose } of samplePayees) say(`  ${number.padEnd(41)} ${purpose}`);
  say('Bills, by id or number:');
  for (const { number, purpose } of sampleBills) say(`  ${number.padEnd(41)} ${purpose}`);
  say('Cheques, by Sayad id:');
  for (const { sayadId, purpose } of sampleCheques) say(`  ${sayadId.padEnd(41)} ${purpose}`);
}
