import { createHash, randomBytes } from 'node:crypto';
import type { AuthenticationInfo } from '@/api/accountOpening';
import { filled, ignored, read, text, type Sent } from './server/input';
import { collection, type Kept } from './server/records';
import { refuse } from './server/refusal';
import { open, type AnyRoute } from './server/router';
import { backendSettings } from './server/settings';
import type { User } from './server/users';

/*
 * Stands in for the vendor who proves people's identity. A device that is enrolled has a secret, by which it signs for
 * its person; the bank works the signature out again.
 */

/** Somebody whom the vendor knows. */
export interface IdentityPerson {
  /** The national code. */
  _id: string;
  firstName: string;
  lastName: string;
  fatherName: string;
  birthDate: number;
  mobile: string;
  address?: string;
  postalCode?: string;
}

interface Enrolment {
  /** The device's secret. */
  _id: string;
  nationalCode: string;
}

export const identityPeople = collection<IdentityPerson>('identityPeople');
const enrolments = collection<Enrolment>('identityEnrolments');

const signatureOf = ({ _id: secret, nationalCode }: Kept<Enrolment>, signed: string) =>
  `${createHash('sha256').update(`${secret}:${signed}`).digest('hex')}:${nationalCode}`;

const enrolmentOf = (secret: string) => enrolments.get(secret) ?? refuse('SERVER_IDENTITY_NOT_PROVEN', 403);

export const identityRoutes: AnyRoute[] = [
  open.post('/identity/enroll', () => {
    // The person is set in the backend's settings, by a developer or a test.
    const person = identityPeople.get(backendSettings().identityPerson) ?? refuse('SERVER_IDENTITY_NOT_PROVEN', 403);
    const { _id: secret } = enrolments.put({ _id: randomBytes(32).toString('hex'), nationalCode: person._id });
    return { secret };
  }),
  open.post('/identity/person', ({ body }) => {
    const { _id: nationalCode, ...person } = identityPeople.get(
      enrolmentOf(read(body, { secret: text }).secret).nationalCode,
    )!;
    return { person: { nationalCode, ...person } };
  }),
  open.post('/identity/sign', ({ body }) => {
    const sent = read(body, { secret: text, text: filled });
    return { signedTextWithNationalCode: signatureOf(enrolmentOf(sent.secret), sent.text) };
  }),
];

/** Who has signed that this user asks, or a refusal. A signature that was made for another user proves nothing. */
export function whoSigned(authenticationInfo: Sent<AuthenticationInfo>, user: Kept<User>): Kept<IdentityPerson> {
  const { digitalSignature, rawData } = read(
    authenticationInfo,
    { digitalSignature: filled, rawData: filled, authenticationProviderType: ignored },
    'SERVER_IDENTITY_NOT_PROVEN',
  );
  const isSigned = enrolments.some((enrolment) => signatureOf(enrolment, rawData) === digitalSignature);
  const person = identityPeople.get(digitalSignature.split(':')[1]);
  if (!isSigned || !person || rawData !== user._id) refuse('SERVER_IDENTITY_NOT_PROVEN', 403);
  return person;
}
